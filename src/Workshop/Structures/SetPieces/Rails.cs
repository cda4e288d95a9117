/*
 * Draws a carrier and ten kinds of cargo as separate still pictures, to be laid over each other.
 * The carrier stays above y 0, where its claws end, and the cargo is drawn around that point, so a
 * piece looks gripped without knowing the carrier. The list wraps each cargo method in a
 * structure, numbers it by its place, and adds the same tag on top.
 */
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Structures.SetPieces;

/// <summary>
/// The machines collect everything. Each piece hangs from a carrier and crosses the dark on its way to getting a number. There
/// are ten kinds, each a separate picture below the carrier's. In game units; nothing has a shadow, because there is no ground.
/// </summary>
internal static class Rails
{
    /// <summary>
    /// All three shades are the same, so the eyes drawn with it stay flat.
    /// </summary>
    private static readonly Tone dark = new(0x10162a, 0x10162a, 0x10162a), wool = new(0xf4f0e6, 0xffffff, 0xc8c0b4);

    /// <summary>
    /// The order is part of the names: Crate is peripherals_rail_part_1 and Statue
    /// peripherals_rail_part_10, so a new piece belongs at the end, or the later ones change their
    /// numbers. This array must also stay above the list, which reads it while it is being
    /// initialized.
    /// </summary>
    private static readonly Action<Pencil>[] parts = [Crate, Helmet, Arm, Chair, Cone, CoffeeMachine, Grass, Duck, Sheep, Statue];

    public static IReadOnlyList<Structure> All { get; } =
    [
        new("peripherals_rail_carrier", Carrier) { Size = 2, Reach = 60, Motions = [Motions.Still()] },
        .. parts.Select(static (part, number) => new Structure($"peripherals_rail_part_{number + 1}", (pencil, _) =>
        {
            // The piece comes first and its tag second, so the tag hangs in front of whatever is
            // there.
            part(pencil);
            pencil.At(13, 12, 8, () => pencil.Part(Shapes.Box(0, 0, 9, 7, 1), Cloth, () =>
                pencil.Mark(Colour.Ink, 1, -3, -1, 3, -1, 3, -1, 3, -1, -3, 1.4f, 1, 1.4f))); // its number
        }) { Size = 2, Reach = 50, Motions = [Motions.Still()] })
    ];

    private static void Carrier(Pencil pencil, Moment moment)
    {
        pencil.Halo(0, -36, 22, Cyan, .5f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The ends are 26 apart and the bones 16 long, so each arm has to bend. The side is
            // negated to mirror the bend along with the arm.
            pencil.Bones(new SKPoint(side * 10, -34), new SKPoint(side * 17, -9), 16, -side, 4.4f, 4, Steel);
            pencil.Hard(Teal, side * 14, -12, side * 21, -12, side * 17, 0);
        }
        pencil.Part(Shapes.Rounded(5, -17, -42, 17, -42, 13, -30, -13, -30), Shell, () => pencil.Mark(Teal.Base, 4, -16, -34, 16, -34));
        pencil.Ball(0, -37, 4, 4, pencil.Lit(Lens));
        pencil.Limb(new SKPoint(-9, -46), new SKPoint(9, -46), 5, Iron);
    }

    private static void Crate(Pencil pencil)
    {
        // The crate is centred on the origin, so its upper part reaches behind or before the
        // claws, whichever layer is on top.
        pencil.Box(0, 0, 30, 27, 2, Wood);
        pencil.Mark(Wood.Dark, 2.4f, -13, -5, 13, -5, 13, -5, 13, 5, -13, 5, 13, 5);
        pencil.Mark(Wood.Light, 3, -12, 11, 12, -11);
    }

    private static void Helmet(Pencil pencil)
    {
        pencil.Box(0, 0, 28, 26, 12, Blue);
        pencil.Box(7, 0, 16, 11, 5, pencil.Lit(Amber));
        pencil.Ball(-7, 3, 5, 5, Navy);
    }

    /// <summary>Someone will miss it.</summary>
    private static void Arm(Pencil pencil)
    {
        // The rod goes first, so the joint covers its end, and the two fingers then cover the edge
        // of the joint.
        pencil.Limb(new SKPoint(-14, -7), new SKPoint(4, 2), 7, Steel);
        pencil.Ball(5, 3, 6.5f, 6.5f, Teal);
        pencil.Hard(Teal, 7, -1, 17, -9, 20, -2, 12, 4);
        pencil.Hard(Teal, 7, 6, 16, 12, 9, 15, 3, 10);
    }

