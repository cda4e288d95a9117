using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures;
using Quellmarch.Workshop.Puppets;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>
/// The four thinkers under glass who do Clerk Zero's sums. A jar has three layers: its back, its prisoner, and its front. It
/// sinks into the floor, comes up again and breaks. Then the prisoner dances until a light takes him home.
/// </summary>
internal static class Captives
{
    private static readonly string[] who = ["professor", "supreme_thinker", "singer", "visitor"];
    private static readonly Tone glassTone = new(0x6fd8ee, 0xe8fdff, 0x2f8fb4);
    private static readonly Tone[] gowns = [Blue, Violet, Flesh, Olive];

    public static IReadOnlyList<Structure> All { get; } = [.. Enumerable.Range(0, who.Length).SelectMany(Of)];

    /// <summary>Jar: how far it has risen. Free: how far it has burst. Beam: how far its prisoner is on his way home.</summary>
    private readonly record struct State(float Jar, float Free, float Beam, float Dance, float Time);

    private static IEnumerable<Structure> Of(int number)
    {
        yield return Clip("idle", 8, 6, ClipWrap.Loop, static time => new State(1, 0, 0, 0, time));
        yield return Clip("down", 8, 3, ClipWrap.Once, static time => new State(1 - time * time, 0, 0, 0, 0));
        yield return Clip("hidden", 1, 1, ClipWrap.Loop, static _ => default);
        yield return Clip("up", 8, 3, ClipWrap.Once, static time => new State(1 - (1 - time) * (1 - time), 0, 0, 0, 0));
        yield return Clip("free", 9, 3, ClipWrap.Once, static time => new State(1, .05f + time * .95f, 0, 0, time));
        yield return Clip("dance", 8, 3, ClipWrap.Loop, static time => new State(1, 1, 0, 1, time));
        yield return Clip("abduct", 8, 4, ClipWrap.Once, static time => new State(1, 1, .05f + time * .95f, 1 - time, time));

        Structure Clip(string action, int drawings, int hold, ClipWrap wrap, Func<float, State> state) =>
            new($"captured_smart_aliens_{action}_{who[number]}", (pencil, moment) => Captive(pencil, state(moment.Time), number))
            {
                Size = 1.5f, Reach = 190, Motions = [new("", drawings, hold, wrap, static time => new Moment { Time = time })],
                Layers =
                [
                    (pencil, moment) => Back(pencil, state(moment.Time)), (pencil, moment) => Captive(pencil, state(moment.Time), number),
                    (pencil, moment) => Front(pencil, state(moment.Time))
                ]
            };
    }

    /// <summary>Hides everything that has sunk into the floor.</summary>
    private static void Above(Pencil pencil, State state, Action draw)
    {
        using var builder = new SKPathBuilder { FillType = SKPathFillType.Winding };
        builder.AddRect(new SKRect(-200, -260, 200, 0));
        builder.AddOval(new SKRect(-25, -11, 25, 11));
        using var above = builder.Detach();
        pencil.Canvas.Save();
        if (state.Jar < 1) pencil.Canvas.ClipPath(above, antialias: true);
        pencil.Canvas.Translate(0, 108 * (1 - state.Jar));
        draw();
        pencil.Canvas.Restore();
    }

    private static void Back(Pencil pencil, State state)
    {
        pencil.At(4, 4, 0, () => pencil.Shadow(0, 40, 17, .2f + .12f * state.Jar));
        pencil.Drum(0, 5, 36, 7, Steel);
        pencil.Ball(0, -2, 27, 11, Night);
        Above(pencil, state, () =>
        {
            pencil.Drum(0, 2, 25, 9, Teal);
            if (state.Free == 0) pencil.Part(Shapes.Rounded(12, -23, -4, -23, -84, 23, -84, 23, -4), new Tone(0x2a6a88, 0x4f9fb8, 0x1a4860));
        });
    }

