using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A machine on two or four legs. What it carries on top is its weapon. It can dig itself in.</summary>
internal sealed partial class Walker
{
    private readonly Pencil _pencil;
    private readonly Figure _figure;
    private readonly Pose _pose;
    private readonly float _leg, _hip, _air;
    private readonly bool _quad;

    private Walker(Pencil pencil, Figure figure, Pose pose)
    {
        _pencil = pencil;
        _figure = figure;
        _pose = pose;
        _quad = figure.Has(Gear.Quad);
        _leg = figure.Has(Gear.Tall) ? 29 : 20;
        _air = figure.Has(Gear.Airborne) ? 1 - pose.Fall : 0;
        _hip = -_leg * 1.65f + pose.Breath * 1.3f - 2 * pose.Bob + pose.Fall * _leg * 1.1f - 38 * _air;
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Walker(pencil, figure, pose).Draw();

    private static Tone Side(int side, Tone tone) => side == 0 ? tone.Far : tone;

    private void Draw()
    {
        if (_pose.Buried > 0)
        {
            Dug();
            return;
        }
        _pencil.Shadow(0, (_quad ? 46 : 28) * (1 - .3f * _air), 13 - 4 * _air, .32f - .12f * _air);
        Machine();
    }

    private void Machine()
    {
        for (var side = 0; side < 2; side++)
        {
            if (_quad)
            {
                Leg(side, -1);
                Leg(side, 1);
            }
            else
            {
                Leg(side, side == 0 ? .5f : -.5f);
            }
        }
        var blow = _figure.Has(Gear.Claw | Gear.Ram) ? 8 : -5;
        var still = _pose.Flash && _pose.Muzzle is not null ? 0 : 1;
        _pencil.At(0, _hip, still * (_pose.Go * 3 - _pose.Wind * 5 + blow * _pose.Hit) + _pose.Fall * 16 - 10 * _pose.Hurt, Top);
        _pencil.Smoke(-8, -46, _pose.Fall);
    }

    private void Leg(int side, float way)
    {
        var step = Joints.Step(_pose.Phase + side * .5f + (way > 0 ? .5f : 0), (_quad ? 11 : 14) * _pose.Go, 10 * _pose.Go);
        var hip = new SKPoint(way * (_quad ? 18 : 12), _hip);
        var ground = new SKPoint(way * (_quad ? 38 : 16) * (1 + _pose.Fall * .4f) + (side == 0 ? 6 : 0) + step.X, step.Y - 6);
        var foot = Joints.Between(ground, new SKPoint(way * 26, Min(-5, _hip + 24)), _air > 0 ? 1 : 0);
        _pencil.Bones(hip, foot, _leg, _quad ? -way : 1, 9, 7, Side(side, Steel));
        _pencil.Plate(foot.X + 2, foot.Y + 1, 18, 10, 3, Side(side, _figure.Trim));
    }

    /// <summary>Sunk behind the rim of its own hole. A buried weapon looks out; everything else only stirs the earth.</summary>
    private void Dug()
    {
        float buried = _pose.Buried, width = (_quad ? 52 : 34) * (.4f + .6f * buried);
        _pencil.Shadow(0, width, 13);
        _pencil.Ball(0, -2, width, 11, Tones.Night);
        if (buried < 1 || _pose.Aiming)
        {
            _pencil.Canvas.Save();
            _pencil.Canvas.ClipRect(new SKRect(-400, -400, 400, 0));
            _pencil.Canvas.Translate(0, _pose.Aiming ? 0 : buried * 110);
            if (_pose.Aiming)
                Turret();
            else
                Machine();
            _pencil.Canvas.Restore();
        }
        for (var k = 0; k < 7; k++) // the near half of the rim
        {
            var angle = PI * (k + .5f) / 7;
            _pencil.Stone(Cos(angle) * width, -2 + Sin(angle) * 10 + Sin(_pose.Phase * Tau + k * 2) * 2 * _pose.Go, 18, 12, Slate);
        }
        if (_figure.Has(Gear.Coils) && buried > .9f)
            _pencil.Vein(Cyan, 4, -20, -8, -8, -14 - 6 * _pose.Sway, 2, -6, 12, -14 + 6 * _pose.Sway, 22, -7);
    }
}
