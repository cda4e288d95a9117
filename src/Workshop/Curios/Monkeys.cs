using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Effects;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Curios;

/// <summary>Monkeys, who can be calm, and a smooth black stone that ends that.</summary>
internal static class Monkeys
{
    private const float Size = .5f;

    public static IReadOnlyList<Effect> All { get; } =
    [
        // He scratches his head and thinks about the stone.
        Effect.Loop("deco_monkey_idle", 20, 3, 40, static (brush, time) => Monkey(brush, 0, new SKPoint(-24, -8),
            time < .5f ? new SKPoint(17 + 3 * Sin(time * 8 * Tau), -58) : new SKPoint(24, -8), 3 * Sin(time * Tau))),
        new("deco_monkey_crazy", 32, 2, 60, static (brush, time) =>
        {
            var (jump, wave) = (Abs(Sin(time * 5 * PI)), Sin(time * 10 * Tau));
            Monkey(brush, jump * 26, new SKPoint(-28 - 4 * wave, -66 + 8 * wave), new SKPoint(28 - 4 * wave, -66 - 8 * wave), 12 * Sin(time * 5 * Tau));
        }),

        Effect.Still("deco_monolith", 74, static brush => Pencil.Draw(brush.Canvas, static pencil =>
        {
            pencil.Shadow(6, 44, 16, .4f);
            pencil.Part(Shapes.Hard(-26, 2, -26, -128, 20, -134, 20, -4), new Tone(0x1d1d2b, 0x3c3c58, 0x0f0f18), () =>
                pencil.Mark(0x7c7ca8, 4, -16, -116, -16, -54));
            pencil.Part(Shapes.Hard(20, -4, 20, -134, 32, -126, 32, 4), new Tone(0x111119, 0x2a2a3c, 0x0a0a10));
        }, Size)),
    ];

    private static void Monkey(Brush brush, float height, SKPoint left, SKPoint right, float tilt) => Pencil.Draw(brush.Canvas, pencil =>
    {
        pencil.Shadow(0, 24 - height * .3f, 9 - height * .1f);
        pencil.At(0, -height, tilt * .4f, () =>
        {
            pencil.Cable(new SKPoint(-12, -6), new SKPoint(-42, -2), new SKPoint(-36, -32), 5, Fur);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1]) pencil.Ball(side * 13, -5, 11, 7, Fur);
            pencil.Ball(0, -20, 17, 18, Fur);
            pencil.Ball(2, -17, 10, 12, Skin);
            foreach (var (side, hand) in (ReadOnlySpan<(int, SKPoint)>)[(-1, left), (1, right)])
            {
                pencil.Limb(new SKPoint(side * 12, -30), hand, 7, Fur);
                pencil.Ball(hand.X, hand.Y, 4.6f, 4.6f, Skin);
            }
            pencil.At(1, -44, tilt, () => Face(pencil, height > 3));
        });
    }, Size);

    private static void Face(Pencil pencil, bool screams)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) pencil.Ball(side * 17, -4, 6, 7, Skin);
        pencil.Ball(0, -6, 17, 16, Fur);
        pencil.Part(Shapes.Soft(-11, -9, -5, -14, 1, -11, 7, -14, 13, -9, 12, 4, 1, 8, -10, 4), Skin);
        foreach (var x in (ReadOnlySpan<float>)[-4, 6]) pencil.Ball(x, -7, 2.2f, 3, Iron);
        if (screams) pencil.Ball(1, 2, 5, 4.6f, Red);
        else pencil.Mark(Leather.Dark, 2, -4, 2, 6, 2);
    }
}
