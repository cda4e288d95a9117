using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A tank on tracks, or stone that rides on cold light.</summary>
internal sealed class Vehicle
{
    private readonly Pencil _pencil;
    private readonly Figure _figure;
    private readonly Pose _pose;
    private readonly float _jolt, _kick;

    private Vehicle(Pencil pencil, Figure figure, Pose pose)
    {
        _pencil = pencil;
        _figure = figure;
        _pose = pose;
        _jolt = Sin(pose.Phase * Tau * 2) * 1.2f * pose.Go + pose.Breath;
        _kick = pose.Flash ? 0 : pose.Hit * 12;
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose)
    {
        var vehicle = new Vehicle(pencil, figure, pose);
        if (figure.Has(Gear.Orbs))
            vehicle.Float();
        else
            vehicle.Tracks();
    }

    private void Float()
    {
        var fall = _pose.Fall;
        _pencil.Shadow(0, 70, 16, .22f);
        for (var i = 0; i < 3; i++)
        {
            float x = -38 + i * 38, y = -16 + Sin((_pose.Phase + i * .33f) * Tau) * 4;
            _pencil.Glow(x, y, 30, _figure.Glow, .6f);
            _pencil.Ball(x, y * (1 - fall * .3f), 14, 13 * (1 - fall * .4f), _pencil.Lit(_figure.Glow));
        }
        _pencil.At(-6 * _pose.Hurt, -22 + _jolt * 2 + fall * 13, fall * -7 - 5 * _pose.Hurt, () =>
        {
            _pencil.Hard(_figure.Main, -66, -12, -52, -34, -10, -42, 34, -36, 70, -12, 40, 0, -44, 2);
            _pencil.Hard(_figure.Trim, -52, -34, -42, -54, -8, -60, 8, -41);
            _pencil.Vein(_figure.Glow, 4, -50, -16, -24, -22, -12, -12, 14, -20, 40, -14);
            if (_figure.Has(Gear.Crown))
                Crystal();
            else
                _pencil.At(6 - _kick * .6f, -48, fall * 24, Gun);
        });
    }

    private void Gun()
    {
        _pencil.Hard(_figure.Main, -20, 6, -12, -16, 12, -20, 62, -8, 62, -2, 16, 8);
        _pencil.Vein(_figure.Glow, 5, -2, -6, 26, -8, 58, -5);
        _pencil.Pin("muzzle", 64, -5);
        if (_pose.Flash)
            _pencil.Burst(78, -5, 24, _figure.Glow);
    }

    /// <summary>A splinter that hangs over the hull: shots and rays start from it.</summary>
    private void Crystal()
    {
        var at = _figure.InRig(_figure.Muzzle);
        at.Y += 22 + _pose.Fall * 100;
        _pencil.Hard(_figure.Trim, -22, -40, -14, -78, -2, -48);
        _pencil.Hard(_figure.Trim, 20, -38, 30, -72, 38, -34);
        _pencil.Glow(at.X, at.Y, 44 + 26 * _pose.Wind, _figure.Glow, .5f);
        _pencil.Hard(_pencil.Lit(_figure.Glow), at.X - 13, at.Y + 2, at.X, at.Y - 26, at.X + 13, at.Y - 2, at.X + 1, at.Y + 30);
        _pencil.Pin("muzzle", at.X, at.Y);
        if (_pose.Flash)
            _pencil.Burst(at.X, at.Y, 26, _figure.Glow);
    }

    private void Tracks()
    {
        var fall = _pose.Fall;
        _pencil.Shadow(0, 74, 17);
        _pencil.Box(0, -17, 128, 32, 15, Iron);
        for (var i = 0; i < 5; i++)
        {
            float x = -46 + i * 23, angle = _pose.Phase * Tau + i;
            _pencil.Ball(x, -15, 10, 10, Steel);
            _pencil.Mark(Colour.Ink, 2.5f, x - Cos(angle) * 6, -15 - Sin(angle) * 6, x + Cos(angle) * 6, -15 + Sin(angle) * 6);
        }
        _pencil.At(0, -30 + _jolt, fall * 3 - 3 * _pose.Hurt, () =>
        {
            _pencil.Hard(_figure.Main, -64, 0, -58, -22, 36, -24, 66, -4, 62, 2);
            _pencil.Box(-34, -10, 30, 9, 3, _figure.Trim);
            _pencil.Box(48, -8, 12, 7, 3, _pencil.Lit(_figure.Glow));
            _pencil.At(-8 - _kick * .4f, -24 - 26 * Sin(fall * PI), fall * -18, Turret);
        });
        _pencil.Smoke(-6, -62, fall);
    }

    private void Turret()
    {
        _pencil.Limb(new SKPoint(-26, -24), new SKPoint(-34, -60), 3, Steel);
        _pencil.Box(56 - _kick, -14, 70, 11, 3, Steel);
        _pencil.Box(90 - _kick, -14, 16, 17, 4, Iron);
        _pencil.Soft(_figure.Main, -40, 2, -36, -28, -6, -34, 26, -30, 38, -12, 34, 2);
        _pencil.Box(-8, -33, 26, 9, 4, _figure.Trim);
        _pencil.Box(20, -16, 20, 12, 5, _pencil.Lit(_figure.Glow));
        _pencil.Ball(-14, -14, 9, 9, _figure.Trim);
        _pencil.Pin("muzzle", 98, -14);
        if (_pose.Flash)
            _pencil.Burst(114, -14, 24, 0xffc040);
    }
}
