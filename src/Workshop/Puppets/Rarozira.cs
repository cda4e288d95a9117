using System.Numerics;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>
/// Our walking tower, made of parts from three planets: an army gun, a Peripheral's legs, a Fellwright's back for armor, and
/// boots that the Gaar have sewn. She is proud of the boots. Looks to the right.
/// </summary>
internal static class Rarozira
{
    public static readonly Puppet Puppet = new("rarozira",
        [
            new("shadow", 114, 40, pencil => pencil.Shadow(0, 54, 17)), new("thigh", 24, 74, Thigh), new("shin", 18, 68, Shin),
                new("boot", 86, 78, Boot),
            new("pack", 82, 138, Pack), new("hull", 84, 44, Hull), new("scarf", 82, 34, Scarf), new("dome", 74, 102, Dome), new("gun", 108, 46, Gun),
                new("smoke", 56, 74, pencil => pencil.Smoke(-10, 20, 1)), new("dents", 78, 78, Dents)
        ],
        [
            new("Idle", 30, 1 / 15f, t => Pose(t, go: 0)),
            new("Walk", 24, 1 / 24f, t => Pose(t, go: 1)) { Events = new Dictionary<int,
                string> { [0] = "move_0", [6] = "move_1", [12] = "move_0", [18] = "move_2" } },
            new("Hurt", 30, 1 / 15f, t => Pose(t, go: 0, hurt: true))
        ]);

    private static IEnumerable<Placement> Pose(float t, float go, bool hurt = false)
    {
        yield return Cut.Put("shadow", 0, 0);
        var bob = 3 * go * Sin(t * Tau * 2) + (1 - go) * Sin(t * Tau) + (hurt ? 8 : 0);
        foreach (var far in (bool[])[true, false])
        {
            var phase = t * Tau + (far ? PI : 0);
            Vector2 hip = new(far ? 15 : -13, -66 + bob), foot = new((far ? 26 : -26) * (1 - .4f * go) + 18 * go * Cos(phase),
                (far ? -5 : 3) - 15 * go * Max(0, Sin(phase)));
            var ankle = foot + new Vector2(-6, -24);
            var knee = Cut.Elbow(hip, ankle, 26, -1);
            yield return Cut.Bone("thigh", 26, hip, knee);
            yield return Cut.Bone("shin", 26, knee, ankle);
            yield return Cut.Put("boot", foot.X, foot.Y, go * 12 * Max(0, -Sin(phase + .8f)));
        }
        var lean = hurt ? -7 : 2 * go * Sin(t * Tau);
        var body = Cut.At(0, -78 + bob, lean);
        yield return body.On(Cut.Put("pack", -26, -12));
        yield return body.On(Cut.Put("hull", 0, 0));
        yield return body.On(Cut.Put("gun", 12, -38, hurt ? 14 : -5 + 2 * Sin(t * Tau)));
        yield return body.On(Cut.Put("dome", 0, -36));
        yield return body.On(Cut.Put("scarf", 0, -13, 2 * Sin(t * Tau)));
        if (!hurt)
            yield break;
        yield return body.On(Cut.Put("dents", 0, -18));
        yield return body.On(Cut.Put("smoke", -20, -60));
    }

    /// <summary>What her panel shows.</summary>
    internal static void Face(Pencil pencil)
    {
        pencil.Canvas.Scale(.66f);
        pencil.At(-3, 31, 0, () => Hull(pencil));
        pencil.At(6, -2, -5, () => Gun(pencil));
        pencil.At(-3, 0, 0, () => Dome(pencil));
        pencil.At(-3, 21, 0, () => Scarf(pencil));
    }

    private static void Thigh(Pencil pencil)
    {
        pencil.Limb(new SKPoint(0, 0), new SKPoint(0, 26), 15, Shell);
        pencil.Ball(0, 26, 8, 8, Teal);
    }

    private static void Shin(Pencil pencil) => pencil.Limb(new SKPoint(0, 4), new SKPoint(0, 26), 10, Teal);

