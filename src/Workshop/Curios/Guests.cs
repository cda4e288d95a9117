using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Effects;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Curios;

/// <summary>Two soldiers on folding chairs, and their coffee machine: the swarm took the coffee, but not them.</summary>
internal static class Guests
{
    private const float Size = .5f, Reach = 56;

    private static readonly Tone coffee = new(0x5a3418, 0x8c5c34, 0x341c0c);

    public static IReadOnlyList<Effect> First { get; } = Soldier("one", Leather, Iron, looksLeft: false);

    public static IReadOnlyList<Effect> Second { get; } = Soldier("two", Skin, Wood, looksLeft: true);

    public static IReadOnlyList<Effect> Machine { get; } =
    [
        Effect.Loop("decos_guest_three_idle", 8, 5, Reach, static (brush, time) => CoffeeMachine(brush, 0, time)),
        new("decos_guest_three_touched", 24, 3, Reach, static (brush, time) => CoffeeMachine(brush, Sin(time * PI), time)),
    ];

    /// <summary>Sits and waits. When noticed, he raises his cup and drinks.</summary>
    private static IReadOnlyList<Effect> Soldier(string name, Tone skin, Tone hair, bool looksLeft) =>
    [
        Effect.Loop($"decos_guest_{name}_idle", 12, 5, Reach, (brush, time) => Sit(brush, skin, hair, looksLeft, Sin(time * Tau), 0, 0)),
        new($"decos_guest_{name}_touched", 22, 3, Reach, (brush, time) =>
        {
            var lifted = Min(1, Sin(time * PI) * 1.7f);
            Sit(brush, skin, hair, looksLeft, 0, lifted, time is > .35f and < .75f ? 1 : 0);
        }),
    ];

    private static void Sit(Brush brush, Tone skin, Tone hair, bool looksLeft, float breath, float cup, float drinks)
    {
        if (looksLeft) brush.Canvas.Scale(-1, 1);
        Pencil.Draw(brush.Canvas, pencil =>
        {
            pencil.Shadow(0, 34, 11);
            Chair(pencil);
            pencil.Part(Shapes.Soft(-16, -62 + breath, 8, -62 + breath, 12, -26, -16, -24), Blue, () => pencil.Mark(Navy.Base, 5, -16, -34, 12, -34));
            pencil.Limb(new SKPoint(-4, -28), new SKPoint(22, -28), 13, Navy);
            pencil.Limb(new SKPoint(22, -28), new SKPoint(24, -4), 11, Iron);
            pencil.At(-1, -66 + breath, -14 * drinks, () =>
            {
                pencil.Ball(0, -11, 16, 16, skin);
                pencil.Part(Shapes.Soft(-18, -6, -18, -24, -2, -32, 16, -24, 14, -17, -6, -17), hair);
                pencil.Ball(10, -11, 2.2f, drinks > 0 ? 1 : 3, Iron);
                pencil.Ball(16, -7, 4, 3, skin);
            });
            var hand = new SKPoint(22 - 2 * cup, -40 - 26 * cup + breath);
            pencil.Limb(new SKPoint(-4, -54), hand, 10, Blue);
            pencil.At(hand.X + 5, hand.Y - 4, -50 * drinks, () =>
            {
                pencil.Box(0, 0, 11, 12, 2, Enamel);
                pencil.Inlay(Shapes.Oval(0, -5, 4, 1.6f), coffee);
            });
            pencil.Ball(hand.X, hand.Y, 5, 5, skin);
        }, Size);
    }

    private static void Chair(Pencil pencil)
    {
        pencil.Limb(new SKPoint(-22, -58), new SKPoint(8, 0), 5, Steel);
        pencil.Limb(new SKPoint(12, -24), new SKPoint(-20, 2), 5, Steel);
        pencil.Limb(new SKPoint(-18, -24), new SKPoint(12, -24), 7, Orange);
        pencil.Limb(new SKPoint(-24, -62), new SKPoint(-17, -40), 7, Orange);
    }

    private static void CoffeeMachine(Brush brush, float works, float time)
    {
        var shake = works * Sin(time * 20 * Tau) * 1.4f;
        Pencil.Draw(brush.Canvas, pencil =>
        {
            pencil.Shadow(0, 32, 11);
            foreach (var side in (ReadOnlySpan<int>)[-1, 1]) pencil.Limb(new SKPoint(side * 16, -14), new SKPoint(side * 20, 0), 6, Iron);
            pencil.At(shake, -12, 0, () =>
            {
                pencil.Box(0, -27, 46, 50, 6, Crimson);
                pencil.Box(0, -54, 34, 10, 4, Steel);
                pencil.Box(2, -18, 28, 26, 3, Iron);
                pencil.Box(2, -29, 10, 7, 1, Steel);
                pencil.Box(2, -10, 11, 11, 2, Enamel);
                if (works > .1f) pencil.Mark(coffee.Base, 3, 2, -25, 2, -13);
                for (var lamp = 0; lamp < 3; lamp++)
                    pencil.Ball(-12 + lamp * 12, -42, 3, 3, works > 0 && (int)(time * 24 + lamp) % 3 == 0 ? pencil.Lit(Amber) : Iron);
            });
        }, Size);
        if (works > 0) brush.At(0, -36, () => brush.Vapour(time, 12 * works, 5, Cloth, .7f));
    }
}
