using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Menus;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>
/// Life on the map of the machines' planet: drudges who carry crates in a circle, the lid of the great eye, and our ship, which
/// someone else has landed.
/// </summary>
internal static class TesseraLife
{
    private const string Sheet = TesseraPictures.Sheet; // together with everything else on the map
    private const float Second = 20;
    private const int Steps = 4; // drawings of a walking drudge

    private const int Drudges = 6;
    private const float RingWide = 92, RingHigh = 40, Arms = -31; // the ring where they carry crates

    private const float Impact = .22f; // half a second after the ship appears
    private const int LandingFrames = 68;

    public static readonly Puppet Ring = new("crate_ring",
        [
            .. Enumerable.Range(0, Steps).Select(static step => new PuppetPart($"walk_{step}", 110, 110, pencil => Drudge(pencil, "walk", step * 2))),
            new("stand", 110, 110, static pencil => Drudge(pencil, "idle", 0)), new("crate", 50, 50, Crate)
        ],
        [
            new("Carry", 40, 1 / Second, static t => Round(t, 0)) { Loops = true },
            new("Drop", 64, 1 / Second, static t => Round(0, t))
        ]) { Sheet = Sheet };

    /// <summary>In front of the eye, which is a picture of the map. When open, it is invisible.</summary>
    public static readonly Puppet Lid = new("great_lid",
        [new("lid", 120, 90, LidOfEye)],
        [
            new("Stare", 20, 1 / Second, static _ => Shut(0)) { Loops = true },
            new("Blink", 26, 1 / Second, static t => Shut(Cut.Keys(t, (0, 0), (.16f, 1), (.26f, 1), (.42f, 0), (.56f, 0), (.7f, 1), (1, 0))))
        ]) { Sheet = Sheet };

    public static readonly Puppet Ship = new("hard_landing",
        [
            new("ship", 260, 200, static pencil => Show(pencil, static canvas => Cast.Structure(canvas, "army_dropship", new() { Act = 1 }, 0, 20, .8f))),
            new("wreck", 260, 200, static pencil => Show(pencil, static canvas => Cast.Structure(canvas, "army_dropship", new(), 0, 20, .8f))),
            new("dust", 60, 60, static pencil => Cloud(pencil, 0xb4bccc)), new("smoke", 60, 60, static pencil => Cloud(pencil, 0x30384c)),
            new("spark", 30, 30, static pencil => pencil.Glow(0, 0, 12, 0xffb050, .95f))
        ],
        [
            new("Land", LandingFrames, 1 / 30f, Landing),
            new("Smoulder", 60, 1 / Second, static t => Landed(t, 1)) { Loops = true }
        ]) { Sheet = Sheet };

    /// <param name="walk">From one position in the ring to the next, which looks the same.</param>
    /// <param name="drop">One of them drops his crate. All wait until he has picked it up.</param>
    private static IEnumerable<Placement> Round(float walk, float drop)
    {
        var places = Enumerable.Range(0, Drudges).Select(i => (Angle: (i + walk) * Tau / Drudges + .5f, IsClumsy: i == 1));
        foreach (var (angle, isClumsy) in places.OrderBy(static one => Sin(one.Angle)))
        {
            float x = Cos(angle) * RingWide, y = Sin(angle) * RingHigh, side = Sin(angle) > 0 ? -1 : 1;
            var isIdle = drop is > 0 and < 1;
            var step = (int)(walk * 2 * Steps) % Steps;
            var (fall, stoop) = isClumsy ? (Fallen(drop), Cut.Keys(drop, (0, 0), (.5f, 0), (.62f, 1), (.72f, 1), (.86f, 0))) : (0, 0);
            yield return Cut.Put(isIdle ? "stand" : $"walk_{step}", x, y, stoop * side * 14, side);
            yield return Cut.Put("crate", x + side * (13 + 12 * fall), y + Arms * (1 - fall) - 4 * fall, 24 * fall * side);
        }
    }

    /// <summary>1 is on the floor. It bounces once.</summary>
    private static float Fallen(float t) => Cut.Keys(t, (0, 0), (.08f, 0), (.2f, 1), (.26f, .8f), (.32f, 1), (.7f, 1), (.88f, 0), (1, 0));

