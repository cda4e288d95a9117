/*
 * Paints the three covers that lie over the pit while the figure hides. The part list names them
 * mask, mask_1 and mask_2 and gives them one frame size, 330 by 150, so the same placement numbers
 * suit each of them. Pose shifts, flattens and fades a cover as a whole, which is why nothing in
 * here depends on time. Inside a method order is depth: what is drawn later covers what came
 * before. Smaller y is higher.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;

namespace Quellmarch.Workshop.Puppets;

// The things that he pulls over himself when he hides: whatever is around at that place.
internal static partial class OldGrumble
{
    /// <summary>The old mine's things: pit props, a rail, a lamp that is still lit.</summary>
    private static void MineMask(Pencil pencil)
    {
        pencil.Boulder(-118, 26, 24, Basalt, 5);
        pencil.Boulder(112, 30, 27, Basalt, 9);
        Plank(pencil, -76, 34, 128, 12);
        Plank(pencil, 60, 36, 132, -9);
        Plank(pencil, -8, 46, 150, 3);
        pencil.Limb(new SKPoint(-60, 58), new SKPoint(76, 50), 6, Steel);
        // Four cross-pieces at x -44, -12, 20 and 52, each leaning 4 to the right on its way down.
        // They come after the rail and so lie over it.
        for (var k = 0; k < 4; k++)
            pencil.Limb(new SKPoint(-44 + k * 32, 50), new SKPoint(-40 + k * 32, 62), 4, Iron);
        pencil.Boulder(-30, 56, 15, Basalt, 14);
        pencil.Boulder(42, 62, 12, Basalt, 17);
        pencil.Limb(new SKPoint(88, 30), new SKPoint(88, 8), 4, Steel);
        pencil.Box(88, 4, 17, 21, 4, Iron);
        pencil.Ball(88, 5, 5, 6.5f, pencil.Lit(Amber));
        pencil.Glow(88, 5, 24, Amber, .5f);
    }

    /// <summary>In the east: roots and mushrooms.</summary>
    private static void WoodMask(Pencil pencil)
    {
        pencil.Boulder(-106, 30, 22, Basalt, 31);
        pencil.Boulder(120, 24, 20, Basalt, 34);
        pencil.Cable(new SKPoint(-126, 50), new SKPoint(-60, 0), new SKPoint(26, 44), 16, Wood);
        pencil.Cable(new SKPoint(132, 46), new SKPoint(66, 2), new SKPoint(-12, 52), 14, Wood);
        pencil.Cable(new SKPoint(-80, 62), new SKPoint(-10, 34), new SKPoint(92, 62), 11, Leather);
        pencil.Limb(new SKPoint(-52, 24), new SKPoint(-66, 2), 6, Wood);
        pencil.Limb(new SKPoint(74, 24), new SKPoint(92, 4), 6, Wood);
        // Size scales a mushroom but not its foot, which stays at y 2, so big and small ones stand
        // equally deep. At size 1.1 the stem ends at -19.8 and the cap begins at -15.4, and this
        // overlap hides the stem's top.
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-92, 42, 1.1f), (-70, 52, .8f), (100, 44, 1.2f), (78, 56, .8f), (8, 58, .9f)])
            pencil.At(x, y, 0, () =>
            {
                pencil.Soft(Bone, -5 * size, 2, -4 * size, -18 * size, 4 * size, -18 * size, 5 * size, 2);
                pencil.Soft(Flesh, -16 * size, -14 * size, -10 * size, -28 * size, 10 * size, -28 * size, 16 * size, -14 * size);
                pencil.Ball(-4 * size, -21 * size, 2.6f * size, 2.2f * size, Cut.Flat(0xffe0ea));
                pencil.Ball(6 * size, -19 * size, 2 * size, 1.8f * size, Cut.Flat(0xffe0ea));
            });
    }

    /// <summary>At home: our own sandbags, one of our crates, and the "no digging" sign.</summary>
    private static void BaseMask(Pencil pencil)
    {
        pencil.Boulder(-126, 28, 18, Basalt, 41);
        pencil.At(84, 20, 12, () =>
        {
            pencil.Box(0, 0, 50, 40, 4, Blue);
            pencil.Mark(Navy.Dark, 3, -22, -7, 22, -7);
            pencil.Mark(Navy.Dark, 3, -22, 8, 22, 8);
            pencil.Box(0, 0, 13, 12, 2, Gold);
        });
        pencil.Limb(new SKPoint(-72, 46), new SKPoint(-88, -14), 5, Steel);
        pencil.At(-88, -16, -14, () =>
        {
            pencil.Box(0, 0, 44, 27, 4, Gold);
            pencil.Limb(new SKPoint(-9, 8), new SKPoint(7, -7), 3.4f, Wood);
            pencil.Soft(Steel, 3, -11, 12, -11, 12, -2, 6, -4);
            // The stroke must come last, since it crosses out the shovel drawn just before.
            pencil.Mark(Tones.Lens, 4, -14, 9, 14, -9);
        });
        // Six bags form the lower row and the last three are laid on top, so the order of the list
        // matters. A bag is about 48 wide and the inner lower ones are 42 to 46 apart, which
        // closes the gaps.
        foreach (var (x, y, turn) in (ReadOnlySpan<(float, float, float)>)
            [(-108, 46, 8), (118, 46, -10), (-64, 54, 4), (66, 56, -4), (-22, 60, 2), (24, 60, -2), (-42, 42, 6), (44, 44, -8), (2, 46, 1)])
            pencil.At(x, y, turn, () => pencil.Part(Shapes.Soft(-23, 8, -24, -6, -12, -11, 12, -11, 24, -6, 23, 8), new Tone(0xb99a6c, 0xe2cb9c, 0x7d6444),
                () => pencil.Mark(0x7d6444, 2, -15, -10, -15, 9)));
    }

    /// <summary>
    /// The broken ends use fixed offsets and the grain uses shares of the length, so a longer plank
    /// keeps the same splinters. At length 150 it spans -75 to 75, with grain from -60 to 54.
    /// </summary>
    private static void Plank(Pencil pencil, float x, float y, float length, float turn) => pencil.At(x, y, turn, () =>
        pencil.Part(Shapes.Hard(-length / 2, -8, length / 2 - 6, -9, length / 2, -2, length / 2 - 9, 2, length / 2 - 3, 9,
            -length / 2 + 5, 8, -length / 2 + 8, 1), Wood, () =>
        {
            pencil.Mark(Wood.Dark, 2, -length * .4f, -2, length * .2f, -3);
            pencil.Mark(Wood.Dark, 2, -length * .1f, 4, length * .36f, 3);
        }));
}
