using Quellmarch.Workshop.Drawing;
using static Quellmarch.Workshop.Drawing.Tones;

namespace Quellmarch.Workshop.Figures.Units;

/// <summary>His fire bottles, in his hand and in the air: the usual one and three mixtures.</summary>
internal static class GunslingerBottles
{
    private static readonly (Tone Glass, uint Flame)[] mixtures = [(Orange, 0xff9a2a), (Ice, 0x8fe8ff), (Mint, 0x9dff5a), (Gold, 0xfff08a)];

    public static int Count => mixtures.Length;

    /// <summary>Upright, drawn around its center, in game units.</summary>
    public static void Draw(Pencil pencil, int mixture)
    {
        var (glass, flame) = mixtures[mixture];
        pencil.Halo(0, -11, 12, flame, .7f);
        pencil.Soft(pencil.Hot(flame), -3, -8, -4, -12, 0, -18, 3, -12, 3, -8);
        pencil.Box(0, -6, 3.4f, 6, 1, Cloth);
        pencil.Box(0, 2, 8, 11, 3, glass);
        pencil.Mark(glass.Light, 1.4f, -2, 0, -2, 5);
    }
}
