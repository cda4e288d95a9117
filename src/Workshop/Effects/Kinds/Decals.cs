using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Effects.Kinds;

/// <summary>Marks that stay on the ground: craters, burnt earth, puddles, cracks.</summary>
internal static class Decals
{
    public static IReadOnlyList<Effect> All { get; } =
    [
        Scorch("decal_scorch_small", 16, 1), Scorch("decal_scorch_medium", 28, 2), Scorch("decal_scorch_big", 48, 3),
        Crater("decal_crater_small", 15, 4), Crater("decal_crater_medium", 26, 5), Crater("decal_crater_big", 44, 6),
        Effect.Still("decal_crack", 44, static brush => Cracks(brush, 36, 7, null)),
        Puddle("decal_blood", 12, 0x6e2a30, 0x3a2226, 8), Puddle("decal_oil", 18, 0x2a2836, 0x2c2a30, 9),
        Puddle("decal_slime", 14, 0x6f8a3a, 0x3a2440, 10), Puddle("decal_slime_big", 28, 0x6f8a3a, 0x3a2440, 11),
        Effect.Still("decal_broken_soil", 80, static brush => Broken(brush, 66, 13)),
        Effect.Still("decal_crack_light", 44, static brush => Cracks(brush, 36, 12, Light.Cyan)),
        Effect.Still("water_light", 62, static brush => Gleams(brush)),
    ];

    /// <summary>Three long waves that catch the same light.</summary>
    private static void Gleams(Brush brush)
    {
        brush.Among(0, 0, 0, 1, .32f, () => brush.Glow(0, 0, 60, Light.Cyan, .35f));
        foreach (var (x, y, wide, width) in (ReadOnlySpan<(float, float, float, float)>)[(-8, -5, 30, 2.4f), (6, 3, 42, 3), (20, 10, 18, 2)])
        {
            using var wave = Shapes.Open(true, x - wide, y + 1.5f, x - wide * .4f, y - 1.5f, x + wide * .3f, y + 1.5f, x + wide, y - 1);
            using var light = Colour.Line(0xd8ffff, width, .8f);
            brush.Canvas.DrawPath(wave, light);
        }
    }

    private static Effect Scorch(string name, float radius, int seed) => Effect.Still(name, radius * 1.4f, brush => Flat(brush, () =>
    {
        var rough = new Rough(seed);
        using (SKPath wide = rough.Blob(0, 0, radius, radius, 11, .24f), near = rough.Blob(0, 0, radius * .68f, radius * .68f, 9, .2f))
        using (SKPaint soot = Colour.Fill(0x1d1a20, .24f), burnt = Colour.Fill(0x141218, .27f))
        {
            brush.Canvas.DrawPath(wide, soot);
            brush.Canvas.DrawPath(near, burnt);
        }
        for (var i = 0; i < 10; i++)
        {
            var place = Brush.Polar(0, 0, radius * rough.Between(.7f, 1.15f), i * .63f + rough.Next() * .4f);
            brush.Dot(place.X, place.Y, radius * rough.Between(.03f, .09f), 0x141218, .34f);
        }
    }));

    /// <summary>The far wall is in shadow; the rim that faces the light is pale.</summary>
    private static Effect Crater(string name, float radius, int seed) => Effect.Still(name, radius * 1.5f, brush => Flat(brush, () =>
    {
        var rough = new Rough(seed);
        using SKPath edge = rough.Blob(0, 0, radius, radius, 12, .1f), wide = rough.Blob(0, 0, radius * 1.22f, radius * 1.22f, 11, .2f);
        using SKPaint soot = Colour.Fill(0x1d1a20, .28f), hole = Colour.Fill(0x241f22, .62f),
            floor = Colour.Fill(0x4a3c34, .55f), rim = Colour.Line(0xffffff, 1.8f, .26f), ink = Colour.Line(Colour.Ink, 2, .6f);
        brush.Canvas.DrawPath(wide, soot);
        brush.Canvas.DrawPath(edge, hole);
        brush.Canvas.Save();
        brush.Canvas.ClipPath(edge, antialias: true);
        brush.Canvas.DrawOval(radius * .05f, radius * .42f, radius * .86f, radius * .74f, floor);
        brush.Canvas.Restore();
        brush.Canvas.DrawPath(edge, ink);
        brush.Canvas.DrawArc(new SKRect(-radius * 1.04f, -radius * 1.04f, radius * 1.04f, radius * 1.04f), 20, 140, false, rim);
    }));

