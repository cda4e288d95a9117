using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Effects;
using Quellmarch.Workshop.Pictures;
using static System.MathF;

namespace Quellmarch.Workshop.Curios;

/// <summary>Six gems, each with its own color and cut.</summary>
internal static class Gems
{
    private const float Size = .5f;

    private static readonly (Tone Tone, Light Light, int Corners)[] gems =
    [
        (Tones.Crimson, Light.Red, 6), (Tones.Aqua, Light.Cyan, 4), (Tones.Olive, Light.Green, 8),
        (Tones.Gold, Light.Gold, 5), (Tones.Violet, Light.Violet, 3), (Tones.Snow, Light.White, 7),
    ];

    public static IReadOnlyList<Effect> All { get; } =
    [
        .. gems.SelectMany(static (gem, i) => (Effect[])
        [
            Effect.Loop($"decos_gem_{i + 1}_idle", 16, 4, 34, (brush, time) => Draw(brush, gem, 0, 1, time)),
            new($"decos_gem_{i + 1}_touched", 16, 2, 64, (brush, time) => Draw(brush, gem, 76 * Sin(time * PI / 2), 1 - Max(0, time * 2 - 1), time)),
            Effect.Still($"decos_gem_{i + 1}_shadow", 20, brush => brush.Shadow(0, 1, 9 + gem.Corners * .4f, .5f)),
        ]),

        // Light gathers around it before it disappears.
        new("decos_gem_found", 14, 2, 46, static (brush, time) =>
        {
            brush.Ring(0, -10, 38 - 30 * time, 2.4f, Light.White);
            brush.Glow(0, -10, 12 + 22 * time, Light.White, .7f * Sin(time * PI));
        }) { Events = [new ClipEvent(7, "found")] },
    ];

    private static void Draw(Brush brush, (Tone Tone, Light Light, int Corners) gem, float height, float size, float time)
    {
        brush.Glow(0, -12 - height * Size, 17 * size, gem.Light, .4f + .15f * Sin(time * Tau));
        if (size <= .02f) return;
        Pencil.Draw(brush.Canvas, pencil => pencil.At(0, -24 - height, 0, () =>
        {
            Span<float> rim = stackalloc float[gem.Corners * 2], heart = stackalloc float[gem.Corners * 2];
            for (var corner = 0; corner < gem.Corners; corner++)
            {
                var angle = corner * Tau / gem.Corners - PI / 2;
                (rim[corner * 2], rim[corner * 2 + 1]) = (Cos(angle) * 17 * size, Sin(angle) * 20 * size);
                (heart[corner * 2], heart[corner * 2 + 1]) = (Cos(angle) * 8 * size, Sin(angle) * 10 * size);
            }
            pencil.Part(Shapes.Hard(rim), gem.Tone);
            pencil.Inlay(Shapes.Hard(heart), new Tone(gem.Tone.Light, Colour.White, gem.Tone.Base));
        }), Size);
        var spark = time * 2 % 1;
        brush.Dot(5, -18 - height * Size, 2.4f * Sin(spark * PI) * size, Colour.White);
    }
}
