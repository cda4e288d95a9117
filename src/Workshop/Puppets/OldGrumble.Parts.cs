/*
 * Draws the single pieces of the figure. The part list binds each method to a name and a frame
 * size, and the pose code places the pieces by those names, so a piece knows nothing of the others
 * or of time. Symmetrical pieces draw both halves with side as the sign of x, while brow,
 * mandible, arm and claw are drawn once and mirrored when they are placed. Order is depth: roots
 * of spikes, teeth and nails are drawn first, so that the body covers them. Variety among stones
 * comes from arithmetic on the index, so every drawing comes out alike.
 */
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

// His parts, each drawn around the point about which it rotates.
internal static partial class OldGrumble
{
    /// <summary>
    /// The tone hide is more than a colour: Back compares against it to find the belly plate, so it
    /// must stay different from Purple.
    /// </summary>
    private static readonly Tone crystal = new(0x4fd2f0, 0xdcfcff, 0x2584bc), hair = new(0xf2ecdf, 0xffffff, 0xc4b6a0),
        hide = Plum with { Light = 0x7a4fa8 }, snout = new(0xd8749c, 0xffc0d8, 0x8c3f68);

    private static void Pit(Pencil pencil)
    {
        pencil.Part(Shapes.Oval(0, 0, 146, 50), new Tone(0x5d4636, 0x7d6048, 0x3a2a26));
        pencil.Inlay(Shapes.Oval(0, 4, 130, 40), Cut.Flat(0x241a20));
        // The far edge of the pit: the angles run from about 187 to 353 degrees, where the sine is
        // negative and the stones lie above the middle. Stone 6 lands at (0, -42). The remainder
        // gives sizes from 12 to 20, such as 12, 19, 17 for the first three.
        for (var i = 0; i < 13; i++)
        {
            var turn = PI + (i + .5f) * PI / 13;
            pencil.Boulder(Cos(turn) * 142, Sin(turn) * 46 + 4, 12 + i * 7 % 9, Basalt, i + 3);
        }
    }

    private static void Rim(Pencil pencil)
    {
        Tone earth = new(0x84654a, 0xa9875f, 0x5a4334);
        // The upper line dips from -12 at the sides to 34 in the middle, which leaves the opening
        // free for the body behind it.
        pencil.Soft(earth, -158, 2, -150, -12, -128, 14, -72, 28, 0, 34, 72, 28, 128, 14, 150, -12, 158, 2, 150, 28, 126, 34, 104, 50, 72, 48, 44, 60,
            6, 54, -34, 62, -68, 50, -108, 50, -126, 34, -148, 28);
        // The near edge, as the counterpart of the stones in Pit: angles from 7.5 to 172.5 degrees
        // put these below the middle. Sizes run from 10 to 20.
        for (var i = 0; i < 12; i++)
        {
            var turn = (i + .5f) * PI / 12;
            pencil.Boulder(Cos(turn) * 138, Sin(turn) * 36 + 8, 10 + i * 5 % 11, Basalt, i + 21);
        }
    }

