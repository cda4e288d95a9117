using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Effects;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Curios;

/// <summary>Five captains who have lost their ships. They are told apart by their hats.</summary>
internal static class Captains
{
    private const float Size = .5f, Reach = 66;

    private static readonly Captain[] captains =
    [
        new("tricorn", Crimson, Iron, Tricorn),
        new("bowler", Olive, Leather, Bowler),
        new("helmet", Enamel, Cloth, Helmet),
        new("nightcap", Aqua, Cloth, Nightcap),
        new("feather", Violet, Wood, Feather),
    ];

    public static IReadOnlyList<Effect> All { get; } =
    [
        .. captains.SelectMany(static captain => (Effect[])
        [
            Effect.Loop($"decos_captain_{captain.Name}_idle", 12, 5, Reach, (brush, time) => Draw(brush, captain, Sin(time * Tau), 0)),
            new($"decos_captain_{captain.Name}_teleport", 14, 3, Reach, (brush, time) => Draw(brush, captain, 0, Min(1, Sin(time * PI) * 1.8f)))
        ])
    ];

    private static void Draw(Brush brush, Captain captain, float breath, float salute) => Pencil.Draw(brush.Canvas, pencil =>
    {
        pencil.Shadow(0, 28, 10);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) pencil.Limb(new SKPoint(side * 9, -26), new SKPoint(side * 10, -4), 12, Iron);
        Arm(pencil, captain, -1, new SKPoint(-25, -24 + breath));
        pencil.Part(Shapes.Soft(-15, -56 + breath, 15, -56 + breath, 22, -16, 12, -11, -12, -11, -22, -16), captain.Coat, () =>
        {
            pencil.Mark(captain.Coat.Dark, 3, 3, -54, 3, -12);
            for (var button = 0; button < 3; button++) pencil.Ball(8, -46 + button * 11, 2.4f, 2.4f, Gold);
        });
        pencil.At(1, -60 + breath, 5 * salute, () => Head(pencil, captain));
        Arm(pencil, captain, 1, new SKPoint(26 - 9 * salute, -24 - 58 * salute + breath), 20 * salute);
    }, Size);

    private static void Arm(Pencil pencil, Captain captain, int side, SKPoint hand, float elbow = 0)
    {
        pencil.Cable(new SKPoint(side * 15, -48), new SKPoint((side * 15 + hand.X) / 2 + elbow, (hand.Y - 48) / 2), hand, 10, captain.Coat);
        pencil.Ball(hand.X, hand.Y, 5.5f, 5.5f, Skin);
    }

    private static void Head(Pencil pencil, Captain captain)
    {
        pencil.Ball(0, -12, 17, 17, Skin);
        pencil.Part(Shapes.Soft(-16, -9, -14, 8, 0, 16, 14, 8, 16, -9, 7, -2, 0, -4, -6, -2), captain.Beard);
        foreach (var x in (ReadOnlySpan<float>)[1, 10]) pencil.Ball(x, -14, 2.2f, 3, Iron);
        pencil.Ball(7, -7, 4, 3.4f, Flesh);
        captain.Hat(pencil);
    }

    private static void Tricorn(Pencil pencil)
    {
        pencil.Part(Shapes.Soft(-28, -24, -14, -44, 0, -48, 16, -44, 30, -24, 12, -22, 0, -28, -12, -22), Iron, () =>
            pencil.Mark(Gold.Base, 4, -27, -25, -12, -24, 0, -30, 12, -24, 29, -25));
        pencil.Ball(0, -36, 4, 5, Bone);
    }

    private static void Bowler(Pencil pencil)
    {
        pencil.Part(Shapes.Soft(-15, -24, -16, -42, 0, -50, 16, -42, 15, -24), Iron, () => pencil.Mark(Crimson.Base, 5, -16, -29, 16, -29));
        pencil.Ball(0, -25, 24, 4.5f, Iron);
    }

    private static void Helmet(Pencil pencil)
    {
        pencil.Hard(Gold, -3, -42, 0, -60, 3, -42);
        pencil.Part(Shapes.Soft(-18, -20, -18, -38, 0, -46, 18, -38, 18, -20), Steel, () => pencil.Mark(Gold.Base, 4, -18, -24, 18, -24));
        pencil.Ball(6, -32, 5, 5, Gold);
    }

    private static void Nightcap(Pencil pencil)
    {
        pencil.Part(Shapes.Soft(-17, -20, -12, -42, -6, -52, -24, -44, -36, -26, -30, -24, -8, -38, 16, -22), Crimson, () =>
        {
            pencil.Mark(Cloth.Base, 4, -16, -30, 14, -32);
            pencil.Mark(Cloth.Base, 4, -26, -44, -16, -34);
        });
        pencil.Ball(0, -21, 19, 4.5f, Cloth);
        pencil.Ball(-34, -22, 6, 6, Cloth);
    }

    private static void Feather(Pencil pencil)
    {
        pencil.Part(Shapes.Soft(-8, -38, -20, -56, -40, -62, -34, -50, -44, -46, -28, -40, -14, -32), Mint);
        pencil.Ball(0, -25, 30, 6, Leather);
        pencil.Part(Shapes.Soft(-14, -26, -13, -42, 0, -46, 13, -42, 14, -26), Leather, () => pencil.Mark(Gold.Base, 4, -14, -30, 14, -30));
    }

    private sealed record Captain(string Name, Tone Coat, Tone Beard, Action<Pencil> Hat);
}
