using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Where the flying office lands and has its coffee. He stands between two pylons whose lamps show how full he is.</summary>
internal static class ClerkZeroStation
{
    private const int Levels = 5;
    private const float Side = 158, Plug = -78;

    public static IReadOnlyList<Effect> All { get; } =
    [
        Effect.Still("clerk_station_floor", 150, static brush => brush.Solid(static pencil =>
        {
            pencil.Lid(0, 0, 128, Steel);
            pencil.Ring(0, 104, Cyan, 5);
            pencil.Ring(0, 44, Teal.Light, 3);
            foreach (var side in (int[])[-1, 1])
                pencil.Box(side * 63, 0, 34, 13, 4, Iron); // for his feet
        })),
        Effect.Loop("clerk_station_idle", 1, 1, 204, static (brush, _) => Pylons(brush, 0, 0, 0)),
        new("clerk_station_plug", 8, 3, 204, static (brush, time) =>
        {
            var reach = Ease(Part(time, .1f, .75f));
            Pylons(brush, reach, 0, 0);
            foreach (var side in (int[])[-1, 1])
                brush.Flash(side * (Side - 46), Plug, Part(time, .62f, 1), 15, Light.Cyan);
        }),
        .. Enumerable.Range(0, Levels).Select(static level => Effect.Loop($"clerk_station_charge_{level}", 3, 4, 204,
            (brush, time) => Pylons(brush, 1, level + 1, time))),
        new("clerk_station_unplug", 8, 3, 204, static (brush, time) =>
        {
            Pylons(brush, 1 - Ease(Part(time, .3f, .9f)), time < .5f ? Levels : 0, time);
            foreach (var side in (int[])[-1, 1])
                brush.Flash(side * (Side - 46), Plug, Part(time, .25f, .7f), 19, Light.Cyan);
        }) { Events = [new ClipEvent(4, "boss_lift_off")] },
    ];

    /// <param name="reach">How far the plugs have extended toward him.</param>
    /// <param name="level">How many lamps are lit.</param>
    /// <param name="time">The phase of the current that flows to him.</param>
    private static void Pylons(Brush brush, float reach, int level, float time)
    {
        foreach (var side in (int[])[-1, 1])
        {
            brush.Shadow(side * Side + 4, 2, 26);
            var tip = side * (Side - 14 - 32 * reach);
            brush.Solid(pencil =>
            {
                pencil.Cable(new SKPoint(side * (Side + 10), -20), new SKPoint(side * (Side + 34), Plug + 20), new SKPoint(side * (Side + 4), Plug), 7, Night);
                pencil.Limb(new SKPoint(side * Side, Plug), new SKPoint(tip, Plug), 10, Steel);
                pencil.Plate(tip, Plug, 14, 20, 4, Gold);
                pencil.Hard(Teal, side * Side - 19, 6, side * Side + 19, 6, side * Side + 14, -92, side * Side, -104, side * Side - 14, -92);
                pencil.Plate(side * Side, 2, 46, 14, 4, Steel);
                for (var k = 0; k < Levels; k++)
                    pencil.Box(side * Side, -16 - k * 14, 17, 9, 2, k < level ? pencil.Lit(Cyan) : Iron);
                if (level > 0)
                    pencil.Glow(side * Side, -16 - (level - 1) * 14, 24, Cyan, .6f);
            });
            if (level > 0)
                brush.Dot(side * (Side - 12 - 34 * time), Plug, 4.5f, 0xd8ffff);
        }
    }
}