    internal static void Boot(Pencil pencil)
    {
        pencil.Soft(Leather, -23, -24, 8, -24, 14, -15, 38, -15, 42, 5, -24, 5);
        pencil.Box(9, 4, 62, 6, 2, Wood);
        foreach (var k in (int[])[0, 1, 2])
            pencil.Mark(0xff6a5a, 3.4f, -2 + k * 7, -17 + k * 3, 8 + k * 7, -9 + k * 3);
        for (var k = 0; k < 5; k++)
            pencil.Ball(-22 + k * 9, -27 + k % 2 * 3, 8.5f, 8, Snow);
    }

    /// <summary>Without the boot: a knitted sock, and the toe that has been looking out of it since the first planet.</summary>
    internal static void Sock(Pencil pencil)
    {
        pencil.Ball(30, -2, 8, 6, Steel);
        pencil.Part(Shapes.Soft(-15, -30, 3, -30, 7, -14, 26, -11, 27, 4, -16, 5), Crimson, () =>
        {
            for (var k = 0; k < 5; k++) pencil.Mark(Cloth.Base, 5, -20, -24 + k * 9, 10, -24 + k * 9);
        });
    }

    internal static void Pack(Pencil pencil)
    {
        pencil.Halo(-6, -34, 34, Cyan, .6f);
        Tone crystal = new(0x4fd2f0, 0xdcfcff, 0x2584bc);
        pencil.Gem(-13, -8, 8, 34, crystal, -20);
        pencil.Gem(0, -8, 10, 46, crystal, -5);
        foreach (var k in (int[])[0, 1, 2])
            pencil.Hard(Bone, -14 - k, -6 + k * 13, -34 + k * 3, -12 + k * 14, -15, 5 + k * 12);
        pencil.Soft(Purple, -20, -14, 12, -18, 20, 4, 12, 32, -12, 30, -24, 8);
    }

    internal static void Hull(Pencil pencil)
    {
        pencil.Part(Shapes.Rounded(9, -36, -14, 34, -14, 38, 6, 24, 19, -26, 19, -39, 6), Blue, () => pencil.Mark(Blue.Dark, 3, -40, 5, 40, 5));
        for (var k = 0; k < 3; k++)
            pencil.Ball(-16 + k * 15, 0, 4, 4, pencil.Lit(Cyan));
    }

    internal static void Scarf(Pencil pencil)
    {
        for (var k = 0; k < 6; k++)
            pencil.Hard(k % 2 == 0 ? Crimson : Cloth, -33 + k * 11, 1, -22 + k * 11, 1, -27.5f + k * 11, 14);
        pencil.Limb(new SKPoint(-34, 0), new SKPoint(34, 0), 5, Leather);
    }

    private static void Dome(Pencil pencil)
    {
        pencil.Part(Shapes.Soft(-31, 24, -34, -14, -8, -30, 22, -24, 32, 0, 30, 24), Blue);
        pencil.Box(11, -2, 36, 22, 9, Iron);
        pencil.Box(12, -2, 29, 15, 7, pencil.Lit(Amber));
        pencil.Limb(new SKPoint(-12, -22), new SKPoint(-18, -42), 3, Steel);
        pencil.Ball(-18, -43, 4, 4, pencil.Lit(Lens));
    }

    private static void Gun(Pencil pencil)
    {
        foreach (var side in Cut.Sides)
        {
            pencil.Limb(new SKPoint(10, side * 6 + 8), new SKPoint(46, side * 6 + 8), 9, Steel);
            pencil.Box(46, side * 6 + 8, 9, 12, 2, Iron);
        }
        pencil.Box(18, 8, 18, 24, 4, Gold);
    }

    internal static void Dents(Pencil pencil)
    {
        pencil.Mark(Colour.Ink, 3.4f, -26, 14, -16, 20, -20, 28);
        pencil.Mark(Colour.Ink, 3.4f, 22, -22, 14, -12, 20, -6);
        pencil.Glow(20, 20, 18, 0xff7020, .8f);
    }
}
