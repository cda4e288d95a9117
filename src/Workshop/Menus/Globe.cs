using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Menus;

/// <summary>
/// A ball for drawing a planet, lit from the upper left. Places on it are given in degrees up and to the right of its center;
/// <c>tilt</c> turns them all clockwise.
/// </summary>
internal sealed class Globe(SKCanvas canvas, float radius, uint air, float tilt = 0)
{
    private const float Step = 6; // degrees between the corners of a curve

    public SKCanvas Canvas => canvas;

    public float Radius => radius;

    /// <summary>Draw this first, because everything on the edge is in front of it.</summary>
    public void Air()
    {
        using var shader = SKShader.CreateRadialGradient(default, radius * 1.2f,
            [Colour.Of(air, 0), Colour.Of(air, .6f), Colour.Of(air, 0)], [.78f, .84f, 1], SKShaderTileMode.Clamp);
        using var glow = new SKPaint { Shader = shader, Blender = Additive.Blender };
        canvas.DrawCircle(0, 0, radius * 1.2f, glow);
    }

    /// <summary>The ball with its ink line, then all marks on it, then light and shade.</summary>
    public void Draw(uint colour, Action marks)
    {
        using (var ink = Colour.Fill(Colour.Ink))
            canvas.DrawCircle(0, 0, radius + 4.5f, ink);
        canvas.Save();
        using var ball = Shapes.Oval(0, 0, radius, radius);
        canvas.ClipPath(ball, antialias: true);
        using (var body = Colour.Fill(colour))
            canvas.DrawPath(ball, body);
        canvas.Save();
        canvas.RotateDegrees(tilt);
        marks();
        canvas.Restore();
        Shade();
        canvas.Restore();
    }

    /// <summary>Where a place is on the picture, and how directly it faces us: 1 in the center, 0 at the edge.</summary>
    public (SKPoint At, float Facing) Place(float up, float right)
    {
        float latitude = up * PI / 180, longitude = right * PI / 180;
        return (new SKPoint(Sin(longitude) * Cos(latitude) * radius, -Sin(latitude) * radius), Cos(longitude) * Cos(latitude));
    }

    /// <summary>A field between two rows and two columns.</summary>
    public SKPath Field(float low, float high, float left, float right)
    {
        var corners = new List<float>();
        for (var x = left; x < right; x += Step) Add(low, x);
        for (var y = low; y < high; y += Step) Add(y, right);
        for (var x = right; x > left; x -= Step) Add(high, x);
        for (var y = high; y > low; y -= Step) Add(y, left);
        return Shapes.Hard([.. corners]);

        void Add(float up, float aside)
        {
            var at = Place(up, aside).At;
            corners.AddRange([at.X, at.Y]);
        }
    }

    /// <summary>A patch that gets narrower toward the edge, like everything there.</summary>
    public void Patch(Rough rough, float up, float right, float wide, float high, uint colour, float alpha = 1)
    {
        var corners = new List<float>();
        for (var i = 0; i < 14; i++)
        {
            float angle = i * Tau / 14, reach = rough.Between(.78f, 1.2f);
            var at = Place(Math.Clamp(up + Sin(angle) * high * reach, -89, 89), Math.Clamp(right + Cos(angle) * wide * reach, -90, 90)).At;
            corners.AddRange([at.X, at.Y]);
        }

        using var patch = Shapes.Soft([.. corners]);
        using var paint = Colour.Fill(colour, alpha);
        canvas.DrawPath(patch, paint);
    }

    /// <summary>A parallel of the grid, or a part of it.</summary>
    public void Row(float up, float from, float to, uint colour, float width, float alpha = 1)
    {
        var points = new List<float>();
        for (var x = from; x <= to; x += Step) points.AddRange([Place(up, x).At.X, Place(up, x).At.Y]);
        using var line = Shapes.Open(soft: true, [.. points]);
        using var paint = Colour.Line(colour, width, alpha);
        canvas.DrawPath(line, paint);
    }

    /// <summary>Something flat that is drawn around 0, 0.</summary>
    public void Put(float up, float right, Action draw)
    {
        var (at, facing) = Place(up, right);
        canvas.Save();
        canvas.Translate(at.X, at.Y);
        canvas.RotateRadians(Atan2(at.Y, at.X));
        canvas.Scale(Math.Max(facing, .1f), 1);
        canvas.RotateRadians(-Atan2(at.Y, at.X));
        draw();
        canvas.Restore();
    }

    /// <summary>Something that stands on the edge, at an angle clockwise from the top. Draw it before the ball.</summary>
    public void Stand(float clockwise, Action draw)
    {
        canvas.Save();
        canvas.RotateDegrees(clockwise);
        canvas.Translate(0, -radius + 1);
        draw();
        canvas.Restore();
    }

    private void Shade()
    {
        using (var night = new SKPathBuilder())
        {
            night.AddRect(new SKRect(-radius * 2, -radius * 2, radius * 2, radius * 2));
            using var day = Shapes.Oval(-radius * .2f, -radius * .22f, radius * 1.02f, radius * 1.02f);
            night.AddPath(day);
            using var shape = night.Detach();
            shape.FillType = SKPathFillType.EvenOdd;
            using var dark = Colour.Fill(0x12142e, .42f);
            canvas.DrawPath(shape, dark);
        }

        using (var shader = SKShader.CreateRadialGradient(new SKPoint(-radius * .4f, -radius * .45f), radius * 1.5f,
            [Colour.Of(Colour.White, .26f), Colour.Of(Colour.White, 0), Colour.Of(0x12142e, 0), Colour.Of(0x12142e, .35f)],
            [0, .42f, .62f, 1], SKShaderTileMode.Clamp))
        using (var light = new SKPaint { Shader = shader, IsDither = true })
            canvas.DrawCircle(0, 0, radius, light);
        using var rim = Colour.Line(Colour.Mix(air, Colour.White, .5f), 5, .8f);
        canvas.DrawArc(new SKRect(-radius + 3, -radius + 3, radius - 3, radius - 3), 158, 134, false, rim);
    }
}
