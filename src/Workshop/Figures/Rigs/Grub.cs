using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A chain of rings from tail to head. On the ground it has stubby feet; floating ones have fins and a round mouth.</summary>
internal sealed class Grub
{
    private readonly Pencil _pencil;
    private readonly Figure _figure;
    private readonly Pose _pose;
    private readonly bool _floats, _spiked;
    private readonly int _rings;

    private Grub(Pencil pencil, Figure figure, Pose pose)
    {
        _pencil = pencil;
        _figure = figure;
        _pose = pose;
        _floats = figure.Has(Gear.Floating);
        _spiked = figure.Has(Gear.Crown);
        _rings = _floats ? 7 : _spiked ? 9 : figure.Has(Gear.Hammer) ? 6 : 5;
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Grub(pencil, figure, pose).Draw();

    private void Draw()
    {
        float fall = _pose.Fall, air = _floats ? 52 * (1 - fall) : 0;
        _pencil.Shadow(0, _floats ? 30 : _rings * 8.5f, _floats ? 8 : 13, _floats ? .2f : .32f);

        float half = (_rings - 1) * (_floats ? 6.5f : 8), lift = (_spiked ? 26 : 8) * (1 - fall);
        var tail = new SKPoint(-half, -air);
        var middle = new SKPoint(half * .35f, -air + 8 * _pose.Raise);
        var head = new SKPoint(half + _pose.Hit * 12 - _pose.Hurt * 9 - _pose.Wind * 9, -air - lift - (_pose.Wind + _pose.Raise) * 18 + _pose.Hurt * 4);
        if (_figure.Has(Gear.Hammer) && _pose.Muzzle is { } ground)
        {
            // The hammer of its head goes up over the back and comes down on the spot.
            var blow = _figure.InRig(ground);
            head.Y -= 46 * _pose.Wind;
            head = Joints.Between(head, new SKPoint(blow.X - 4, blow.Y - 24 + Radius(_rings - 1)), _pose.Flash ? 1 : _pose.Hit);
        }
        else if (_pose.Muzzle is { } place)
        {
            // It rears up to spit: the mouth must be where the shot starts.
            var mouth = _figure.InRig(place);
            var spit = new SKPoint(mouth.X - Radius(_rings - 1) - 4, mouth.Y + Radius(_rings - 1));
            head = Joints.Between(head, spit, _pose.Flash ? 1 : Max(_pose.Wind * .8f, _pose.Hit));
        }
        for (var ring = 0; ring < _rings; ring++)
        {
            var along = ring / (_rings - 1f);
            var at = Joints.Between(Joints.Between(tail, middle, along), Joints.Between(middle, head, along), along);
            at.Y += (Sin((_pose.Phase - ring * .16f) * Tau) * _pose.Go * 5 + Sin(ring * .9f + _pose.Breath) * (_floats ? 5 : 1)) * (1 - fall * .7f);
            at.Y -= _floats ? 0 : Radius(ring);
            Ring(ring, at, Radius(ring));
        }
    }

    private float Radius(int ring) => _floats ? 9 + ring * 2.1f : 16 + Sin(ring / (_rings - 1f) * PI) * 6 + (_spiked ? ring * .6f : 0);

    private void Ring(int ring, SKPoint at, float radius)
    {
        float x = at.X, y = at.Y, fall = _pose.Fall, sway = Sin((_pose.Phase - ring * .16f) * Tau) * 4;
        var last = ring == _rings - 1;
        if (_floats && ring % 2 == 0 && !last)
        {
            _pencil.Hard(_figure.Trim, x - 6, y - radius * .6f, x - 18, y - radius - 16 + sway, x + 7, y - radius * .8f);
            _pencil.Hard(_figure.Trim, x - 6, y + radius * .6f, x - 16, y + radius + 13 - sway, x + 7, y + radius * .8f);
        }
        if (!_floats && !last && y > -radius - 12)
            _pencil.Limb(new SKPoint(x, y + radius * .6f), new SKPoint(x + 4 + sway, -3), 6, _figure.Trim);
        if (_spiked && !last)
            _pencil.Hard(Bone, x - 9, y - radius * .7f, x - 17, y - radius - 15, x + 6, y - radius * .8f);
        _pencil.Ball(x, y, radius, radius * (1 - fall * .3f), ring % 2 == 0 || _floats ? _figure.Main : _figure.Trim);
        if (last)
            Face(x, y, radius);
    }

    /// <summary>The old ones have a round maw full of teeth and a row of eyes.</summary>
    private void Maw(float x, float y)
    {
        var open = 7 + 8 * Max(_pose.Wind, _pose.Hit) + 5 * _pose.Raise;
        _pencil.Ball(x + 17, y + 5, 11, open + 5, Flesh);
        _pencil.Ball(x + 19, y + 5, 7, open, Night);
        for (var k = -1; k < 2; k++)
            _pencil.Hard(Bone, x + 15, y + 2 + k * open * .8f, x + 30, y + 5 + k * open * .5f, x + 15, y + 8 + k * open * .8f);
        for (var k = 0; k < 3; k++)
            _pencil.Ball(x + 9 - k * 10, y - 13 - k * 2, 5.5f - k, 5.5f - k, _pencil.Lit(_figure.Glow));
    }

    private void Hammer(float x, float y)
    {
        for (var k = 0; k < 3; k++) // a crest of splinters, swept back
            _pencil.Hard(_figure.Main, x - 4, y - 22 + k * 9, x - 34 + k * 3, y - 30 + k * 12, x - 6, y - 8 + k * 9);
        _pencil.Hard(_figure.Trim, x - 14, y - 18, x - 4, y - 27, x + 26, y - 27, x + 34, y - 18,
            x + 34, y - 6, x + 24, y + 2, x + 27, y + 24, x - 15, y + 24, x - 11, y);
        _pencil.Vein(_figure.Glow, 4, x - 6, y + 16, x + 2, y + 8, x + 14, y + 14);
        _pencil.Vein(_figure.Glow, 3, x + 2, y + 8, x, y - 2);
        _pencil.Hard(_pencil.Lit(_figure.Glow), x + 12, y - 16, x + 29, y - 11, x + 24, y - 5, x + 13, y - 8);
        _pencil.Hard(_pencil.Lit(_figure.Glow), x - 3, y - 16, x + 6, y - 13, x + 5, y - 8, x - 3, y - 10);
        _pencil.Pin("muzzle", x + 4, y + 24);
        if (_pose.Flash)
            _pencil.Burst(x + 10, y + 24, 22, _figure.Glow);
    }

    private void Face(float x, float y, float radius)
    {
        if (_figure.Has(Gear.Hammer))
        {
            Hammer(x, y);
            return;
        }
        if (_floats)
        {
            _pencil.Ball(x + 11, y + 2, 10, 14, Flesh);
            _pencil.Ball(x + 14, y + 2, 5 + 2 * _pose.Raise, 9 + 3 * _pose.Raise, Night);
            for (var i = -1; i < 2; i++)
                _pencil.Hard(Bone, x + 12, y - 2 + i * 9, x + 25, y + 2 + i * 6, x + 12, y + 5 + i * 9);
            _pencil.Ball(x - 2, y - 8, 5, 5, _pencil.Lit(_figure.Glow));
            _pencil.Glow(x + 22, y + 2, 30, _figure.Glow, .6f * _pose.Raise);
        }
        else
        {
            if (_spiked)
            {
                Maw(x, y);
            }
            else
            {
                _pencil.Limb(new SKPoint(x + 12, y + 8), new SKPoint(x + 24, y + 13), 5, Bone);
                _pencil.Ball(x + 7, y - 5, 5.5f, 5.5f, _pencil.Lit(_figure.Glow));
                _pencil.Ball(x - 4, y - 9, 4, 4, _pencil.Lit(_figure.Glow));
            }
        }
        _pencil.Pin("muzzle", x + radius + 4, y);
        if (_pose.Flash)
            _pencil.Burst(x + radius + 10, y, 13, _figure.Glow);
    }
}
