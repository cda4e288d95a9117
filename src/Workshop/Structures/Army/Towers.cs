using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;

namespace Quellmarch.Workshop.Structures.Army;

/// <summary>The bodies of the towers. What turns on them is in <see cref="Guns"/>.</summary>
internal static class Towers
{
    /// <summary>Where a gun sits over the ground point.</summary>
    public const float GunHeight = 78;

    /// <summary>The body of a gun tower: a squat block on the holder's pad.</summary>
    public static void Mount(Pencil pencil, Moment moment)
    {
        Foundations.Holder(pencil, Side.Army, moment, false);
        pencil.Part(Shapes.Rounded(12, -38, -10, -33, -58, 33, -58, 38, -10), Steel, () =>
            pencil.Mark(Steel.Dark, 3, -40, -40, 40, -40));
        for (var i = -1; i < 2; i++)
            pencil.Lamp(i * 20, -25, 4.5f, (int)(moment.Time * 3) == i + 1 ? Colour.White : Cyan);
        pencil.Lid(0, -58, 25, Iron);
    }

    /// <summary>Two launchers stand beside the core; they are pictures of their own, because each recoils alone.</summary>
    public static void RocketMount(Pencil pencil, Moment moment)
    {
        Foundations.Holder(pencil, Side.Army, moment, false);
        pencil.Box(0, -28, 84, 34, 9, Steel);
        pencil.Part(Shapes.Rounded(8, -17, -20, -15, -88, 15, -88, 17, -20), Blue);
        pencil.Box(0, -66, 18, 13, 5, pencil.Lit(Amber));
        pencil.Lamp(0, -94, 5, (int)(moment.Time * 2) == 0 ? 0xff5a3cu : Amber);
        for (var i = -1; i < 2; i++)
            pencil.Lamp(i * 24, -24, 4, Cyan);
    }

    public static void Barracks(Pencil pencil, Moment moment)
    {
        Foundations.Holder(pencil, Side.Army, moment, false);
        pencil.Part(Shapes.Rounded(6, -45, -5, -45, -58, 45, -58, 45, -5), Steel);
        pencil.Part(Shapes.Rounded(8, -55, -51, -41, -84, 41, -84, 55, -51), Blue, () => pencil.Mark(Blue.Dark, 3, -50, -62, 50, -62));
        pencil.Part(Shapes.Rounded(5, -18, -1, -18, -43, 18, -43, 18, -1), new Tone(0x20283c, 0x20283c, Colour.Ink), () =>
        {
            pencil.Glow(0, 0, 40, Amber, .3f + .7f * moment.Open);
            using var door = Colour.Fill(Iron.Base);
            pencil.Canvas.DrawRect(-18, -43 - 36 * moment.Open, 36, 42, door);
            pencil.Mark(Iron.Light, 3, -18, -8 - 36 * moment.Open, 18, -8 - 36 * moment.Open);
        });
        pencil.Mark(pencil.Lit(Amber).Base, 4, -13, -47, 13, -47);
        pencil.Hard(Iron, -18, -2, 18, -2, 26, 13, -26, 13);
        pencil.Lamp(-32, -31, 4.5f, Cyan);
        pencil.Lamp(32, -31, 4.5f, Cyan);
        pencil.Limb(new SKPoint(28, -82), new SKPoint(28, -110), 4, Iron);
        pencil.Part(Shapes.Soft(28, -114, 12, -112 + moment.Sway * 2, -6, -106, 8, -99 - moment.Sway * 2, 28, -97), pencil.Lit(Cyan));
    }

    /// <summary>A look-out on tall legs: it sees far and shoots nothing.</summary>
    public static void Watch(Pencil pencil, Moment moment)
    {
        Foundations.Pad(pencil, 40, 9, Steel);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            pencil.Limb(new SKPoint(side * 24, -16), new SKPoint(side * 12, -88), 7, Iron);
            pencil.Limb(new SKPoint(side * 20, -34), new SKPoint(side * -15, -64), 4, Iron);
        }
        pencil.Limb(new SKPoint(0, -8), new SKPoint(0, -86), 9, Steel);
        pencil.Part(Shapes.Rounded(8, -32, -90, -25, -120, 25, -120, 32, -90), Blue);
        pencil.Part(Shapes.Rounded(4, -25, -98, -21, -111, 21, -111, 25, -98), pencil.Lit(Amber));
        pencil.Hard(Steel, -34, -84, -34, -91, 34, -91, 34, -84);
        pencil.Part(Shapes.Rounded(4, -28, -118, -10, -132, 10, -132, 28, -118), Steel);
        var reach = MathF.Cos(moment.Time * MathF.Tau) * 16;
        pencil.Limb(new SKPoint(0, -132), new SKPoint(0, -142), 4, Iron);
        pencil.Limb(new SKPoint(-reach, -144), new SKPoint(reach, -144), 6, Steel);
    }
}
