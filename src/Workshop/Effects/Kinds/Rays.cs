/*
 * Builds rays of one fixed length, and the pictures that belong to their ends, from a few
 * factories that take a name, a width and a light. Laser returns three effects, for the start, the
 * loop and the end, while Flash, Pointer and End return one each. What is drawn along a ray goes
 * through Within, which cuts it to the ray's canvas. The lists Army and Enemies call the
 * factories, and the factories are internal where other classes may need them.
 */
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>
/// Rays begin at the center of their canvas and extend 165 units to the right. The game stretches them to their target, so the
/// marks at their ends are separate pictures, which aren't distorted.
/// </summary>
internal static class Rays
{
    /// <summary>
    /// Serves as the reach of the effects, the cut in Within and the far end of the beams, so these
    /// stay in step.
    /// </summary>
    public const float Length = 165;

    public static IReadOnlyList<Effect> Army { get; } =
    [
        .. Laser("tower_laser_ray", 6, Light.Red),
        new("tower_laser_instakill_charge", 14, 2, 46, static (brush, time) => Charge(brush, time, Light.Red)) { Events = [new(10, "fire")] },
        Flash("tower_laser_instakill_ray", 17, Light.Red),
        .. Laser("energy_ray", 6, Light.Cyan),
        .. Laser("master_ray", 6, Light.Violet),
        Flash("sniper_ray", 6, Light.Cyan),
        Flash("sniper_ray_piercing", 7, Light.Amber),
        Flash("sniper_ray_deadly", 11, Light.Red),
        Pointer("laser_sight_ray", Light.Red),
        End("ray_end_red", Light.Red, 12),
        End("ray_end_cyan", Light.Cyan, 12),
        End("ray_end_green", Light.Green, 10),
    ];

    public static IReadOnlyList<Effect> Enemies { get; } =
    [
        Flash("fellwright_spitterbug_ray", 8, Light.Green),
        End("ray_end_violet", Light.Violet, 12),
        Flash("raad_pilot_ray", 12, Light.Violet),
    ];

    /// <summary>Switching on, burning, switching off.</summary>
    internal static Effect[] Laser(string name, float width, Light light) =>
    [
        new(name + "_start", 4, 2, Length, (brush, time) => Ray(brush, width * Ease(time), light, time)),
        Effect.Loop(name + "_loop", 4, 2, Length, (brush, time) => Ray(brush, width * (1 + .14f * Sin(time * Tau)), light, time)),
        new(name + "_end", 4, 2, Length, (brush, time) => Ray(brush, width * (1 - time) * .8f, light, time))
    ];

    /// <summary>
    /// The width comes from the caller, which makes one drawing serve for switching on, burning and
    /// switching off.
    /// </summary>
    internal static void Ray(Brush brush, float width, Light light, float time) => Within(brush, b =>
    {
        // Runs 20 past both sides of the cut, so that the beam's own ends don't show.
        b.Beam(new SKPoint(-20, 0), new SKPoint(Length + 20, 0), width, light);
        for (var i = 0; i < 3; i++) // brighter knots run along it
        {
            // The knots travel 205 units, from -20 to 185, a third of the way apart. At time 0
            // they are at about -20, 48 and 117.
            var x = Fraction(time + i / 3f) * (Length + 40) - 20;
            b.Streak(new SKPoint(x - 26, 0), new SKPoint(x + 10, 0), width * .9f, Light.White, .7f);
        }
    });
    /// <summary>The thin line of a laser that shows where someone is aiming.</summary>
    internal static Effect Pointer(string name, Light light, float width = 1.4f) => Effect.Loop(name, 4, 2, Length, (brush, time) =>
        Within(brush, b => b.Beam(new SKPoint(-9, 0), new SKPoint(Length + 9, 0), width, light, .75f + .2f * Sin(time * Tau))));

    /// <summary>A single shot: it appears immediately and fades.</summary>
    internal static Effect Flash(string name, float width, Light light) => new(name, 7, 2, Length, (brush, time) =>
        Within(brush, b => b.Beam(new SKPoint(-9, 0), new SKPoint(Length + 9, 0), width * (1 - time * .9f), light, 1 - Part(time, .5f, 1.05f))));

    /// <summary>Gathers light for two thirds of its time, then releases it.</summary>
    private static void Charge(Brush brush, float time, Light light)
    {
        // The gap between .7 and .72 contains the "fire" event, picture 10 of 14, or about .714.
        float gathered = Part(time, 0, .7f), gone = Part(time, .72f, 1);
        // The square makes it swell late: 6 at first, 10.25 when half gathered and 23 when full.
        // Then gone takes it down to 0.
        var size = (6 + 17 * gathered * gathered) * (1 - gone);
        // Once the release begins, gone is above 0 and no more streaks are drawn inward.
        for (var i = 0; i < 9 && gone == 0; i++)
        {
            var near = Fraction(time * 2.6f + i * .37f);
            var angle = i * 2.4f + time;
            var far = 42 * (1 - near);
            brush.Streak(Brush.Polar(0, 0, far + 9, angle), Brush.Polar(0, 0, far, angle), 2.6f * near, light, near);
        }
        brush.Glow(0, 0, size * 2, light, .5f + .5f * gathered - gone * .5f);
        brush.Star(0, 0, size, 8, light, time * 5);
        if (gone > 0)
            brush.Ring(0, 0, 40 * Ease(gone), 5 * (1 - gone), light, flat: 1);
    }

    /// <summary>
    /// The reach is 2.4 times the size, which leaves room around the glow of 1.8 times: 28.8 and
    /// 21.6 for size 12.
    /// </summary>
    private static Effect End(string name, Light light, float size) => Effect.Loop(name, 4, 2, size * 2.4f, (brush, time) =>
    {
        brush.Glow(0, 0, size * 1.8f, light, .8f);
        // A sixth of a turn brings a star with six points back to its first picture, so the loop
        // closes.
        brush.Star(0, 0, size * (.85f + .15f * Sin(time * Tau)), 6, light, time * Tau / 6);
        brush.Sparks(Fraction(time + .3f), 4, (int)(time * 4), size * 1.6f, size, 2.6f, light);
    });

    /// <summary>
    /// Save and Restore keep the cut from reaching later drawings. Nothing left of 0 or right of
    /// Length remains, nor anything more than 40 from the ray's line.
    /// </summary>
    internal static void Within(Brush brush, Action<Brush> draw)
    {
        brush.Canvas.Save();
        brush.Canvas.ClipRect(new SKRect(0, -40, Length, 40));
        draw(brush);
        brush.Canvas.Restore();
    }
}
