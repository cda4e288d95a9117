using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A machine on two or four legs. Its weapon is on top. It can dig itself in.</summary>
internal sealed partial class Walker
{
    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private const float Altitude = 96; // for machines with jets

    private static readonly Tone blown = new(0xb9bcd2, 0xe4e7f4, 0x8d90a8);

    private readonly float leg, hip, air;
    private readonly bool quad, flies;

    private Walker(Pencil pencil, Figure figure, Pose pose)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        quad = figure.Has(Gear.Quad);
        leg = figure.Has(Gear.Tall) ? 29 : 20;
        flies = figure.Has(Gear.Pods);
        air = figure.Has(Gear.Airborne) ? 1 - pose.Fall : flies ? pose.Raise : 0;
        hip = -leg * 1.65f + pose.Breath * 1.3f - 2 * pose.Bob + pose.Fall * leg * 1.1f + pose.Kneel * leg * .8f - Altitude * air;
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Walker(pencil, figure, pose).Draw();

    private static Tone Side(int side, Tone tone) => side == 0 ? tone.Far : tone;

    private void Draw()
    {
        if (pose.Buried > 0)
        {
            Dug();
            return;
        }
        pencil.Shadow(0, (quad ? 46 : 28) * (1 - .3f * air), 13 - 4 * air, .32f - .12f * air);
        Machine();
    }

    private void Machine()
    {
        for (var side = 0; side < 2; side++)
        {
            if (quad)
            {
                Leg(side, -1);
                Leg(side, 1);
            }
            else
            {
                Leg(side, side == 0 ? .5f : -.5f);
            }
        }
        if (flies && air is > 0 and < .6f && pose.Raise > 0) Dust(1 - air / .6f);
        var blow = figure.Has(Gear.Claw | Gear.Ram) ? 8 : flies ? 0 : -5;
        var still = pose.Flash && pose.Muzzle is not null ? 0 : 1;
        pencil.At(0, hip, still * (pose.Go * 3 - (flies ? 0 : 5) * pose.Wind + blow * pose.Hit) + pose.Fall * 16 - 10 * pose.Hurt, Top);
        pencil.Smoke(-8, -46, pose.Fall);
    }

    /// <summary>The dust that its jets blow away from below it.</summary>
    private void Dust(float thick)
    {
        for (var i = 0; i < 10; i++)
        {
            float side = i % 2 == 0 ? -1 : 1, far = 34 + i * 6 + 40 * (1 - thick);
            var size = (15 - i * .8f) * thick;
            if (size > 4) pencil.Ball(side * far, -6 - i % 3 * 6 - 14 * (1 - thick), size, size * .85f, blown);
        }
    }

    private void Leg(int side, float way)
    {
        var step = figure.Step(pose, side * .5f + (quad && way > 0 ? .5f : 0), 10);
        var hip = new SKPoint(way * (quad ? 18 : 12), this.hip);
        var ground = new SKPoint(way * (quad ? 38 : 16) * (1 + pose.Fall * .4f) + (side == 0 ? 6 : 0) + step.X, step.Y - 6);
        var foot = Joints.Between(ground, new SKPoint(way * 26, Min(-5, this.hip + 24)), Min(1, air * 5));
        pencil.Bones(hip, foot, leg, quad ? -way : 1, 9, 7, Side(side, Steel));
        pencil.Plate(foot.X + 2, foot.Y + 1, 18, 10, 3, Side(side, figure.Trim));
        pencil.Pin("foot", foot.X, foot.Y);
    }

    /// <summary>Sunk behind the rim of its own hole. A buried weapon looks out; everything else only stirs the earth.</summary>
    private void Dug()
    {
        float buried = pose.Buried, width = (quad ? 52 : 34) * (.4f + .6f * buried);
        pencil.Shadow(0, width, 13);
        pencil.Ball(0, -2, width, 11, Tones.Night);
        if (buried < 1 || pose.Aiming)
        {
            pencil.Canvas.Save();
            pencil.Canvas.ClipRect(new SKRect(-400, -400, 400, 0));
            pencil.Canvas.Translate(0, pose.Aiming ? pose.Kneel * 70 : buried * 110);
            if (pose.Aiming)
                Turret();
            else
                Machine();
            pencil.Canvas.Restore();
        }
        for (var k = 0; k < 7; k++) // the near half of the rim
        {
            var angle = PI * (k + .5f) / 7;
            pencil.Stone(Cos(angle) * width, -2 + Sin(angle) * 10 + Sin(pose.Phase * Tau + k * 2) * 2 * pose.Go, 18, 12, Slate);
        }
        if (figure.Has(Gear.Coils) && buried > .9f)
            pencil.Vein(Cyan, 4, -20, -8, -8, -14 - 6 * pose.Sway, 2, -6, 12, -14 + 6 * pose.Sway, 22, -7);
    }
}
