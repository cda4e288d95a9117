using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A walking suit as high as two soldiers. Its gear decides arms and back: flamer, missiles or fists.</summary>
internal sealed class Mecha
{
    private readonly Pencil _pencil;
    private readonly Figure _figure;
    private readonly Pose _pose;
    private readonly Turn _turn;
    private readonly float _hip;

    private Mecha(Pencil pencil, Figure figure, Pose pose)
    {
        _pencil = pencil;
        _figure = figure;
        _pose = pose;
        _turn = new Turn(pose.Heading);
        _hip = -50 - 4 * pose.Bob + pose.Breath * 1.5f + pose.Fall * 20 + (pose.Aiming ? 3 : 0);
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Mecha(pencil, figure, pose).Draw();

    private bool Has(Gear gear) => _figure.Has(gear);

    private static Tone Side(int side, Tone tone) => side == 0 ? tone.Far : tone;

    private void Draw()
    {
        _pencil.Shadow(0, 48 + _pose.Fall * 14, 16);
        Leg(0);
        Leg(1);
        _pencil.Box(0, _hip, 42, 18, 8, Iron);
        var blow = Has(Gear.Fists) ? -10 * _pose.Wind + 16 * _pose.Hit : -5 * _pose.Hit * (_pose.Flash ? 0 : 1);
        _pencil.At(0, _hip - 2, (_pose.Go * 3 + blow) * _turn.Cos + _pose.Fall * 34 - 9 * _pose.Hurt, Torso);
        _pencil.Smoke(-10, -70, _pose.Fall);
    }

    private void Leg(int side)
    {
        var step = Joints.Step(_pose.Phase + side * .5f, 20 * _pose.Go, 13 * _pose.Go);
        float forward = step.X + (side == 0 ? 17 : -17) * (1 - _pose.Go) + _pose.Fall * (side == 0 ? 16 : -10), right = side == 0 ? -20 : 20;
        float x = _turn.X(forward, right), y = step.Y - 12 - _turn.Away(forward, right * .3f);
        _pencil.Bones(new SKPoint(_turn.X(side == 0 ? 13 : -13, right * .8f), _hip), new SKPoint(x, y), 22, -1, 20, 17, Side(side, Steel));
        _pencil.Box(x + 1, y - 9, 24, 22, 7, Has(Gear.Plates) ? _figure.Trim : Side(side, _figure.Main));
        _pencil.Box(x + 5 * _turn.Cos, y + 5, 36 - 6 * Abs(_turn.Sin), 14, 5, Side(side, Iron));
    }

    /// <summary>Measured from the hip, like everything that follows.</summary>
    private void Torso()
    {
        if (!_turn.Back)
            Tanks();
        Arm(0);
        if (_turn.Back)
            Arm(1);
        _pencil.Soft(_figure.Main, -34, 0, -47, -42, -32, -62, 18, -64, 43, -48, 34, -4, 0, 4);
        if (!_turn.Back)
        {
            _pencil.Box(_turn.X(19), -24, 32, 20, 6, Steel);
            for (var k = 0; k < 3; k++)
                _pencil.Mark(Colour.Ink, 2.5f, _turn.X(19) - 9 + k * 9, -30, _turn.X(19) - 9 + k * 9, -19);
        }
        else
        {
            _pencil.Box(0, -30, 40, 26, 6, Steel);
            for (var k = 0; k < 3; k++)
                _pencil.Mark(Colour.Ink, 2.5f, -12, -37 + k * 7, 12, -37 + k * 7);
        }
        _pencil.Box(12 * _turn.Cos, -66 - 5 * Max(0, _turn.Sin), 42, 34, 14, _figure.Main);
        if (!_turn.Back)
            _pencil.Box(_turn.X(22), -65 + 2 * Max(0, -_turn.Sin), 26, 15, 6, _pencil.Lit(_figure.Glow));
        if (Has(Gear.Plates))
            ChestPlates();
        if (_turn.Back)
            Tanks();
        if (Has(Gear.Missiles))
            Launcher();
        if (!_turn.Back)
            Arm(1);
        if (Abs(_turn.Sin) > .5f)
            Pad(-1);
        Pad(1);
    }

    private void Pad(int side) => _pencil.At(_turn.X(-30, 38 * side), -52, 0, () =>
    {
        _pencil.Soft(_figure.Trim, -20, 18, -24, -4, -8, -18, 14, -14, 24, 4, 20, 18, 0, 14);
        if (Has(Gear.Plates))
            _pencil.Hard(Steel, -8, -12, -22, -36, 6, -16);
    });

    private void ChestPlates()
    {
        _pencil.Soft(_figure.Trim, 22, -34, 20, -54, 36, -66, 54, -56, 54, -38, 38, -42);
        if (!_turn.Back)
            _pencil.Hard(_figure.Trim, -8, -47, 36, -47, 30, -34, 14, -28, -2, -36);
    }

    private void Tanks()
    {
        if (!Has(Gear.Flamer))
            return;
        for (var k = 0; k < 2; k++)
            _pencil.Box(_turn.X(-41, k * 14 - 7) + k * 14 * _turn.Cos - 7 * _turn.Cos, -42 - k * 3, 18, 56, 8, _figure.Trim);
    }

    /// <summary>Tubes over the shoulder. Barrels leave them upwards, missiles to the front.</summary>
    private void Launcher()
    {
        var mouth = new SKPoint(0, -85.5f);
        _pencil.At(mouth.X - 22, mouth.Y + 8 - _pose.Hit * 3 * (_pose.Flash ? 0 : 1), -12 - 22 * _pose.Raise, () =>
        {
            _pencil.Box(0, 0, 58, 36, 6, _figure.Main);
            _pencil.Box(-12, 0, 9, 37, 2, _figure.Trim);
            _pencil.Box(24, 0, 14, 32, 4, Iron);
            for (var k = 0; k < 2; k++)
                _pencil.Ball(27, -8 + k * 15, 6, 6, _pose.Hit > .1f && k == (_pose.Second ? 1 : 0) ? Night : _figure.Trim);
        });
        if (_pose.Raise > 0)
            _pencil.Pin("muzzle", mouth.X, mouth.Y);
        if (_pose.Flash)
            _pencil.Burst(mouth.X + (_pose.Raise > 0 ? 0 : 28), mouth.Y + (_pose.Raise > 0 ? -6 : _pose.Second ? 18 : 4), 19, _figure.Glow);
    }

    /// <summary>Side 1 is the right arm, near us when the mecha looks to the right.</summary>
    private void Arm(int side)
    {
        var x = _turn.X(side == 0 ? 28 : -28, side == 0 ? -40 : 40);
        if (Has(Gear.Fists))
            Fist(side, x);
        else if (Has(Gear.Flamer))
            Flamer(side, x);
        else
            _pencil.At(x, -30, -3 + _pose.Sway * 2 - _pose.Fall * 12, () =>
            {
                var kick = _pose.Hit * -6;
                _pencil.Limb(new SKPoint(0, -12), new SKPoint(8, 2), 15, Side(side, Steel));
                _pencil.Box(24, 4, 38, 20, 7, Side(side, Steel));
                _pencil.Box(14, 4, 8, 21, 3, Side(side, _figure.Main));
                _pencil.Box(48 + kick, 1, 16, 6, 2, Side(side, Iron));
                _pencil.Box(48 + kick, 8, 16, 6, 2, Side(side, Iron));
            });
    }

    private void Fist(int side, float x)
    {
        var swing = (side == 0 ? 34 : 52) + _pose.Sway * (side == 0 ? -9 : 9) + _pose.Breath * 2
            - (side == 0 ? 20 : 120) * Max(_pose.Wind, _pose.Raise) - (side == 0 ? 0 : 62) * _pose.Hit - _pose.Fall * 25;
        _pencil.At(x + side * _pose.Hit * 30, -44, swing, () =>
        {
            _pencil.Limb(new SKPoint(0, 0), new SKPoint(32, 0), 16, Side(side, Steel));
            _pencil.Box(46, 0, 40, 36, 10, Side(side, _figure.Trim));
            _pencil.Box(36, 0, 10, 37, 3, Side(side, Steel));
            for (var n = -1; n < 2; n++)
                _pencil.Box(66, n * 11, 12, 10, 4, Side(side, Iron));
            if (side == 1 && _pose.Flash)
                _pencil.Burst(84, 0, 20, _figure.Glow);
        });
    }

    /// <summary>The nozzle of the right arm lies where the flame starts.</summary>
    private void Flamer(int side, float x)
    {
        const float nozzle = 98;
        var shoulder = new SKPoint(x, -34);
        var aimed = _figure.InRig(_pose.Muzzle ?? _figure.Muzzle);
        var target = new SKPoint(aimed.X, aimed.Y - _hip + 2);
        float turn, length;
        if (side == 1)
        {
            turn = Atan2(target.Y - shoulder.Y, target.X - shoulder.X);
            length = Math.Clamp(SKPoint.Distance(shoulder, target) / nozzle, .6f, 1.2f); // foreshortened
            shoulder = Joints.Turned(target, turn * 180 / PI, -nozzle * length, 0);
        }
        else
        {
            turn = Atan2(target.Y - shoulder.Y, Abs(target.X) + 40) * .8f;
            length = .9f;
        }
        var loose = _pose.Flash ? 0 : 1;
        _pencil.At(shoulder.X, shoulder.Y, turn * 180 / PI + loose * _pose.Sway * 2 + _pose.Fall * 24 - (side == 0 ? 60 * _pose.Raise : 0), () =>
        {
            _pencil.Canvas.Scale(length, 1);
            _pencil.Limb(new SKPoint(0, -8), new SKPoint(10, 0), 15, Side(side, Steel));
            _pencil.Box(32, 0, 58, 25, 8, Side(side, Steel));
            _pencil.Box(26, 0, 11, 26, 3, Side(side, _figure.Trim));
            _pencil.Box(70, 0, 28, 14, 3, Side(side, Iron));
            _pencil.Box(86, 0, 9, 23, 3, Side(side, Steel));
            if (side == 0)
            {
                if (_pose.Raise > 0 && _pose.Flash)
                    _pencil.Burst(104, 0, 18, _figure.Glow);
                return;
            }
            _pencil.Ball(nozzle, -1, 4, 4, _pencil.Lit(0xffd060));
            if (_pose.Raise > 0)
                return;
            _pencil.Pin("muzzle", nozzle, 0);
            _pencil.Canvas.Scale(1 / length, 1);
            _pencil.Flame(nozzle * length - 3, 0, .4f * _pose.Hit); // the burning stream is an effect of its own
        });
    }
}
