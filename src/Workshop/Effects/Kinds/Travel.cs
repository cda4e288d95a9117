/*
 * Draws the light around figures that teleport, spawn, swap or change armor. Related clips share a
 * painter: Cone and Disc get a size that All lets grow, hold or shrink, and Rings plays backwards
 * for the arrival of a mecha because it gets 1 - time. The numbers in Events are written by hand
 * in All and not derived from the painters, so a change of timing in one calls for a look at the
 * other.
 */
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>How troops and towers appear, change and disappear. The game draws the figure; this is the light around it.</summary>
internal static class Travel
{
    public static IReadOnlyList<Effect> All { get; } =
    [
        // The figure appears after a third of the clip, behind the brightest light.
        new("army_teleport_rays_in", 14, 2, 76, static (brush, time) => Teleport(brush, time, Light.Cyan)),
        new("spawn_flash", 9, 2, 56, static (brush, time) => Spawn(brush, time, Light.Cyan)),

        new("army_tower_swap", 20, 2, 100, static (brush, time) => Tower(brush, time)) { Events = [new ClipEvent(7, "start"), new ClipEvent(11, "end")] },
        new("army_tower_swap_effect", 8, 2, 76, static (brush, time) => brush.Column(0, 9 * Swell(time), 70, Light.Cyan)),

        new("army_unit_swap_cone_start", 10, 2, 62, static (brush, time) => Cone(brush, Ease(time * 1.2f), time)) { Events = [new ClipEvent(6, "", 1)] },
        Effect.Loop("army_unit_swap_cone_loop", 8, 2, 62, static (brush, time) => Cone(brush, 1, time)),
        new("army_unit_swap_cone_end", 10, 2, 62,
            static (brush, time) => Cone(brush, 1 - Ease(Part(time, .3f, 1)), time)) { Events = [new ClipEvent(4, "", 1)] },
        Effect.Loop("army_unit_swap_decal_idle", 8, 3, 44, static (brush, time) => Disc(brush, 1, time)),
        new("army_unit_swap_decal_out", 8, 2, 44, static (brush, time) => Disc(brush, 1 - time, time)),

        new("mecha_swap_animation_out", 12, 2, 86, static (brush, time) => Rings(brush, time)),
        new("mecha_swap_animation_in", 12, 2, 86, static (brush, time) => Rings(brush, 1 - time)) { Events = [new ClipEvent(6, "", 1)] },
        new("mecha_shadow_swap_out", 8, 2, 40, static (brush, time) => brush.Shadow(0, 0, 28 * (1 - time))),
        new("mecha_shadow_swap_in", 8, 2, 40, static (brush, time) => brush.Shadow(0, 0, 28 * Ease(time))),
    ];

    private static void Teleport(Brush brush, float time, Light light)
    {
        // Widens the column and the streaks together and is done by .8 of the clip. The column
        // adds .4 to it for its strength, so it reaches full strength once beam is .6.
        var beam = Swell(Part(time, 0, .8f));
        brush.Ring(0, 0, 20 * Ease(time * 2.5f), 3.2f * (1 - Part(time, .55f, 1)), light);
        brush.Column(0, 30 * beam, 66, light, Min(1, .4f + beam));
        for (var i = 0; i < 5; i++)
        {
            // The streaks make 1.3 climbs per clip. They need not end where they began, because
            // this clip is not a loop.
            var risen = Fraction(time * 1.3f + i * .4f);
            brush.Streak(new SKPoint((i - 2) * 9, -risen * 46), new SKPoint((i - 2) * 9, -risen * 46 - 11), 3 * beam, light);
        }
    }

    private static void Spawn(Brush brush, float time, Light light)
    {
        // The ring's growth gets a time that passes 1 at about .71, while its line thins until the
        // very end.
        brush.Ring(0, 0, 30 * Ease(time * 1.4f), 4 * (1 - time), light);
        brush.Glow(0, -14, 34, light, 1 - time * 1.3f);
        brush.Sparks(time, 9, 3, 34, 26, 4, light);
    }

