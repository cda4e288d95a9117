using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>Four legs, a mane, a long head.</summary>
internal sealed class Beast
{
    private readonly Pencil _pencil;
    private readonly Figure _figure;
    private readonly Pose _pose;
    private readonly float _height, _leap, _wag;

    private Beast(Pencil pencil, Figure figure, Pose pose)
    {
        _pencil = pencil;
        _figure = figure;
        _pose = pose;
        _height = -36 + Sin(pose.Phase * Tau * 2) * 2.5f * pose.Go + pose.Breath + pose.Fall * 23;
        _leap = -9 * pose.Hit;
        _wag = pose.Sway * 5 + pose.Breath * 3;
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Beast(pencil, figure, pose).Draw();

    private static Tone Side(int side, Tone tone) => side == 0 ? tone.Far : tone;

    private void Draw()
    {
        _pencil.Shadow(0, 46, 12);
        Leg(0, front: false);
        Leg(0, front: true);
        _pencil.At(-5 * _pose.Hurt, _height + _leap, Sin(_pose.Phase * Tau + 1) * 4 * _pose.Go + 4 * _pose.Wind - 10 * _pose.Hit - 6 * _pose.Hurt, Body);
        Leg(1, front: false);
        Leg(1, front: true);
    }

    private void Leg(int side, bool front)
    {
        var tone = Side(side, _figure.Main);
        var step = Joints.Step(_pose.Phase + side * .12f + (front ? .45f : 0), 17 * _pose.Go, 11 * _pose.Go);
        float hip = front ? 20 : -26;
        var x = hip + step.X + (side == 0 ? 7 : -3) * (1 - _pose.Go) + _pose.Fall * (front ? 16 : -12) + _pose.Hit * (front ? 16 : -8);
        var y = step.Y - 4 + (front ? _leap : 0);
        _pencil.Bones(new SKPoint(hip, _height + 8), new SKPoint(x, y), 15.5f, front ? -1 : 1, front ? 11 : 12, 7, tone);
        _pencil.Box(x + 3, y + 1, 13, 8, 4, tone);
    }

    private void Body()
    {
        float b = _figure.Bulk, drop = _pose.Fall * 14 - _wag;
        _pencil.Soft(_figure.Trim, -28, -10, -42, -16 - _wag * .5f, -59, -9 + drop, -62, 4 + drop, -46, 5, -30, 4);
        _pencil.Soft(_figure.Main, -38, -12, -12, -17, 18, -20 * b, 34, -10, 28, 10 * b, 4, 9, -14, 4, -34, 12);
        _pencil.Hard(_figure.Trim, 4, -17, -2, -27 * b, 10, -24 * b, 14, -33 * b, 24, -27 * b, 36, -30 * b, 38, -12, 30, 4, 26, 14 * b, 18, 4, 10, 10 * b, 6, -4);
        _pencil.At(34, -20, _pose.Fall * 30 + _pose.Breath * 2 - 12 * _pose.Wind + 8 * _pose.Hit - 40 * _pose.Raise, Head);
    }

    private void Head()
    {
        _pencil.Canvas.Scale(_figure.Head);
        var jaw = _pose.Hit * 8 + _pose.Wind * 3 + _pose.Raise * 8;
        if (_figure.Has(Gear.Crown))
        {
            for (var k = 0; k < 3; k++)
                _pencil.Hard(Ice, -14 + k * 9, -8, -20 + k * 11, -36 + k * 2, -4 + k * 9, -12);
        }
        _pencil.Hard(_figure.Main.Far, -12, -8, -12, -28, 0, -13);
        _pencil.Hard(_figure.Trim, 12, 6, 30, 6 + jaw, 26, 11 + jaw, 8, 12);
        _pencil.Soft(_figure.Main, -16, -8, 0, -17, 16, -9, 33, -5, 34, 4, 16, 8, 0, 12, -16, 8);
        _pencil.Hard(_figure.Main, -5, -10, 0, -30, 9, -11);
        _pencil.Ball(33, -3, 4, 3.5f, Night);
        _pencil.Ball(9, -4, 4.5f, 4, _pencil.Lit(_figure.Glow));
        if (_pose.Flash)
            _pencil.Slash(40, -50, 90, Colour.White);
    }
}