    private static void Captive(Pencil pencil, State state, int number) => Above(pencil, state, () =>
    {
        // Each waits in his own way: one calculates, one thinks, one sings, one looks for the exit.
        float wave = state.Time * Tau, beat = state.Dance * Abs(Sin(wave + number)), free = Min(1, state.Free * 2);
        float high = -9 - 9 * beat - 62 * state.Beam * state.Beam, tilt = state.Dance * 13 * Sin(wave + number)
            + (number == 3 ? 6 : 2) * Sin(wave) * (1 - free);
        if (state.Beam > 0)
            pencil.Halo(0, high - 34, 40 + 26 * state.Beam, Cyan, .9f);
        pencil.At(0, high, tilt, () =>
        {
            var gown = gowns[number];
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                pencil.Limb(new SKPoint(side * 5, -8), new SKPoint(side * 6, 1 - (side > 0 ? 5 : 0) * beat), 6, Steel);
                SKPoint rest = number switch { 0 => new(side * 5, -19 - 2 * Sin(wave * 2)), 1 => new(side * 3, -16),
                    2 => new(side * 15, -24 - 3 * Sin(wave)), _ => new(side * 17, -26) };
                SKPoint up = new(side * 21, -34 - 9 * Sin(wave + side * 1.5f + number) * state.Dance);
                pencil.Bones(new SKPoint(side * 8, -26), Joints.Between(rest, up, free), 10, side, 6, 5, gown);
            }
            pencil.Part(Shapes.Hard(-8, -30, 8, -30, 13, -5, -13, -5), gown, () => pencil.Mark(Gold.Base, 3, -13, -8, 13, -8));
            pencil.At(0, -29, -tilt * .4f, () => ClerkZero.Face(pencil, number));
        });
        if (state.Beam <= 0 || pencil.Inking) return;
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, -200), new SKPoint(0, 0), [Colour.Of(Cyan, 0), Colour.Of(Cyan, .5f)],
            SKShaderTileMode.Clamp);
        using var light = new SKPaint { Blender = Additive.Blender, Shader = shader };
        pencil.Canvas.DrawRect(-22, -200, 44, 200, light);
    });

    private static void Front(Pencil pencil, State state)
    {
        Above(pencil, state, () =>
        {
            if (state.Free > 0)
            {
                pencil.Hard(glassTone, -23, 0, -23, -20, -14, -9, -6, -27, 4, -7, 13, -22, 23, -12, 23, 0);
                for (var shard = 0; shard < 9 && state.Free < 1; shard++)
                {
                    float way = state.Free, angle = shard * 2.4f, x = Cos(angle) * (20 + 56 * way), y = -48 + Sin(angle) * 34 - 50 * way + 96 * way * way;
                    if (y < 10) pencil.At(x, y, shard * 60 + way * 400, () => pencil.Hard(glassTone, -5, 4, 0, -7, 5, 3));
                }
                return;
            }
            if (!pencil.Inking)
            {
                using SKPath glass = Shapes.Rounded(12, -23, -4, -23, -84, 23, -84, 23, -4);
                using SKPaint tint = Colour.Fill(glassTone.Base, .26f), edge = Colour.Line(Colour.Ink, 2.4f), gleam = Colour.Line(Colour.White, 4, .85f);
                pencil.Canvas.DrawPath(glass, tint);
                pencil.Canvas.DrawPath(glass, edge);
                pencil.Canvas.DrawLine(-16, -72, -16, -30, gleam);
                pencil.Canvas.DrawLine(-16, -22, -16, -18, gleam);
            }
            pencil.Box(0, -85, 38, 11, 4, Steel);
            pencil.Ball(0, -93, 5, 5, pencil.Lit(Cyan));
            pencil.Box(0, -3, 50, 8, 3, Teal);
        });
        if (state.Jar < .2f) pencil.Part(Shapes.Oval(0, -2, 23, 9.5f), Teal, () => pencil.Mark(Cyan, 3, -8, -2, 8, -2));
    }
}
