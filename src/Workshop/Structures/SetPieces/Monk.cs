using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>
/// Vestral floats, and has been thinking about it for so long that a bird lives on him. In the end he opens his eyes, stands up
/// and raises one hand. In game units.
/// </summary>
internal static class Monk
{
    private const string Name = "stage_13_vestral_";
    private static readonly Tone robe = new(0xe08a3a, 0xffc47a, 0x9c5424), mossTone = new(0x7fa04a, 0xb8d478, 0x54702c), metal = new(0xd9dcc8, 0xfaf9ea, 0x9a9f8c),
        stone = new(0xa9ac92, 0xd8d8be, 0x747a66);

    public static IReadOnlyList<Structure> All { get; } =
    [
        Of("floating", static (pencil, moment) => Body(pencil, new Mood { Float = 12 + 3 * moment.Sway }), new Motion("", 8, 6, ClipWrap.Loop, At)),
        Of("final", static (pencil, moment) => Body(pencil, Rising(moment.Time)), new Motion("", 16, 10, ClipWrap.Once, At)),
        Of("balls", static (pencil, _) => Balls(pencil), Motions.Still()),
        Of("lamp_off", static (pencil, _) => Lamp(pencil, 0, 0), Motions.Still()),
        Of("lamp", static (pencil, moment) => Lamp(pencil, Min(1, moment.Time * 1.6f), moment.Time), new Motion("", 8, 3, ClipWrap.Once, At))
    ];

    private static Moment At(float time) => new() { Time = time };

    private static Structure Of(string name, Action<Pencil, Moment> body, Motion motion) =>
        new(Name + name, body) { Size = 2, Reach = 180, Motions = [motion] };

    /// <summary>Up: standing. Wake: his eyes. No: his hand. Bird: how far away it has flown.</summary>
    private readonly record struct Mood(float Float, float Up, float Wake, float No, float Bird);

    private static Mood Rising(float time) => new(12 + 24 * Part(time, .08f, .5f) - 4 * Part(time, .85f, 1), Part(time, .12f, .45f), Part(time, 0, .1f),
        Part(time, .48f, .6f), Part(time, .03f, .4f));

    private static float Part(float time, float from, float to) => Joints.Ease((time - from) / (to - from));

    private static void Body(Pencil pencil, Mood mood)
    {
        float up = mood.Up, high = -mood.Float;
        if (mood.No > 0) pencil.Halo(0, high - 66, 58 + 22 * mood.No, Cyan, .75f * mood.No);
        pencil.Shadow(0, 34 - 8 * up, 13, .3f - .1f * up);
        pencil.At(0, high, 0, () =>
        {
            float wide = 35 - 14 * up, foot = 34 * up, neck = -50 - 12 * up;
            if (up < .7f) // his legs are crossed, as they have been for three hundred years
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                    pencil.Limb(new SKPoint(side * 27 * (1 - up), -10), new SKPoint(side * -5, -4), 13, robe.Far);
            pencil.Part(Shapes.Soft(-13, neck + 4, 13, neck + 4, 20, -26, wide, -10, wide - 3, foot * .2f, 0, 5 + foot * .12f, 3 - wide, foot * .2f,
                -wide, -10, -20, -26), robe, () =>
            {
                pencil.Mark(robe.Dark, 2.4f, -8, -34, -14, -4, 9, -30, 16, -5, 1, -24, 2, 2);
                using var moss = Colour.Fill(mossTone.Base, 1 - up);
                pencil.Canvas.DrawOval(-24, -7, 11, 5, moss);
                pencil.Canvas.DrawOval(18, -2, 9, 4, moss);
            });
            pencil.Part(Shapes.Free(FormattableString.Invariant($"M-14,{neck + 4} L-5,{neck} L18,-22 L10,-15Z")), metal);
            Arms(pencil, mood, neck);
            pencil.At(0, neck - 14, -3 * (1 - mood.Wake), () => Head(pencil, mood.Wake));
            Bird(pencil, neck - 33, mood.Bird);
        });
        if (mood.No > .9f && pencil.Inking == false) pencil.Glow(27, high - 96, 26, Cyan, .8f);
    }