    private static void Tower(Brush brush, float time)
    {
        var swell = Swell(time);
        brush.Glow(0, 0, 60, Light.Cyan, swell * .6f);
        // Part gets the time that is left, so the ring thins over the last three tenths of the
        // clip.
        brush.Ring(0, 0, 42 * Ease(time * 3), 4 * Part(1 - time, 0, .3f), Light.Cyan);
        brush.Column(0, 78 * Swell(Part(time, .08f, .92f)), 88, Light.Cyan, .9f * swell);
        for (var i = 0; i < 3; i++)
        {
            // Three rings, a third of the way apart, climb twice per clip. Each narrows from 40 to
            // 32 and thins to nothing at the top, where it jumps back down.
            var risen = Fraction(time * 2 + i / 3f);
            brush.Ring(0, -risen * 70, 40 - risen * 8, 3 * swell * (1 - risen), Light.White);
        }
    }

    /// <summary>A cone of light that hides a soldier while he changes his armor.</summary>
    private static void Cone(Brush brush, float size, float time)
    {
        if (size < .05f)
            return;
        // Everything grows with size from the foot at 0, 0: at 1 the cone is 20 to each side
        // below, 12 above and 52 high.
        float bottom = 20 * size, top = 12 * size, height = 52 * size;
        // A layer's size changes only the width, so the layers widen the cone at its sides while
        // their tops stay level.
        foreach (var layer in Light.Cyan.Layers)
        {
            // The light is strongest at the foot and almost gone at the top, so the cone has no
            // hard upper edge. Clamp keeps the foot's colour below y = 4, where the lowest points
            // of the shape can lie.
            using var shader = SKShader.CreateLinearGradient(new SKPoint(0, 4), new SKPoint(0, -height),
                [Colour.Of(layer.Colour, layer.Alpha * .85f), Colour.Of(layer.Colour, layer.Alpha * .5f), Colour.Of(layer.Colour, .05f)],
                    [0, .6f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Shader = shader };
            // The two points below y = 0 round the foot towards the viewer, as if it stood on a
            // circle on the ground.
            using var shape = Shapes.Hard(-bottom * layer.Size, 0, -bottom * layer.Size * .6f,
                bottom * .3f * layer.Size, bottom * layer.Size * .6f, bottom * .3f * layer.Size,
                bottom * layer.Size, 0, top * layer.Size, -height, -top * layer.Size, -height);
            brush.Canvas.DrawPath(shape, paint);
        }
        for (var i = 0; i < 3; i++)
        {
            var risen = Fraction(time + i / 3f);
            // The radius follows the slope of the cone and stays 3 outside it: halfway up at full
            // size it is 16 + 3 = 19.
            brush.Ring(0, -risen * height, bottom + (top - bottom) * risen + 3, 2.6f * size * (1 - risen * .6f), Light.Cyan);
        }
    }

    private static void Disc(Brush brush, float size, float time)
    {
        // Radius and strength both follow size, so a shrinking disc also dims: at .5 the glow is
        // 17 wide with strength .3.
        brush.Glow(0, 0, 34 * size, Light.Cyan, .6f * size);
        brush.Ring(0, 0, 24 * size, 2.6f * size, Light.Cyan);
        brush.Ring(0, 0, 15 * size + 2 * Sin(time * Tau), 1.4f * size, Light.Cyan, .8f);
    }

    /// <summary>Rings that close around a mecha and take it apart.</summary>
    private static void Rings(Brush brush, float time)
    {
        var power = Ease(time * 2);
        brush.Glow(0, -26, 60, Light.Amber, power * .8f * Swell(.15f + time * .85f));
        for (var i = 0; i < 4; i++)
        {
            // Each ring takes half the clip and starts .1 after the one below it, the lowest from
            // 0 to .5 and the highest from .3 to .8. Played backwards, the highest moves first.
            var own = Part(time, i * .1f, .5f + i * .1f);
            // The rings stand 20 apart and get 2 narrower with each step up. Swell gets .04 to .96
            // instead of 0 to 1, which keeps the line's width off both ends of the curve.
            brush.Ring(0, -i * 20, 44 - 14 * Ease(own) - i * 2, 4.5f * Swell(own * .92f + .04f), Light.Amber);
        }
        // The span ends at 1.1, after the clip, so the column is not finished at time 1. The
        // arrival, which plays backwards, therefore opens with the column still in place.
        brush.Column(0, 46 * Swell(Part(time, .45f, 1.1f)), 82, Light.Amber, .8f);
    }
}
