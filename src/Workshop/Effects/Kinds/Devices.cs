using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Small machines that powers leave on the field: bombs, mines, bollards, drones.</summary>
internal static class Devices
{
    public static IReadOnlyList<Effect> All { get; } =
    [
        .. Enumerable.Range(1, 3).SelectMany(Bomb),

        Effect.Loop("power_proximity_bollard_idle_off", 4, 8, 44, static (brush, time) => Bollard(brush, 0, time)),
        Effect.Loop("power_proximity_bollard_idle_on", 6, 3, 56, static (brush, time) => Bollard(brush, 1, time)),
        new("power_proximity_bollard_on", 7, 2, 56, static (brush, time) => Bollard(brush, Ease(time), time)),
        new("power_proximity_bollard_off", 7, 2, 56, static (brush, time) => Bollard(brush, 1 - Ease(time), time)),
        new("power_proximity_bollard_attack", 8, 2, 64, static (brush, time) =>
        {
            Bollard(brush, 1, time);
            brush.At(0, -27, () => Elements.Shock(brush, time, Light.Cyan));
            brush.Ring(0, 0, 60 * Ease(time), 6 * (1 - time), Light.Cyan);
        }) { Events = [new(2, "discharge")] },
        new("power_proximity_bollard_spawn", 9, 2, 56, static (brush, time) =>
        {
            brush.Among(0, 0, 0, 1 + .4f * (1 - Ease(time * 1.6f)), 1, () => Bollard(brush, Swell(Part(time, .1f, 1)), time));
            brush.Ring(0, 0, 52 * Ease(time), 4 * (1 - time), Light.Cyan);
        }),

        Effect.Loop("army_tower_minigun_drone_idle", 6, 3, 34, static (brush, time) => RepairDrone(brush, time, 0)),
        new("army_tower_minigun_drone_repair1", 12, 2, 34, static (brush, time) => RepairDrone(brush, time, 1)),
        new("army_tower_minigun_drone_repair2", 12, 3, 34, static (brush, time) => RepairDrone(brush, time, 2)),

        Effect.Loop("replicant_mine", 6, 4, 24, static (brush, time) => Mine(brush, 1, time < .5f)),
    ];

    /// <summary>Each kind of bomb is larger than the previous one and has one more lamp.</summary>
    private static IEnumerable<Effect> Bomb(int kind)
    {
        var name = $"hero_mercenary_bomb_{kind}_";
        yield return new Effect(name + "arming", 8, 2, 44, (brush, time) => Draw(brush, Ease(time + .1f), lit: 0));
        yield return new Effect(name + "ready", 7, 2, 44, (brush, time) => Draw(brush, 1, (int)(time * (kind + 1))));
        yield return Effect.Loop(name + "ready_armed", 6, 3, 44, (brush, time) => Draw(brush, 1, time < .5f ? kind : 0));

        void Draw(Brush brush, float grown, int lit)
        {
            var size = (.8f + .2f * kind) * grown;
            brush.Shadow(0, 0, 15 * size);
            if (lit == kind)
                brush.Glow(0, -9 * size, 24 * size, Light.Red, .6f);
            brush.At(0, 0, () => brush.Solid(pencil =>
            {
                for (var leg = -1; leg < 2; leg += 2)
                    pencil.Limb(new SKPoint(leg * 7, -5), new SKPoint(leg * 13, 0), 3.4f, Tones.Iron);
                pencil.Drum(0, -1, 10, 10, Tones.Steel);
                pencil.Ball(0, -13, 6.5f, 5, Tones.Crimson);
                for (var lamp = 0; lamp < kind; lamp++)
                    pencil.Ball((lamp - (kind - 1) / 2f) * 5.4f, -5, 1.9f, 1.9f, lamp < lit ? pencil.Lit(Tones.Lens) : Tones.Iron);
            }), scale: size);
        }
    }

    /// <summary>It sinks into its socket when nobody is near.</summary>
    private static void Bollard(Brush brush, float risen, float time)
    {
        var height = 3 + 20 * risen;
        brush.Shadow(0, 0, 17);
        if (risen > .5f)
            brush.Glow(0, -height - 4, 18 + 3 * Sin(time * Tau), Light.Cyan, .7f * risen);
        brush.Solid(pencil =>
        {
            pencil.Lid(0, 0, 15, Tones.Iron);
            pencil.Drum(0, -1, 8, height, Tones.Steel);
            if (risen > .3f)
                pencil.Box(0, -height * .5f, 15, 2.6f, 1, pencil.Lit(Tones.Cyan));
            pencil.Ball(0, -height - 4, 5.4f, 5, risen > .5f ? pencil.Lit(Tones.Cyan) : Tones.Iron);
        });
    }

    /// <summary>It hovers, so its shadow is separate. It has an arm on its right, which welds with this many sparks.</summary>
    private static void RepairDrone(Brush brush, float time, int sparks)
    {
        var floats = Sin(time * Tau) * 1.5f;
        brush.Glow(0, floats, 12, Light.Cyan, .4f);
        brush.At(0, floats, () => brush.Solid(pencil =>
        {
            pencil.Limb(new SKPoint(4, 3), new SKPoint(14, 7), 2, Tones.Iron);
            pencil.Ball(0, -7, 11, 2, Tones.Steel);
            pencil.Ball(0, 0, 8, 6.5f, Tones.Blue);
            pencil.Box(3, -.5f, 7, 4, 2, pencil.Lit(Light.Cyan.Colour));
        }));
        for (var i = 0; i < sparks; i++)
        {
            var flash = (time * (5 + i * 2)) % 1;
            brush.Glow(15, 8 + floats, 7 * (1 - flash), Light.Amber, .9f);
            brush.Dot(15 + 9 * flash * Cos(i * 2.3f + time * 40), 8 + floats + 7 * flash, 1.3f, Colour.White);
        }
    }

    private static void Mine(Brush brush, float size, bool lit)
    {
        brush.Shadow(0, 0, 11 * size);
        if (lit)
            brush.Glow(0, -7 * size, 13 * size, Light.Red, .7f);
        brush.At(0, 0, () => brush.Solid(pencil =>
        {
            for (var spike = -1; spike < 2; spike++)
                pencil.Limb(new SKPoint(spike * 5, -4), new SKPoint(spike * 10, -9 + Abs(spike) * 3), 2.4f, Tones.Steel);
            pencil.Part(Shapes.Soft(-11, 1, -10, -8, 0, -10, 10, -8, 11, 1, 6, 4, -6, 4), Tones.Iron);
            pencil.Ball(0, -7, 3, 2.6f, lit ? pencil.Lit(Tones.Lens) : Tones.Crimson);
        }), scale: size);
    }
}