    private static void Back(Pencil pencil)
    {
        foreach (var side in Cut.Sides)
        {
            pencil.Hard(Bone, side * 118, -34, side * 158, -62, side * 112, -70);
            pencil.Hard(Bone, side * 106, -78, side * 148, -118, side * 92, -110);
            pencil.Hard(Bone, side * 76, -112, side * 106, -156, side * 52, -134);
        }
        (float Wide, float Top, float Foot, Tone Tone)[] plates = [(86, -154, -90, Purple), (113, -124, -48, Purple), (126, -88, 34, hide)];
        // The plates overlap like tiles, so they must be drawn from top to bottom: the second
        // starts at -124, above the first one's foot at -90, and the belly at -88, above the
        // second one's foot at -48.
        foreach (var (wide, top, foot, tone) in plates)
            pencil.Part(Shapes.Soft(-wide, foot, -wide * 1.06f, top + 42, -wide * .6f, top, wide * .6f, top, wide * 1.06f, top + 42, wide, foot),
                tone, () =>
            {
                // The square of k bends the row of grooves along the plate's shoulder: the
                // outermost, at k = 3, sit 21.6 lower than the middle one.
                for (var k = -3; k < 4; k++)
                    pencil.Mark(tone.Dark, 4, k * wide * .27f, top + 2 + k * k * 2.4f, k * wide * .285f, top + 20 + k * k * 2.4f);
                // The test in the loop's condition keeps these folds to the belly. Each is 18
                // further down at its ends and 10 shorter on both sides: 104, 94, 84.
                for (var k = 0; k < 3 && tone == hide; k++) // it has eaten well
                    pencil.Mark(Plum.Base, 5, -104 + k * 10, -26 + k * 18, -40, -6 + k * 16, 40, -6 + k * 16, 104 - k * 10, -26 + k * 18);
            });
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-94, -82, 15), (90, -98, 12), (112, -54, 16), (-114, -40, 12)])
            pencil.Boulder(x, y, size, Basalt, (int)(x + 200));
        // Five blades to a tuft, 3 apart at the root and 6 at the tip, so they fan out. The middle
        // one is 14 high, the outer ones 10, and the two on the left are darker.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-98, -96), (88, -108), (24, -146)])
            for (var blade = -2; blade < 3; blade++)
                pencil.Mark(blade < 0 ? 0x5f7a3au : 0x8fae4fu, 3, x + blade * 3, y, x + blade * 6, y - 14 + Abs(blade) * 2);
    }

    /// <summary>His chimney throws the bombs, even from below the ground.</summary>
    private static void Vent(Pencil pencil)
    {
        pencil.Halo(0, -38, 34, Green, .5f);
        pencil.Soft(Red, -22, 16, -15, -18, -21, -40, 21, -40, 15, -18, 22, 16);
        pencil.Ball(0, -37, 21, 9, Flesh);
        pencil.Ball(0, -37, 14, 5.5f, pencil.Lit(Green));
        foreach (var side in Cut.Sides)
            pencil.Ball(side * 12, -8, 4, 4, pencil.Lit(Green));
    }

    private static void Crystals(Pencil pencil, bool whole)
    {
        pencil.Halo(0, -36, 62, Cyan, whole ? .55f : .9f);
        pencil.Gem(-24, 8, 12, 48, crystal, -26);
        pencil.Gem(25, 8, 13, 54, crystal, 24);
        pencil.Limb(new SKPoint(2, -70), new SKPoint(4, -84), 3.5f, Steel);
        pencil.Ball(4, -86, 5.5f, 5.5f, pencil.Lit(Lens));
        pencil.Gem(0, 10, 22, 84, crystal, 2);
        pencil.Plate(1, -28, 25, 25, 5, Shell);
        pencil.Ball(1, -28, 8, 8, pencil.Lit(Lens));
        pencil.Glow(1, -28, 20, Lens, .5f);
        if (whole)
            return;
        // Only the split crystal gets this far. The white line below follows the first crack one
        // step to the right, as its lit edge.
        pencil.Mark(Colour.Ink, 4, -14, -62, -4, -48, -13, -40, -8, -12, -18, 0);
        pencil.Mark(Colour.Ink, 3.4f, 18, -54, 13, -46, 20, -20, 10, -4);
        pencil.Mark(Colour.White, 1.6f, -13, -61, -3, -48, -12, -40);
    }

    private static void Head(Pencil pencil)
    {
        pencil.Soft(Plum, -106, 10, -96, -32, -62, -52, 62, -52, 96, -32, 106, 10, 84, 46, 30, 56, -30, 56, -84, 46);
        pencil.Soft(Purple, -96, -4, -78, -46, -30, -62, 30, -62, 78, -46, 96, -4, 56, 20, -56, 20);
        foreach (var side in Cut.Sides)
        {
            pencil.Ball(side * 72, 20, 20, 15, Flesh);
            pencil.Mark(Plum.Dark, 3, side * 22, 2, side * 38, 6, side * 56, 0);
            pencil.Ball(side * 74, -14, 8, 8, pencil.Lit(Green));
            pencil.Mark(Purple.Dark, 3.5f, side * 10, -46, side * 34, -48);
            pencil.Mark(Purple.Dark, 3.5f, side * 8, -54, side * 26, -56);
        }
    }

    /// <summary>
    /// A piece apart from the jaw, because Face stretches the mouth as it opens but only moves the
    /// jaw down.
    /// </summary>
    private static void Maw(Pencil pencil) => pencil.Part(Shapes.Soft(-54, -10, 0, -16, 54, -10, 50, 34, 0, 44, -50, 34),
        new Tone(0x3b1430, 0x5c1f46, 0x220b1e), () =>
        pencil.Ball(0, 34, 26, 14, snout));

    private static void Jaw(Pencil pencil)
    {
        // Teeth before lip, so that the lip covers their roots.
        foreach (var side in Cut.Sides)
        {
            pencil.Hard(Bone, side * 58, 4, side * 56, -32, side * 40, 6);
            pencil.Hard(Bone, side * 36, 8, side * 30, -12, side * 22, 8);
            pencil.Hard(Bone, side * 18, 8, side * 11, -10, side * 5, 8);
        }
        pencil.Soft(Plum, -70, -4, -40, 8, 40, 8, 70, -4, 58, 26, 0, 36, -58, 26);
    }

    /// <summary>
    /// Reaches from the origin to 76 on one side only, and Face mirrors it for the other. Its frame
    /// in the part list, 156, is a little over twice that reach, so a longer one needs a wider
    /// frame.
    /// </summary>
    private static void Mandible(Pencil pencil) => pencil.Part(Shapes.Soft(-4, -6, 24, -16, 56, -4, 72, 26, 76, 40, 58, 28, 36, 24, 30, 34, 20, 20, 4,
        16), hair, () =>
    {
        pencil.Mark(hair.Dark, 2.5f, 8, 4, 34, 4, 58, 20);
        pencil.Mark(hair.Dark, 2.5f, 10, 12, 28, 14);
    });

    /// <summary>The longer the fight, the more there are: scratches, a bandage that he found somewhere, green blood.</summary>
    private static void Wounds(Pencil pencil, int level)
    {
        // Levels add up: 0 has these scratches only, 1 adds the bandage, 2 and above add the
        // blood. The coordinates are those of the head, since Face puts both at the same point.
        pencil.Mark(Plum.Dark, 3, 58, -44, 66, -32, 70, -22);
        pencil.Mark(Plum.Dark, 3, 68, -44, 75, -34);
        if (level > 0)
            pencil.At(-40, -50, -24, () =>
            {
                pencil.Box(0, 0, 34, 12, 5, Flesh);
                pencil.Inlay(Shapes.Box(0, 0, 11, 10, 2), Cut.Flat(0xffe0ea));
            });
        if (level < 2)
            return;
        pencil.Vein(Green, 4, 52, -50, 62, -38, 58, -30, 72, -22);
        pencil.Vein(Green, 4, -84, -12, -92, 4, -84, 12);
    }

    private static void Nose(Pencil pencil)
    {
        pencil.Ball(0, 0, 18, 14, snout);
        pencil.Ball(-6, 4, 3, 3.6f, Night);
        pencil.Ball(6, 4, 3, 3.6f, Night);
    }

    private static void Eye(Pencil pencil)
    {
        pencil.Ball(0, 0, 20, 18, pencil.Lit(Green));
        // The pupil sits 3 off the middle, towards the nose in both eyes because Face mirrors the
        // left one.
        pencil.Inlay(Shapes.Oval(-3, 3, 5.5f, 9), Cut.Flat(0x14301c));
        pencil.Inlay(Shapes.Oval(-6, -4, 3.5f, 3.5f), Cut.Flat(Colour.White));
        pencil.Glow(0, 0, 26, Green, .3f);
    }

    /// <summary>
    /// Shown as eye_out once he has fallen. A blink does not use it but squashes the open eye
    /// instead.
    /// </summary>
    private static void Closed(Pencil pencil)
    {
        pencil.Ball(0, 0, 18, 16, Plum);
        pencil.Mark(Colour.Ink, 4, -10, -8, 10, 8);
        pencil.Mark(Colour.Ink, 4, -10, 8, 10, -8);
    }

    private static void Eyebrow(Pencil pencil) =>
        pencil.Hard(hair, -9, 8, -10, -5, 4, -12, 10, -22, 22, -13, 32, -24, 42, -13, 56, -21, 58, -8, 74, -8, 62, 5, 44, 4, 20, 5);

    /// <summary>
    /// One drawing serves as upper arm and forearm. Limb gives Cut.Bone a length of 70 for it,
    /// while the shape runs from -16 to 82, so the pieces overlap at the elbow.
    /// </summary>
    public static void Arm(Pencil pencil)
    {
        pencil.Hard(Bone, 14, 8, 36, 8, 18, 32);
        pencil.Hard(Bone, 14, 36, 32, 40, 15, 58);
        pencil.Part(Shapes.Soft(-20, -16, 20, -16, 26, 26, 17, 82, -17, 82, -26, 26), hide, () =>
        {
            pencil.Mark(Plum.Dark, 4, -24, 22, 0, 30, 24, 22);
            pencil.Mark(Plum.Dark, 4, -22, 46, 0, 54, 22, 46);
        });
    }

    public static void Claw(Pencil pencil)
    {
        // The nails fan out: x goes from -22 to 23 while the turn goes from 16 to -26 degrees. The
        // back of the hand then hides their roots.
        for (var k = 0; k < 4; k++)
            pencil.At(-22 + k * 15, 6, 16 - k * 14, () => pencil.Soft(Bone, -10, -8, 10, -8, 13, 16, 4, 52, -3, 52, -12, 18));
        pencil.Soft(Purple, -36, 4, -32, -26, 0, -34, 32, -26, 38, 4, 20, 18, -20, 18);
        for (var k = 0; k < 3; k++)
            pencil.Ball(-18 + k * 18, 2, 8, 7, Plum);
    }

    /// <summary>The ball that he spits when he has had enough: light with a white core.</summary>
    private static void Ball(Pencil pencil)
    {
        // The ball is light only, so it adds nothing while the pencil is inking.
        if (pencil.Inking)
            return;
        pencil.Glow(0, 0, 112, Green, .85f);
        // The twelve rays share one paint, which is disposed after the loop. The lambda reads both
        // i and that paint, so At has to run it at once, not later.
        using (var ray = Colour.Fill(Green, .9f))
            for (var i = 0; i < 12; i++)
                pencil.At(0, 0, i * 30, () =>
                {
                    // Every third ray is long, which puts the 104s a quarter turn apart with 74
                    // and 86 between them. All begin at 18, under the circles drawn afterwards.
                    var reach = i % 3 == 0 ? 104 : i % 3 == 1 ? 74 : 86;
                    using var tongue = Shapes.Hard(18, -5, reach, 0, 18, 5);
                    pencil.Canvas.DrawPath(tongue, ray);
                });
        pencil.Glow(0, 0, 52, Green, 1);
        using SKPaint rim = Colour.Fill(0xd8ffb0), heart = Colour.Fill(Colour.White);
        pencil.Canvas.DrawCircle(0, 0, 34, rim);
        pencil.Canvas.DrawCircle(0, 0, 26, heart);
    }
}
