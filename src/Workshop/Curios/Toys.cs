using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Effects;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Curios;

/// <summary>Things that the machines have put away: a turtle that can fly, a robot who won't talk, and a box with three visitors.</summary>
internal static class Toys
{
    private const float Size = .5f;

    private static readonly (string Name, Action<Pencil> Head)[] visitors = [("insect", Insect), ("machine", Machine), ("raad", Raad)];

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Loop("decos_turtle_idle", 20, 4, 34, static (brush, time) => Turtle(brush, .5f + .5f * Sin(time * Tau), 0, 0)),

        // Everything is pulled in, then it takes off.
        new("decos_turle_activate", 26, 2, 130, static (brush, time) => Turtle(brush, Max(0, 1 - time * 4), Max(0, (time - .35f) / .65f), time)),

        Effect.Loop("decos_robot_idle", 12, 5, 56, static (brush, time) => Robot(brush, .6f * Sin(time * Tau), 0, 0)),
        new("decos_robot_silent", 12, 3, 56, static (brush, time) => Robot(brush, 9 * Sin(time * 2 * Tau) * (1 - time), 0, time)),
        new("decos_robot_answers", 24, 3, 66, static (brush, time) => Robot(brush, 3 * Sin(time * 3 * Tau), Min(1, Sin(time * PI) * 2), time)),

