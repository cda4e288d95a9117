using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>Six legs, abdomen, thorax, head. It spits from a mouth that it lifts to where the shot starts, or cuts with scythes.</summary>
internal sealed class Insect
{
    private readonly Pencil _pencil;
    private readonly Figure _figure;
    private readonly Pose _pose;
    private readonly float _bulk, _height, _rise;
    private readonly bool _scythes, _spits, _cannon;

    private Insect(Pencil pencil, Figure figure, Pose pose)
    {
        _pencil = pencil;
        _figure = figure;
        _pose = pose;
        _bulk = figure.Bulk;
        _scythes = figure.Has(Gear.Scythes);
        _cannon = figure.Has(Gear.Bomb);
        _spits = pose.Muzzle is not null && !_scythes && !_cannon;
        _rise = _spits ? Max(0, -40 - figure.InRig(pose.Muzzle!.Value).Y) : 0; // it rears up to spit high
        _height = (_scythes ? -48 : -38) - 2 * Abs(Sin(pose.Phase * Tau * 2)) * pose.Go + pose.Breath * 1.5f - _rise * .2f;
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Insect(pencil, figure, pose).Draw();

    private bool Has(Gear gear) => _figure.Has(gear);

    private static Tone Side(int side, Tone tone) => side == 0 ? tone.Far : tone;

    private void Draw()
    {
        var fall = _pose.Fall;
        _pencil.Shadow(0, 46 + _bulk * 8, 14);
        _pencil.At(0, fall * (-14 - 20 * _bulk) - 16 * Sin(fall * PI), 172 * fall, () => // it dies on its back
        {
            _pencil.Canvas.Translate(0, fall * 34);
            for (var side = 0; side < 2; side++)
                for (var pair = 0; pair < 3; pair++)
                    Leg(side, pair);
            var blow = _spits || _cannon ? 0 : 1; // only biting moves the whole body
            var lean = blow * (5 * _pose.Hit - 6 * _pose.Wind) - 8 * _pose.Hurt - 12 * _pose.Raise - _rise * .55f;
            _pencil.At(6 * _pose.Hit * blow - 8 * _pose.Hurt, _height, lean, Body);
            if (_spits)
                RaisedHead();
        });
    }

    private void Leg(int side, int pair)
    {
        var reach = _scythes ? 1.25f : 1;
        var step = Joints.Step(_pose.Phase + pair * .33f + side * .5f, 11 * _pose.Go * _pose.Stride, 9 * _pose.Go);
        var hip = new SKPoint(-14 + pair * 15 + (1 - side) * 5, _height + 8);
        var foot = new SKPoint((-40 + pair * 38 + (1 - side) * 9) * reach * (1 - _pose.Fall * .45f) + step.X, step.Y - 3 + _pose.Fall * 6);
        _pencil.Bones(hip, foot, 23 * reach, foot.X < hip.X ? 1 : -1, 7, 5, Side(side, _figure.Trim));
    }

    private void Body()
    {
        var b = _bulk;
        _pencil.Part(Shapes.Soft(4, -12, -14 * b, -26 * b, -44 * b, -20 * b, -52 * b, 2, -40 * b, 18 * b, -10 * b, 20 * b, 6, 10), _figure.Trim, () =>
        {
            using var ring = Colour.Line(_figure.Trim.Dark, 4);
            for (var k = 0; k < 2; k++)
                _pencil.Canvas.DrawArc(new SKRect(-36 * b - k * 14 * b, -24 * b, -16 * b - k * 14 * b, 22 * b), 90, 180, false, ring);
        });
        if (Has(Gear.Sac))
        {
            var swell = 1 + _pose.Wind * .3f - _pose.Hit * .25f;
            _pencil.Ball(-30, -17, 17 * swell, 14 * swell, _pencil.Lit(_figure.Glow));
            _pencil.Ball(-11, -21, 10 * swell, 9 * swell, _pencil.Lit(_figure.Glow));
        }
        else
        {
            for (var k = 0; k < (b > 1.2f ? 4 : 3); k++)
                _pencil.Hard(Bone, -42 * b + k * 17 * b, -15 * b, -50 * b + k * 17 * b, -34 * b, -28 * b + k * 17 * b, -18 * b);
        }
        if (_cannon)
            Cannon();
        if (Has(Gear.Eggs))
        {
            for (var k = 0; k < 4; k++)
                _pencil.Ball(-64 + k * 16, k % 2 * 7 + 5 + _pose.Breath, 10 - k, 11 - k, _pencil.Lit(_figure.Glow));
        }
        _pencil.Soft(_figure.Main, -22, -14, 0, -24, 24, -18, 28, 4, 8, 16, -16, 14);
        if (!Has(Gear.Sac))
        {
            for (var k = 0; k < 2; k++)
                _pencil.Hard(_figure.Main, -12 + k * 15, -17, -18 + k * 15, -34, 2 + k * 15, -18);
        }
        if (!_spits)
            _pencil.At(30, 3 + _pose.Breath, 4 * _pose.Hit - 14 * _pose.Raise, Head);
        if (!_scythes)
            return;
        Scythe(0);
        Scythe(1);
    }

    /// <summary>The hind body, bent forward over the back: it lobs bombs from its end.</summary>
    private void Cannon()
    {
        const int rings = 6;
        var aimed = _figure.InRig(_pose.Muzzle ?? _figure.Muzzle);
        var loose = _pose.Flash ? 0 : 1;
        var mouth = new SKPoint(
            aimed.X - loose * (12 * _pose.Wind + 9 * _pose.Hit - 3 * _pose.Sway),
            aimed.Y - _height + loose * (6 * _pose.Wind + _pose.Breath * 2) + _pose.Fall * 50);
        SKPoint root = new(-44 * _bulk, -6), bow = new(-62 * _bulk, mouth.Y - 4);
        for (var ring = 0; ring < rings; ring++)
        {
            var along = ring / (float)rings;
            var at = Joints.Between(Joints.Between(root, bow, along), Joints.Between(bow, mouth, along), along);
            var radius = 21 - ring * 1.6f;
            _pencil.Ball(at.X, at.Y, radius, radius, ring % 2 == 0 ? _figure.Trim : _figure.Main);
            if (ring > 0 && ring < rings - 1)
                _pencil.Hard(Bone, at.X - 14, at.Y - 8, at.X - 28, at.Y - 18 - ring * 2, at.X - 4, at.Y - 17);
        }
        var swell = 1 + .25f * _pose.Wind;
        _pencil.Ball(mouth.X - 12, mouth.Y, 15 * swell, 15 * swell, _pencil.Lit(_figure.Glow));
        _pencil.Soft(_figure.Main, mouth.X - 16, mouth.Y - 20, mouth.X + 4, mouth.Y - 17, mouth.X + 2, mouth.Y,
            mouth.X + 4, mouth.Y + 17, mouth.X - 16, mouth.Y + 20, mouth.X - 10, mouth.Y);
        _pencil.Pin("muzzle", mouth.X, mouth.Y);
        if (_pose.Flash)
            _pencil.Burst(mouth.X + 8, mouth.Y, 20, _figure.Glow);
    }

    /// <summary>While it spits, the head rides on a stretched neck, so that the mouth is where the shot starts.</summary>
    private void RaisedHead()
    {
        const float mouthX = 24, mouthY = 8;
        var muzzle = _figure.InRig(_pose.Muzzle!.Value);
        var nod = -12 + (muzzle.Y - _figure.InRig(_figure.Muzzle).Y) * .5f; // looks up or down
        var back = _pose.Flash ? 0 : 7 * _pose.Wind + 5 * _pose.Hit;
        var head = Joints.Turned(muzzle, nod, (-mouthX * _figure.Head) - back, -mouthY * _figure.Head);
        var neck = Joints.Turned(new SKPoint(0, _height), -_rise * .55f, 16, -2);
        _pencil.Limb(neck, Joints.Between(neck, head, .9f), 22, _figure.Main);
        _pencil.At(head.X, head.Y, nod, () =>
        {
            Head();
            _pencil.Pin("muzzle", mouthX * _figure.Head, mouthY * _figure.Head);
        });
    }

    private void Head()
    {
        _pencil.Canvas.Save();
        _pencil.Canvas.Scale(_figure.Head);
        if (Has(Gear.Crown))
        {
            for (var k = 0; k < 3; k++)
                _pencil.Hard(Bone, -12 + k * 9, -8, -22 + k * 11, -36 + k * 3, -1 + k * 9, -11);
        }
        _pencil.Limb(new SKPoint(9, 7), new SKPoint(24 + _pose.Wind * 3, 12 - _pose.Wind * 7), 5, Bone);
        _pencil.Soft(_figure.Main, -16, -10, 0, -18, 16, -10, 19, 4, 6, 14, -12, 12);
        _pencil.Limb(new SKPoint(7, 11), new SKPoint(18 + _pose.Wind * 3, 20), 5, Bone);
        _pencil.Ball(7, -5, 6, 6, _pencil.Lit(_figure.Glow));
        _pencil.Ball(-4, -9, 4, 4, _pencil.Lit(_figure.Glow));
        if (_pose.Flash && !_scythes && !_cannon)
            _pencil.Burst(34, 8, 14, _figure.Glow);
        _pencil.Canvas.Restore();
    }

    private void Scythe(int side)
    {
        var swing = (side == 0 ? -22 : -8) - 34 * _pose.Wind + 66 * _pose.Hit + _pose.Sway * 5 + _pose.Fall * 95 - 20 * _pose.Hurt;
        _pencil.At(20 - side * 8, -8, swing, () =>
        {
            _pencil.Limb(new SKPoint(0, 0), new SKPoint(20, -20), 7, Side(side, _figure.Main));
            _pencil.Hard(Side(side, Bone), 14, -24, 28, -32, 56, -10, 62, 12, 44, -6, 22, -14);
            if (side == 1 && _pose.Flash)
                _pencil.Slash(66, -60, 70, _figure.Glow);
        });
    }
}