    private static IEnumerable<Placement> Shut(float lid)
    {
        if (lid > .02f) yield return Cut.Put("lid", 0, -79, -9, high: lid);
    }

    private static IEnumerable<Placement> Landing(float t)
    {
        if (t >= Impact) return Landed((t - Impact) / (1 - Impact), (t - Impact) / (1 - Impact));
        var way = t / Impact;
        return Falling(way);

        static IEnumerable<Placement> Falling(float way)
        {
            for (var i = 4; i > 0; i--)
            {
                var behind = Max(0, way - i * .09f);
                yield return Cut.Put("smoke", -520 * (1 - behind), -440 * (1 - behind) - 40, size: 1.5f - i * .2f, alpha: .7f - i * .12f);
            }
            yield return Cut.Put("ship", -520 * (1 - way), -440 * (1 - way), 24);
        }
    }

    /// <param name="smoke">How far the smoke has risen.</param>
    /// <param name="rest">0 when it hits the ground, 1 when it has come to rest.</param>
    private static IEnumerable<Placement> Landed(float smoke, float rest)
    {
        var hop = Cut.Keys(rest, (0, 0), (.14f, 34), (.3f, 0), (.38f, 9), (.48f, 0), (1, 0));
        var turn = Cut.Keys(rest, (0, 24), (.16f, -12), (.32f, 13), (.5f, 7), (1, 8));
        yield return Cut.Put("wreck", -34 * (1 - Cut.Phase(rest, 0, .5f)), -hop, turn);
        if (rest < 1)
            for (var i = 0; i < 10; i++)
            {
                var (far, side) = (Cut.Phase(rest, 0, .8f) * (60 + i * 37 % 50), i % 2 == 0 ? -1 : 1);
                yield return Cut.Put("dust", side * (30 + far), 6 + i * 5 % 14 - far * .3f, size: .7f + 1.5f * rest, alpha: Max(0, 1 - rest * 1.4f));
            }
        for (var i = 0; i < 4; i++)
        {
            var up = (smoke + i / 4f) % 1;
            yield return Cut.Put("smoke", -52 + 7 * Sin(up * 6 + i) + 22 * up, -58 - 96 * up, size: .5f + 1.1f * up, alpha: Sin(up * PI) * .75f * Min(1, rest * 3));
        }
        if (smoke % .5f < .06f) yield return Cut.Put("spark", -46, -44, size: .8f + smoke);
    }

    private static void Drudge(Pencil pencil, string motion, int drawing) =>
        Show(pencil, canvas => Cast.Figure(canvas, "peripherals_slavebot", motion, drawing, 0, 0, .95f));

    /// <summary>For pictures that already have their own ink.</summary>
    private static void Show(Pencil pencil, Action<SKCanvas> draw)
    {
        if (!pencil.Inking) draw(pencil.Canvas);
    }

    private static void Crate(Pencil pencil)
    {
        pencil.Box(0, 0, 24, 20, 2, Wood);
        pencil.Mark(Wood.Dark, 2.2f, -10, -4, 10, -4, 10, -4, 10, 4, -10, 4, 10, 4);
    }

    /// <summary>Drawn below its upper edge, so that it can be pulled down.</summary>
    private static void LidOfEye(Pencil pencil) =>
        pencil.Part(Shapes.Soft(-41, 12, -22, 2, 0, -2, 22, 2, 41, 12, 39, 24, 24, 40, 0, 47, -24, 40, -39, 24), Steel, () =>
        {
            for (var i = -2; i < 3; i++) pencil.Mark(Steel.Dark, 1.6f, i * 12, 2 + i * i, i * 11, 42 - i * i * 3);
        });

    private static void Cloud(Pencil pencil, uint colour)
    {
        if (pencil.Inking) return;
        using var cloud = Colour.Fill(colour, .6f);
        pencil.Canvas.DrawCircle(0, 2, 14, cloud);
        pencil.Canvas.DrawCircle(10, -5, 10, cloud);
        pencil.Canvas.DrawCircle(-9, -6, 9, cloud);
    }
}