    private static void Arms(Pencil pencil, Mood mood, float neck)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            SKPoint shoulder = new(side * 15, neck + 9), folded = new(side * 2.6f, neck + 17), open = side > 0 ? new(27, neck - 22) : new(-29, neck + 26);
            var hand = Joints.Between(folded, open, side > 0 ? mood.No : mood.Up);
            pencil.Bones(shoulder, hand, Max(13, SKPoint.Distance(shoulder, hand) * .53f), side > 0 ? 1 - 2 * mood.No : -1, 10, 8, robe);
            var palm = side > 0 ? mood.No : 0;
            for (var finger = 0; finger < 4 && palm > .5f; finger++)
                pencil.Limb(new SKPoint(hand.X - 4.5f + finger * 3, hand.Y), new SKPoint(hand.X - 5.5f + finger * 3.7f, hand.Y - 11), 3, metal);
            pencil.Part(Shapes.Taper(new SKPoint(hand.X, hand.Y + 3), new SKPoint(hand.X, hand.Y - 6 + 4 * palm), 6 + 5 * palm, 5 + 5 * palm), metal);
        }
    }

    private static void Head(Pencil pencil, float wake)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) pencil.Box(side * 18, 2, 7, 17, 3, stone); // long ears
        pencil.Part(Shapes.Soft(-19, 6, -19, -14, 0, -24, 19, -14, 19, 6, 9, 19, -9, 19), metal, () =>
        {
            using var moss = Colour.Fill(mossTone.Base);
            pencil.Canvas.DrawOval(-12, -17, 11, 6, moss);
            pencil.Mark(metal.Dark, 1.8f, -18, -5, 18, -5);
        });
        pencil.Ball(0, -9, 3.4f, 3.4f, pencil.Lit(Cyan));
        if (pencil.Inking) return;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            if (wake > .5f)
            {
                pencil.Glow(side * 7, 1, 8, Cyan, .4f);
                pencil.Inlay(Shapes.Oval(side * 7, 1, 4.4f, 3), pencil.Hot(Cyan));
            }
            using var lid = Colour.Line(Colour.Ink, 2);
            pencil.Canvas.DrawArc(new SKRect(side * 7 - 5, -5 - 2 * wake, side * 7 + 5, 3 - 2 * wake), wake > .5f ? 200 : 20, 140, false, lid);
        }
        pencil.Mark(Colour.Ink, 1.8f, -4, 10, 4, 10);
    }

    /// <summary>It leaves when he moves.</summary>
    private static void Bird(Pencil pencil, float nest, float gone)
    {
        if (gone >= 1) return;
        pencil.At(-4 - 46 * gone, nest - 40 * gone, -14 * gone, () =>
        {
            var beat = gone > 0 ? Sin(gone * 40) * 7 : 0;
            pencil.Hard(Crimson.Far, -6, -3, -15, -6, -13, 0);
            pencil.Soft(Crimson, -8, -2, -4, -8, 5, -9, 8, -4, 4, 1, -5, 2);
            pencil.Hard(Gold, 7, -6, 13, -5, 7, -3);
            if (gone > 0) pencil.Hard(Crimson, -4, -4, 3, -4, -6, -13 - beat);
            pencil.Mark(Colour.Ink, 1.8f, 4, -6, 4.4f, -6);
        });
    }

    /// <summary>He counts his refusals with them. They rotate around their center.</summary>
    private static void Balls(Pencil pencil)
    {
        const float radius = 54;
        if (!pencil.Inking)
        {
            using var ring = Colour.Line(0x6ff0ff, 1.6f, .5f);
            pencil.Canvas.DrawCircle(0, 0, radius, ring);
        }
        for (var ball = 0; ball < 9; ball++)
        {
            float angle = ball * Tau / 9 - PI / 2, size = ball == 0 ? 9 : 6.5f;
            pencil.Halo(Cos(angle) * radius, Sin(angle) * radius, size * 2, Cyan, .5f);
            pencil.Ball(Cos(angle) * radius, Sin(angle) * radius, size, size, ball == 0 ? pencil.Lit(Cyan) : ball % 3 == 0 ? Gold : metal);
        }
    }

    private static void Lamp(Pencil pencil, float lit, float time)
    {
        if (lit > 0) pencil.Halo(0, -42, 52 * lit, Amber, .7f * lit);
        pencil.At(3, 3, 0, () => pencil.Shadow(0, 22, 9));
        pencil.Drum(0, 2, 17, 6, stone);
        pencil.Box(0, -17, 10, 22, 2, stone);
        pencil.Hard(stone, -15, -27, 15, -27, 11, -33, -11, -33);
        pencil.Box(0, -42, 20, 17, 2, lit > 0 ? new Tone(Colour.Mix(0x3a4238, 0xffc860, lit), Colour.White, Colour.Mix(0x2a3028, 0xf08a2a, lit)) : Iron);
        foreach (var bar in (ReadOnlySpan<float>)[-10, 0, 10]) pencil.Limb(new SKPoint(bar, -34), new SKPoint(bar, -50), 3, stone);
        pencil.Soft(stone, -24, -50, -10, -56, 0, -66, 10, -56, 24, -50, 0, -47);
        pencil.Ball(0, -64, 4, 4, mossTone);
        if (lit > .5f) pencil.Glow(0, -42, 16 + 3 * Sin(time * Tau), Amber, .6f);
    }
}