    private static void Chair(Pencil pencil)
    {
        pencil.Part(Shapes.Rounded(6, -13, 2, -12, -18, 12, -18, 13, 2), Crimson, () =>
            pencil.Mark(Crimson.Dark, 2, -5, -12, -5, -11, 5, -12, 5, -11, 0, -4, 0, -3));
        pencil.Box(0, 6, 26, 10, 4, Crimson);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) pencil.Box(side * 14, 3, 7, 16, 3, Crimson);
    }

    private static void Cone(Pencil pencil)
    {
        pencil.Part(Shapes.Hard(-10, 12, -3, -16, 3, -16, 10, 12), Orange, static () => { });
        // The band follows the slope of the cone, which is 8 wide on each side at y 4 and about
        // 5.75 at y -5. If the cone changes, these corners have to change too.
        pencil.Hard(Enamel, -8, 4, -5.5f, -5, 5.5f, -5, 8, 4);
        pencil.Box(0, 13, 28, 5, 2, Orange);
    }

    /// <summary>The swarm took the coffee. This is where the machine went.</summary>
    private static void CoffeeMachine(Pencil pencil)
    {
        pencil.Box(0, 0, 24, 30, 4, Crimson);
        pencil.Box(0, -8, 17, 6, 2, Enamel);
        // The dark opening and the cup in it both end at y 12, so the cup stands on its floor.
        pencil.Box(0, 6, 15, 12, 2, Iron);
        pencil.Box(0, 9, 7, 6, 1, Cloth);
    }

    /// <summary>A sample of Sienna.</summary>
    private static void Grass(Pencil pencil)
    {
        // Five blades fan out: the roots are 5 apart and the tips 7, and the height falls from 17
        // in the middle to 11 at the edge. The soil is drawn afterwards and covers the roots.
        for (var blade = -2; blade < 3; blade++)
            pencil.Hard(Olive, blade * 5 - 2, 0, blade * 7, -17 + Abs(blade) * 3, blade * 5 + 2, 0);
        pencil.Soft(Leather, -16, 0, 16, 0, 12, 13, 0, 17, -12, 13);
    }

    private static void Duck(Pencil pencil)
    {
        pencil.Soft(Gold, -17, -1, -18, -8, -8, -2, 12, -2, 12, 10, -10, 12);
        pencil.Ball(8, -8, 9, 8.5f, Gold);
        pencil.Hard(Orange, 15, -9, 23, -7, 15, -4);
        pencil.Ball(11, -10, 1.6f, 1.8f, dark);
    }

    /// <summary>It doesn't know either.</summary>
    private static void Sheep(Pencil pencil)
    {
        foreach (var x in (ReadOnlySpan<float>)[-9, -4, 5, 10]) pencil.Limb(new SKPoint(x, 7), new SKPoint(x, 16), 3.4f, Iron);
        // The wool comes after the legs and hides their upper ends; the head comes after the wool,
        // so it sits in front.
        foreach (var (x, y, radius) in (ReadOnlySpan<(float, float, float)>)[(-11, 0, 8), (0, -4, 10), (9, 0, 8), (-4, 5, 8), (5, 6, 7)])
            pencil.Ball(x, y, radius, radius, wool);
        pencil.Soft(Iron, 11, -12, 20, -10, 22, -1, 14, 2, 10, -4);
        pencil.Ball(15, -7, 2.6f, 3, Enamel);
        pencil.Ball(15.6f, -7, 1, 1.2f, dark);
    }

    /// <summary>A general's. Nobody asks which general.</summary>
    private static void Statue(Pencil pencil)
    {
        pencil.Box(0, 12, 22, 8, 1, Basalt);
        pencil.Part(Shapes.Rounded(5, -11, 8, -9, -5, 9, -5, 11, 8), Gold);
        pencil.Ball(0, -10, 8, 8.5f, Gold);
        // The hat is drawn last and covers the top of the head.
        pencil.Box(0, -17, 20, 5, 2, Gold);
        pencil.Mark(Gold.Dark, 2, -4, -9, -2, -9, 2, -9, 4, -9, -4, -4, 4, -4);
    }
}
