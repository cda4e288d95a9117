using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;

namespace Quellmarch.Workshop.Structures.Army;

/// <summary>The bodies of the towers. The turning parts are in <see cref="Guns"/>.</summary>
internal static class Towers
{
    /// <summary>The height of a gun above the ground point.</summary>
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

    /// <summary>Two launchers are next to the core. They are separate pictures, because each recoils alone.</summary>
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

    /// <summary>A lookout on tall legs: it sees far and doesn't shoot.</summary>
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