    /// <summary>Soaked into the ground: dull, without an outline, and torn into drops. A shiny puddle would look like a leaf on a pond.</summary>
    private static Effect Puddle(string name, float radius, uint colour, uint soil, int seed) => Effect.Still(name, radius * 1.7f, brush => Flat(brush, () =>
    {
        foreach (var (wider, paint) in (ReadOnlySpan<(float, SKColor)>)[(1.4f, Colour.Of(soil, .3f)), (1, Colour.Of(colour, .46f))])
            Blots(wider, paint);
        var rough = new Rough(seed);
        for (var i = 0; i < 9; i++)
        {
            var place = Brush.Polar(0, 0, radius * rough.Between(.95f, 1.5f), i * .7f + rough.Next());
            brush.Dot(place.X, place.Y, radius * rough.Between(.05f, .12f), colour, .5f);
        }

        // One outline around all blots, so that none shows through another.
        void Blots(float wider, SKColor paint)
        {
            var chance = new Rough(seed);
            var all = new SKPath();
            for (var i = 0; i < 6; i++)
            {
                var place = Brush.Polar(0, 0, i == 0 ? 0 : radius * chance.Between(.5f, .85f), i * 1.3f + chance.Next());
                var size = radius * wider * (i == 0 ? .5f : chance.Between(.14f, .36f));
                using var blot = chance.Blob(place.X, place.Y, size, size * .92f, 10, .32f);
                all = all.Op(blot, SKPathOp.Union) ?? all;
            }
            using (all)
            using (var fill = new SKPaint { IsAntialias = true, Color = paint })
                brush.Canvas.DrawPath(all, fill);
        }
    }));

    private static void Cracks(Brush brush, float radius, int seed, Light? light) => Flat(brush, () =>
    {
        var rough = new Rough(seed);
        for (var i = 0; i < 7; i++)
        {
            float angle = i * .9f + rough.Next() * .4f, length = radius * rough.Between(.65f, 1);
            SKPoint middle = Brush.Polar(0, 0, length * .5f, angle + rough.Between(-.3f, .3f)), end = Brush.Polar(0, 0, length, angle);
            using var crack = Shapes.Open(false, 0, 0, middle.X, middle.Y, end.X, end.Y);
            using var dark = Colour.Line(0x241f22, 3.6f, .75f);
            brush.Canvas.DrawPath(crack, dark);
            if (light is { } glow)
                brush.Glint(Shapes.Open(false, 0, 0, middle.X, middle.Y, end.X, end.Y), 1.3f, glow);
        }
    });

    /// <summary>Something heavy has pressed into the ground: sunken in the middle, with clods and cracks around it.</summary>
    private static void Broken(Brush brush, float radius, int seed) => Flat(brush, () =>
    {
        var rough = new Rough(seed);
        using (SKPath wide = rough.Blob(0, 0, radius * .74f, radius * .74f, 13, .16f), near = rough.Blob(0, 0, radius * .56f, radius * .56f, 11, .14f))
        using (SKPaint soil = Colour.Fill(0x241f22, .3f), sunk = Colour.Fill(0x1d1a20, .36f))
        {
            brush.Canvas.DrawPath(wide, soil);
            brush.Canvas.DrawPath(near, sunk);
        }
        using SKPaint earth = Colour.Fill(0x5a4a48, .9f), ink = Colour.Line(Colour.Ink, 1.4f, .5f), dark = Colour.Line(0x241f22, 2, .6f);
        for (var i = 0; i < 13; i++)
        {
            float angle = i * .49f + rough.Next() * .2f, bend = angle + rough.Between(-.12f, .12f);
            SKPoint start = Brush.Polar(0, 0, radius * .5f, angle), middle = Brush.Polar(0, 0, radius * .72f, bend),
                end = Brush.Polar(0, 0, radius * rough.Between(.8f, 1), angle);
            using var crack = Shapes.Open(false, start.X, start.Y, middle.X, middle.Y, end.X, end.Y);
            brush.Canvas.DrawPath(crack, dark);

            var place = Brush.Polar(0, 0, radius * rough.Between(.66f, .88f), angle + .24f);
            using var clod = rough.Blob(place.X, place.Y, radius * rough.Between(.04f, .09f), radius * rough.Between(.04f, .08f), 6, .2f);
            brush.Canvas.DrawPath(clod, earth);
            brush.Canvas.DrawPath(clod, ink);
        }
    });

    private static void Flat(Brush brush, Action draw) => brush.Among(0, 0, 0, 1, Brush.Slant + .06f, draw);
}
