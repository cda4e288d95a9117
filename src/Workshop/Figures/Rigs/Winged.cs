using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A flying insect: beating wings, a hanging abdomen, a mouth or a bomb sac that shoots.</summary>
internal sealed class Winged
{
    private readonly Pencil _pencil;
    private readonly Figure _figure;
    private readonly Pose _pose;
    private readonly float _beat;

    private Winged(Pencil pencil, Figure figure, Pose pose)
    {
        _pencil = pencil;
        _figure = figure;
        _pose = pose;
        _beat = Cos(pose.Phase * Tau * 2) * pose.Go + Cos(Asin(Math.Clamp(pose.Breath, -1, 1))) * (1 - pose.Go) * Sign(.5f - pose.Fall);
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Winged(pencil, figure, pose).Draw();

    private void Draw()
    {
        var fall = _pose.Fall;
        _pencil.Shadow(0, 30 + _figure.Bulk * 6 + fall * 10, 9, .2f + fall * .12f);

        // The middle of the body hangs so that the muzzle is where the shots start.
        var muzzle = _figure.InRig(_pose.Muzzle ?? _figure.Muzzle);
        var mouth = _figure.Has(Gear.Bomb) ? new SKPoint(-4, 34) : new SKPoint(44, 12);
        var loose = _pose.Flash ? 0 : 1;
        float x = muzzle.X - mouth.X * _figure.Bulk, y = muzzle.Y - mouth.Y * _figure.Bulk + loose * (_pose.Breath * 3 + _pose.Bob * -4);
        y = y * (1 - fall) - 22 * fall;
        _pencil.At(x - 8 * _pose.Hurt - 7 * loose * _pose.Hit, y, loose * (_pose.Go * 7 - 8 * _pose.Wind) - 18 * _pose.Hurt + fall * 150, () =>
        {
            _pencil.Canvas.Scale(_figure.Bulk);
            Wing(far: true);
            Body();
            Wing(far: false);
            _pencil.Pin("muzzle", mouth.X, mouth.Y);
            if (_pose.Flash)
                _pencil.Burst(mouth.X + 6, mouth.Y, 14, _figure.Glow);
        });
    }

    private void Body()
    {
        var tail = 4 * _pose.Sway + 3 * _pose.Breath;
        _pencil.Soft(_figure.Trim, -8, -10, -34, -8, -54, 10 + tail, -58, 30 + tail, -42, 26, -22, 16, -4, 12);
        _pencil.Hard(Bone, -52, 18 + tail, -66, 40 + tail, -46, 28 + tail);
        for (var k = 0; k < 3; k++)
            _pencil.Limb(new SKPoint(-6 + k * 9, 10), new SKPoint(-16 + k * 10 - _pose.Go * 4, 30 + _pose.Breath * 2), 5, _figure.Trim);
        if (_figure.Has(Gear.Bomb))
        {
            var swell = 1 + .2f * _pose.Wind - (_pose.Hit > 0 ? .3f : 0);
            _pencil.Ball(-8, 20, 19 * swell, 17 * swell, _pencil.Lit(_figure.Glow));
            _pencil.Ball(10, 22, 11 * swell, 10 * swell, _pencil.Lit(_figure.Glow));
        }
        if (_figure.Has(Gear.Eggs))
        {
            for (var k = 0; k < 4; k++)
                _pencil.Ball(-46 + k * 15, 26 + k % 2 * 7 + _pose.Breath - k * 2, 11 - k, 12 - k, _pencil.Lit(_figure.Glow));
        }
        if (_figure.Has(Gear.Crown))
        {
            for (var k = 0; k < 4; k++)
                _pencil.Hard(Bone, -44 + k * 17, -4 - k * 4, -56 + k * 17, -24 - k * 4, -30 + k * 17, -8 - k * 4);
        }
        _pencil.Soft(_figure.Main, -20, -12, 0, -24, 22, -16, 26, 4, 8, 16, -14, 12);
        _pencil.Hard(_figure.Main, -10, -16, -20, -34, 4, -19);
        _pencil.Soft(_figure.Main, 14, -12, 28, -18, 42, -6, 42, 8, 28, 14, 14, 8);
        _pencil.Limb(new SKPoint(36, 6), new SKPoint(46, 14 - _pose.Wind * 6), 5, Bone);
        _pencil.Ball(33, -5, 6, 6, _pencil.Lit(_figure.Glow));
        _pencil.Ball(22, -8, 4, 4, _pencil.Lit(_figure.Glow));
    }

    private void Wing(bool far)
    {
        var lift = far ? 12 : 0;
        _pencil.At(-2 + lift, -16, _beat * 26 + (far ? 10 : -6) + _pose.Fall * 40, () =>
        {
            var skin = far ? _figure.Trim.Far : _figure.Trim;
            _pencil.Part(Shapes.Hard(0, 4, -10, -30, -38, -56, -66, -58, -52, -38, -54, -24, -34, -16, -30, -2), skin, () =>
            {
                _pencil.Mark(skin.Dark, 3, 0, 2, -52, -38);
                _pencil.Mark(skin.Dark, 3, 0, 2, -34, -16);
            });
            _pencil.Limb(new SKPoint(0, 2), new SKPoint(-36, -54), 6, far ? _figure.Main.Far : _figure.Main);
        });
    }
}
