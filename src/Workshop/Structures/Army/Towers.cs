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

    /// <summary>A hall with a gate that a soldier can walk through upright: he is 80 high in these units.</summary>
    public static void Barracks(Pencil pencil, Moment moment)
    {
        const float gate = 88, half = 25;
        Foundations.Holder(pencil, Side.Army, moment, false);
        pencil.Part(Shapes.Rounded(6, -50, -5, -50, -100, 50, -100, 50, -5), Steel, () =>
        {
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                pencil.Mark(Steel.Dark, 3, side * 38, -92, side * 38, -10);
        });
        pencil.Part(Shapes.Rounded(9, -60, -92, -44, -128, 44, -128, 60, -92), Blue, () => pencil.Mark(Blue.Dark, 3, -56, -104, 56, -104));
        pencil.Part(Shapes.Rounded(5, -half - 5, -1, -half - 5, -gate - 5, half + 5, -gate - 5, half + 5, -1), Iron);
        pencil.Part(Shapes.Rounded(4, -half, -1, -half, -gate, half, -gate, half, -1), new Tone(0x20283c, 0x20283c, Colour.Ink), () =>
        {
            pencil.Glow(0, -20, 64, Amber, .3f + .7f * moment.Open);
            var low = -8 - (gate - 14) * moment.Open; // the shutter rolls up
            using var shutter = Colour.Fill(Iron.Base);
            pencil.Canvas.DrawRect(-half, low - gate, half * 2, gate, shutter);
            for (var slat = 0; slat < 6; slat++)
                pencil.Mark(slat == 0 ? Iron.Light : Iron.Dark, 3, -half, low - slat * 14, half, low - slat * 14);
        });
        pencil.Mark(pencil.Lit(Amber).Base, 4, -18, -gate - 9, 18, -gate - 9);
        pencil.Hard(Iron, -half, -2, half, -2, half + 8, 13, -half - 8, 13);
        pencil.Lamp(-40, -62, 4.5f, Cyan);
        pencil.Lamp(40, -62, 4.5f, Cyan);
        pencil.Limb(new SKPoint(30, -126), new SKPoint(30, -154), 4, Iron);
        pencil.Part(Shapes.Soft(30, -158, 14, -156 + moment.Sway * 2, -4, -150, 10, -143 - moment.Sway * 2, 30, -141), pencil.Lit(Cyan));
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