        Effect.Loop("decos_box_idle", 10, 6, 34, static (brush, time) => Box(brush, 0, 0, Sin(time * Tau), null)),
        .. visitors.SelectMany(static visitor => (Effect[])
        [
            new($"decos_box_{visitor.Name}_in", 9, 3, 70, (brush, time) => Box(brush, Min(1, time * 3), Spring(time), 0, visitor.Head)),
            Effect.Loop($"decos_box_{visitor.Name}_loop", 10, 3, 70, (brush, time) => Box(brush, 1, 1 + .06f * Sin(time * Tau), 2 * Sin(time * Tau), visitor.Head)),
        ]),
        .. visitors[..^1].Select(static visitor => // the last one stays out
            new Effect($"decos_box_{visitor.Name}_out", 7, 3, 70, (brush, time) => Box(brush, 1 - Max(0, time * 3 - 2), 1 - time, 0, visitor.Head)))
    ];

    /// <summary>Springs out, a little too far at first.</summary>
    private static float Spring(float time) => time < .25f ? 0 : 1 - Exp(-(time - .25f) * 7) * Cos((time - .25f) * 12);

    private static void Turtle(Brush brush, float outside, float flight, float time)
    {
        var height = flight * flight * 190;
        if (flight > 0) brush.At(0, -height * Size, () => brush.Flame(0, 0, 11, 22 + 6 * Sin(time * 60), 0, Light.Fire), 180);
        Pencil.Draw(brush.Canvas, pencil =>
        {
            pencil.Shadow(0, 34 * (1 - flight * .6f), 11 * (1 - flight * .6f));
            pencil.At(0, -height, 8 * flight, () =>
            {
                foreach (var x in (ReadOnlySpan<float>)[-20, 16]) pencil.Ball(x, -3 - 6 * (1 - outside), 8, 7 * outside + 1, Mint);
                pencil.Limb(new SKPoint(18, -14), new SKPoint(20 + 18 * outside, -18 - 4 * outside), 11, Mint);
                pencil.Ball(22 + 18 * outside, -20 - 4 * outside, 10 * outside + 2, 9 * outside + 2, Mint);
                if (outside > .3f) pencil.Ball(26 + 18 * outside, -23 - 4 * outside, 2, 2.6f, Iron);
                pencil.Part(Shapes.Soft(-32, -8, -26, -30, 0, -42, 26, -30, 32, -8, 0, -4), Teal, () =>
                {
                    foreach (var x in (ReadOnlySpan<float>)[-15, 0, 15]) pencil.Mark(Teal.Dark, 3, x, -40, x * 1.5f, -8);
                    pencil.Mark(Teal.Dark, 3, -26, -22, 26, -22);
                });
                pencil.Box(0, -7, 62, 6, 3, Shell);
            });
        }, Size);
    }

    private static void Robot(Brush brush, float turn, float talks, float time) => Pencil.Draw(brush.Canvas, pencil =>
    {
        pencil.Shadow(0, 28, 10);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Limb(new SKPoint(side * 10, -18), new SKPoint(side * 12, -3), 9, Steel);
            pencil.Limb(new SKPoint(side * 20, -42), new SKPoint(side * (26 + 6 * talks), -24 - 22 * talks), 7, Steel);
        }
        pencil.Box(0, -32, 38, 34, 7, Shell);
        pencil.Box(0, -28, 20, 10, 2, Teal);
        pencil.At(0, -50, turn, () =>
        {
            pencil.Limb(new SKPoint(0, -28), new SKPoint(0, -42), 3, Steel);
            pencil.Ball(0, -44, 4, 4, pencil.Lit(talks > 0 ? Green : Lens));
            pencil.Box(0, -15, 42, 28, 8, Shell);
            pencil.Box(0, -15, 32, 18, 4, Iron);
            foreach (var x in (ReadOnlySpan<float>)[-8, 8]) pencil.Ball(x, -17, 3.4f, talks > 0 || time == 0 ? 3.4f : 1, pencil.Lit(Cyan));
            if (talks > 0) pencil.Mark(Cyan, 2.5f, -6, -9, 0, -7 - 2 * Sin(time * 60), 6, -9);
            else pencil.Mark(Cyan, 2, -5, -9, 5, -9);
        });
        if (talks > .2f)
            pencil.At(36, -96, 0, () =>
            {
                pencil.Part(Shapes.Rounded(8, -20 * talks, -16 * talks, 20 * talks, -16 * talks, 20 * talks, 10 * talks,
                    -6, 10 * talks, -16, 22, -14, 10 * talks, -20 * talks, 10 * talks), Enamel);
                pencil.Inlay(Shapes.Star(0, -3, 10 * talks), Gold);
            });
    }, Size);

    private static void Box(Brush brush, float open, float visitor, float wobble, Action<Pencil>? head) => Pencil.Draw(brush.Canvas, pencil =>
    {
        pencil.Shadow(0, 32, 11);
        pencil.At(-22, -36, -120 * open + wobble, () => pencil.Box(22, -3, 50, 8, 2, Gold));
        if (head != null && visitor > .02f)
        {
            for (var ring = 0; ring < 4; ring++) pencil.Ball(wobble * ring * .4f, -30 - visitor * ring * 9, 11, 4.5f, Steel);
            pencil.At(wobble * 2, -34 - visitor * 36, wobble * 2, () => head(pencil));
        }
        pencil.Box(0, -18, 46, 36, 3, Crimson);
        pencil.Box(0, -18, 10, 36, 0, Gold);
    }, Size);

    private static void Insect(Pencil pencil)
    {
        pencil.Hard(Bone, -14, -14, -26, -30, -6, -22);
        pencil.Hard(Bone, 14, -14, 26, -30, 6, -22);
        pencil.Ball(0, -10, 19, 15, Purple);
        foreach (var x in (ReadOnlySpan<float>)[-7, 7]) pencil.Ball(x, -12, 5, 6, pencil.Lit(Green));
        pencil.Hard(Bone, -9, -2, -6, 7, -3, -1);
        pencil.Hard(Bone, 9, -2, 6, 7, 3, -1);
    }

    private static void Machine(Pencil pencil)
    {
        pencil.Limb(new SKPoint(0, -22), new SKPoint(6, -36), 3, Steel);
        pencil.Ball(0, -9, 18, 16, Shell);
        pencil.Ball(2, -9, 11, 11, Iron);
        pencil.Ball(3, -9, 6, 6, pencil.Lit(Lens));
    }

    private static void Raad(Pencil pencil)
    {
        pencil.Hard(Night, -18, 2, -20, -20, -10, -14, 0, -34, 10, -14, 20, -20, 18, 2);
        pencil.Ball(-6, -8, 4, 2.6f, pencil.Lit(Pale));
        pencil.Ball(7, -8, 4, 2.6f, pencil.Lit(Pale));
    }
}
