using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;
using static Quellmarch.Workshop.Effects.Course;

namespace Quellmarch.Workshop.Effects;

/// <summary>Everything that shines. Soft light is added to the ground; crisp light is a shape drawn from its rim to its core.</summary>
public sealed partial class Brush
{
    public void Glow(float x, float y, float radius, Light light, float power = 1)
    {
        if (radius < 1 || power <= .03f)
            return;
        var heart = Colour.Mix(light.Rim, light.Colour, Min(1, power)); // fading light cools down
        using var shader = SKShader.CreateRadialGradient(new SKPoint(x, y), radius,
            [Colour.Of(heart, power), Colour.Of(heart, power * .55f), Colour.Of(light.Rim, power * .28f), Colour.Of(light.Rim, 0)],
            [0, .2f, .5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Blender = Additive.Blender, Shader = shader };
        Canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>A drop of light that flies in the direction of its head.</summary>
    public void Streak(SKPoint tail, SKPoint head, float width, Light light, float power = 1)
    {
        var way = head - tail;
        var length = way.Length;
        if (length < .5f || width < .3f)
            return;
        SKPoint side = new(-way.Y / length * width / 2, way.X / length * width / 2);
        var belly = Min(.35f, width / length);
        foreach (var layer in light.Layers)
        {
            var thin = layer.Size;
            SKPoint middle = new(head.X - way.X * belly, head.Y - way.Y * belly);
            SKPoint end = new(tail.X + way.X * (1 - thin) * .6f, tail.Y + way.Y * (1 - thin) * .6f);
            using var shape = Shapes.Hard(end.X, end.Y, middle.X + side.X * thin, middle.Y + side.Y * thin, head.X, head.Y,
                middle.X - side.X * thin, middle.Y - side.Y * thin);
            Fill(shape, layer.Colour, layer.Alpha * power);
        }
    }

    /// <summary>A line of light along any path: beams, rings, bolts. The brush takes over the path, so don't use it afterward.</summary>
    public void Glint(SKPath path, float width, Light light, float power = 1)
    {
        using var owned = path;
        if (width < .3f || power <= .03f)
            return;
        var step = width > 10 ? .16f : .5f; // on wide lines, the steps would be visible
        for (var shine = 3.6f; shine > 1.2f; shine -= step)
        {
            using var soft = Colour.Line(light.Rim, width * shine, .22f * step * power);
            soft.Blender = Additive.Blender;
            Canvas.DrawPath(path, soft);
        }
        foreach (var layer in light.Layers)
        {
            using var line = Colour.Line(layer.Colour, width * layer.Size, layer.Alpha * power);
            Canvas.DrawPath(path, line);
        }
    }

    public void Beam(SKPoint from, SKPoint to, float width, Light light, float power = 1) =>
        Glint(Shapes.Open(false, from.X, from.Y, to.X, to.Y), width, light, power);

    /// <summary>A ring, flat on the ground unless told otherwise.</summary>
    public void Ring(float x, float y, float radius, float width, Light light, float power = 1, float flat = Slant)
    {
        if (radius > .5f)
            Glint(Shapes.Oval(x, y, radius, radius * flat), width, light, power);
    }

    public void Bolt(SKPoint from, SKPoint to, float width, float swing, int seed, Light light, float power = 1)
    {
        const int joints = 8;
        var way = to - from;
        Span<float> points = stackalloc float[joints * 2 + 2];
        for (var i = 0; i <= joints; i++)
        {
            float part = i / (float)joints, aside = i is 0 or joints ? 0 : (Chance(i, seed) - .5f) * swing * 2 / way.Length;
            points[i * 2] = from.X + way.X * part - way.Y * aside;
            points[i * 2 + 1] = from.Y + way.Y * part + way.X * aside;
        }
        Glint(Shapes.Open(false, points), width, light, power);
    }

    /// <summary>A star with uneven rays: the first moment of hits and shots.</summary>
    public void Star(float x, float y, float radius, int rays, Light light, float turn = 0, float inner = .45f)
    {
        if (radius < .6f)
            return;
        Span<float> corners = stackalloc float[rays * 4];
        foreach (var layer in light.Layers)
        {
            for (var i = 0; i < rays * 2; i++)
            {
                var corner = Polar(x, y, radius * layer.Size * (i % 2 == 0 ? .8f + .4f * Chance(i, rays) : inner), turn + i * PI / rays);
                (corners[i * 2], corners[i * 2 + 1]) = (corner.X, corner.Y);
            }
            using var shape = Shapes.Hard(corners);
            Fill(shape, layer.Colour, layer.Alpha);
        }
    }

    /// <summary>A burst that shrinks while <paramref name="time"/> goes from 0 to 1. Before and after that, it is invisible.</summary>
    public void Flash(float x, float y, float time, float radius, Light light)
    {
        if (time is <= 0 or >= 1)
            return;
        Glow(x, y, radius * 1.8f, light, 1 - time);
        Star(x, y, radius * (1 - time * .7f), 6, light, time * 2, .35f);
    }

    /// <summary>An upward tongue of fire, with its base at x, y.</summary>
    public void Flame(float x, float y, float width, float height, float lean, Light light, float power = 1)
    {
        if (width < 1 || height < 1)
            return;
        foreach (var layer in light.Layers)
        {
            float half = width * layer.Size / 2, top = height * layer.Size;
            using var path = new SKPathBuilder();
            path.MoveTo(x + lean * layer.Size, y - top);
            path.CubicTo(x + half * .3f, y - top * .6f, x + half * 1.3f, y - top * .4f, x + half, y - half * .5f);
            path.CubicTo(x + half * .8f, y + half * .35f, x - half * .8f, y + half * .35f, x - half, y - half * .5f);
            path.CubicTo(x - half * 1.2f, y - top * .45f, x - half * .1f, y - top * .55f, x + lean * layer.Size, y - top);
            using var shape = path.Detach();
            Fill(shape, layer.Colour, layer.Alpha * power);
        }
    }

    /// <summary>A column of light that gets thinner toward the top.</summary>
    public void Column(float x, float width, float height, Light light, float power = 1)
    {
        if (width < 1 || power <= .03f)
            return;
        Glow(x, -height * .3f, Max(width, height) * .62f, light, power * .55f);
        foreach (var layer in light.Layers)
        {
            using var shader = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(0, -height),
                [Colour.Of(layer.Colour, layer.Alpha * power), Colour.Of(layer.Colour, layer.Alpha * power * .8f), Colour.Of(layer.Colour, 0)],
                    [0, .45f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Shader = shader };
            var half = width / 2 * layer.Size;
            using var path = new SKPathBuilder();
            path.MoveTo(x - half, -height);
            path.LineTo(x - half, 0);
            path.ArcTo(new SKRect(x - half, -half * Slant, x + half, half * Slant), 180, -180, false);
            path.LineTo(x + half, -height);
            path.Close();
            using var shape = path.Detach();
            Canvas.DrawPath(shape, paint);
        }
    }

    private void Fill(SKPath shape, uint colour, float alpha)
    {
        using var fill = Colour.Fill(colour, alpha);
        Canvas.DrawPath(shape, fill);
    }
}
