using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A core that hangs in the air: a brain with tentacles, an eye with fins, or a monitor circled by screens.</summary>
internal sealed class Hoverer
{
    private readonly Pencil _pencil;
    private readonly Figure _figure;
    private readonly Pose _pose;
    private readonly bool _brain, _screens;

    private Hoverer(Pencil pencil, Figure figure, Pose pose)
    {
        _pencil = pencil;
        _figure = figure;
        _pose = pose;
        _brain = figure.Has(Gear.Brain);
        _screens = figure.Has(Gear.Screens);
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Hoverer(pencil, figure, pose).Draw();

    private void Draw()
    {
        var fall = _pose.Fall;
        _pencil.Shadow(4, 32 + fall * 8, 10, .2f + fall * .12f);
        var rest = _screens ? -_figure.InRig(_figure.Muzzle).Y : _brain ? 84 : 74; // the monitor's lens shoots level
        var height = -rest + (_pose.Flash ? 0 : _pose.Breath * 4) + fall * (rest - (_brain ? 32 : 36)) - 8 * _pose.Raise;
        var turn = _pose.Go * 6 - fall * (_screens ? 70 : 28) - (_pose.Flash ? 0 : _pose.Hit * 5) - _pose.Hurt * 14 + _pose.Wind * -8;
        _pencil.At(_pose.Sway * 3 + (_brain ? 10 : 0) * _pose.Hit - _pose.Wind * 8 - _pose.Hurt * 6, height, turn, _brain ? Brain : Eye);
    }

    private void Brain()
    {
        for (var k = 0; k < 6; k++)
        {
            var sway = Sin((_pose.Phase + k * .21f) * Tau) * 8 * _pose.Go + Sin(k * 1.7f + _pose.Breath) * 4 - _pose.Go * 8 - _pose.Wind * 14 + _pose.Hit * 26;
            float x = -24 + k * 10, length = (k % 2 == 0 ? 62 : 52) - _pose.Fall * 34 - _pose.Hit * 12;
            _pencil.Cable(new SKPoint(x, 8), new SKPoint(x + sway + k % 2 * 12 - 6, 34), new SKPoint(x - sway * .4f - 4 + _pose.Hit * 40, length),
                k % 2 == 0 ? 8 : 6, k % 2 == 0 ? _figure.Trim.Far : _figure.Trim);
        }
        _pencil.Part(Shapes.Soft(-40, 0, -38, -32, -12, -48, 18, -46, 40, -28, 38, 2, 0, 10), _figure.Main, () =>
        {
            using var fold = Colour.Line(_figure.Main.Dark, 4);
            for (var k = 0; k < 3; k++)
                _pencil.Canvas.DrawArc(new SKRect(-30 + k * 21, -36 - k % 2 * 6, -6 + k * 21, -8 - k % 2 * 6), 150, 210, false, fold);
        });
        _pencil.Soft(_figure.Trim, -26, 2, 2, -10, 34, -8, 38, 10, 18, 24, -14, 20);
        _pencil.Ball(23, 4, 8, 7, _pencil.Lit(_figure.Glow));
        _pencil.Ball(6, 4, 5.5f, 5, _pencil.Lit(_figure.Glow));
        _pencil.Glow(4, -22, 46 + _pose.Wind * 30, _figure.Glow, .12f + Max(_pose.Wind, _pose.Raise) * .4f);
        if (_pose.Flash)
            _pencil.Burst(54, 8, 18, _figure.Glow);
    }

    private void Eye()
    {
        if (_screens)
        {
            Screens(front: false);
            _pencil.Hard(_figure.Trim, -26, 32, 24, 32, 8, 46, -12, 46);
            _pencil.Limb(new SKPoint(-6, -36), new SKPoint(-10, -62), 4, Steel);
            _pencil.Ball(-10, -62, 5, 5, _pencil.Lit(Lens));
            _pencil.Plate(0, 0, 80, 80, 24, _figure.Main);
            _pencil.Plate(-12, -27, 40, 12, 4, _figure.Trim);
            _pencil.Plate(-12, 27, 40, 12, 4, _figure.Trim);
        }
        else
        {
            _pencil.Hard(_figure.Trim, -20, -26, -56, -44, -40, -6);
            _pencil.Hard(_figure.Trim, -14, 20, -36, 48, 2, 30);
            _pencil.Hard(_figure.Trim.Far, 4, 24, 10, 46, 20, 20);
            _pencil.Ball(0, 0, 35, 34, _figure.Main);
            if (_figure.Has(Gear.Mortar))
                Launcher();
        }
        _pencil.Soft(_figure.Trim, 2, -33, 30, -30, 40, 0, 30, 30, 2, 33, 14, 0);
        _pencil.Ball(19, 0, 17, 20, Night);
        _pencil.Ball(21, 0, 12, 15, _pencil.Lit(_figure.Glow));
        _pencil.Glow(22, 0, 40, _figure.Glow, .3f + Max(_pose.Wind, _pose.Raise) * .5f);
        if (!_figure.Has(Gear.Mortar))
            _pencil.Pin("muzzle", 40, 0);
        if (_pose.Flash && !_figure.Has(Gear.Mortar))
            _pencil.Burst(52, 0, 20, _figure.Glow);
        if (_screens)
            Screens(front: true);
    }

    /// <summary>Three short tubes that throw their load straight up.</summary>
    private void Launcher()
    {
        for (var k = 0; k < 3; k++)
            _pencil.Box(-16 + k * 14, -36 + k % 2 * -3 + 5 * _pose.Wind, 11, 22, 3, k % 2 == 0 ? Steel : _figure.Trim);
        _pencil.Pin("muzzle", -2, -50);
        if (_pose.Flash)
            _pencil.Burst(-2, -54, 18, _figure.Glow);
    }

    private void Screens(bool front)
    {
        for (var k = 0; k < 3; k++)
        {
            float angle = _pose.Phase * Tau + k * Tau / 3 + .5f, depth = Sin(angle);
            if (depth >= 0 != front)
                continue;
            _pencil.At(Cos(angle) * 60 * (1 - _pose.Fall * .6f), -6 + depth * 13, 0, () =>
            {
                _pencil.Plate(0, 0, 26, 36, 6, front ? _figure.Trim : _figure.Trim.Far);
                _pencil.Plate(0, 0, 15, 22, 3, _pencil.Lit(Cyan));
            });
        }
    }
}
