using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A core that hovers: a brain with tentacles, an eye with fins, or a monitor with screens circling it.</summary>
internal sealed class Hoverer
{
    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly bool brain, screens;

    /// <summary>The monitor's lens is far below its center.</summary>
    private const float MonitorLens = 17;

    private Hoverer(Pencil pencil, Figure figure, Pose pose)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        brain = figure.Has(Gear.Brain);
        screens = figure.Has(Gear.Screens);
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Hoverer(pencil, figure, pose).Draw();

    private void Draw()
    {
        var fall = pose.Fall;
        pencil.Shadow(4, 32 + fall * 8, 10, .2f + fall * .12f);
        var rest = screens ? MonitorLens - figure.InRig(figure.Muzzle).Y : brain ? 84 : 74; // the monitor's lens shoots horizontally
        var height = -rest + (pose.Flash ? 0 : pose.Breath * 4) + fall * (rest - (brain ? 32 : 36)) - 8 * pose.Raise;
        var turn = pose.Go * 6 - fall * (screens ? 70 : 28) - (pose.Flash ? 0 : pose.Hit * 5) - pose.Hurt * 14 + pose.Wind * -8;
        pencil.At(pose.Sway * 3 + (brain ? 10 : 0) * pose.Hit - pose.Wind * 8 - pose.Hurt * 6, height, turn, () =>
        {
            var squashed = brain ? Joints.Ease(fall * 3 - 2) : 0; // nothing holds it up anymore
            pencil.Canvas.Scale(1 + .22f * squashed, 1 - .28f * squashed);
            if (brain)
                Brain();
            else
                Eye();
        });
    }

    private void Brain()
    {
        for (var k = 0; k < 6; k++)
        {
            var sway = Sin((pose.Phase + k * .21f) * Tau) * 8 * pose.Go + Sin(k * 1.7f + pose.Breath) * 4 - pose.Go * 8 - pose.Wind * 14 + pose.Hit * 26;
            float x = -24 + k * 10, length = (k % 2 == 0 ? 62 : 52) - pose.Fall * 34 - pose.Hit * 12;
            pencil.Cable(new SKPoint(x, 8), new SKPoint(x + sway + k % 2 * 12 - 6, 34), new SKPoint(x - sway * .4f - 4 + pose.Hit * 40, length),
                k % 2 == 0 ? 8 : 6, k % 2 == 0 ? figure.Trim.Far : figure.Trim);
        }
        pencil.Part(Shapes.Soft(-40, 0, -38, -32, -12, -48, 18, -46, 40, -28, 38, 2, 0, 10), figure.Main, () =>
        {
            using var fold = Colour.Line(figure.Main.Dark, 4);
            for (var k = 0; k < 3; k++)
                pencil.Canvas.DrawArc(new SKRect(-30 + k * 21, -36 - k % 2 * 6, -6 + k * 21, -8 - k % 2 * 6), 150, 210, false, fold);
        });
        pencil.Soft(figure.Trim, -26, 2, 2, -10, 34, -8, 38, 10, 18, 24, -14, 20);
        pencil.Eye(6, 4, 5.5f, 5, figure.Glow);
        pencil.Eye(23, 4, 8, 7, figure.Glow);
        pencil.Glow(4, -22, 46 + pose.Wind * 30, figure.Glow, .12f + Max(pose.Wind, pose.Raise) * .4f);
        if (pose.Flash)
            pencil.Burst(54, 8, 18, figure.Glow);
    }

    private void Eye()
    {
        if (screens)
        {
            Screens(front: false);
            pencil.Hard(figure.Trim, -26, 32, 24, 32, 8, 46, -12, 46);
            pencil.Limb(new SKPoint(-6, -36), new SKPoint(-10, -62), 4, Steel);
            pencil.Ball(-10, -62, 5, 5, pencil.Lit(Lens));
            pencil.Plate(0, 0, 80, 80, 24, figure.Main);
            pencil.Plate(-8, -27, 48, 12, 4, figure.Trim);
            pencil.Plate(-22, 0, 10, 26, 3, pencil.Lit(Cyan));
            pencil.Canvas.Translate(0, MonitorLens);
        }
        else
        {
            pencil.Hard(figure.Trim, -20, -26, -56, -44, -40, -6);
            pencil.Hard(figure.Trim, -14, 20, -36, 48, 2, 30);
            pencil.Hard(figure.Trim.Far, 4, 24, 10, 46, 20, 20);
            pencil.Part(Shapes.Oval(0, 0, 35, 34), figure.Main, () =>
            {
                pencil.Seam(-6, -34, -16, 0, -6, 34);
                pencil.Seam(-34, 8, -20, 12, -13, 11);
                pencil.Rivets(-20, -20, -27, -6, -25, 18, -16, 26);
                pencil.Scratches(-26, -12, -20, -17, -24, -8, -20, -11);
            });
            if (figure.Has(Gear.Mortar))
                Launcher();
        }
        if (!screens)
            pencil.Soft(figure.Trim, 2, -33, 30, -30, 40, 0, 30, 30, 2, 33, 14, 0);
        else
            pencil.Soft(figure.Trim, 0, -26, 28, -26, 42, 0, 28, 24, 0, 24);
        pencil.Ball(19, 0, 17, 20, Night);
        pencil.Lens(21, 0, 12, 15, figure.Glow);
        pencil.Glow(22, 0, 40, figure.Glow, .3f + Max(pose.Wind, pose.Raise) * .5f);
        if (!figure.Has(Gear.Mortar))
            pencil.Pin("muzzle", 40, 0);
        if (pose.Flash && !figure.Has(Gear.Mortar))
            pencil.Burst(52, 0, 20, figure.Glow);
        if (!screens)
            return;
        pencil.Canvas.Translate(0, -MonitorLens);
        Screens(front: true);
    }

    /// <summary>Three short tubes that launch their load straight up.</summary>
    private void Launcher()
    {
        for (var k = 0; k < 3; k++)
            pencil.Box(-16 + k * 14, -36 + k % 2 * -3 + 5 * pose.Wind, 11, 22, 3, k % 2 == 0 ? Steel : figure.Trim);
        pencil.Pin("muzzle", -2, -50);
        if (pose.Flash)
            pencil.Burst(-2, -54, 18, figure.Glow);
    }

    private void Screens(bool front)
    {
        for (var k = 0; k < 3; k++)
        {
            float angle = pose.Phase * Tau + k * Tau / 3 + .5f, depth = Sin(angle);
            if (depth >= 0 != front)
                continue;
            pencil.At(Cos(angle) * 60 * (1 - pose.Fall * .6f), -6 + depth * 13, 0, () =>
            {
                pencil.Plate(0, 0, 26, 36, 6, front ? figure.Trim : figure.Trim.Far);
                pencil.Plate(0, 0, 15, 22, 3, pencil.Lit(Cyan));
            });
        }
    }
}
