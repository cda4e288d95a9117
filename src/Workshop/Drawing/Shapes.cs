using SkiaSharp;

namespace Quellmarch.Workshop.Drawing;

/// <summary>Outlines for <see cref="Pencil.Part"/>. Corner lists are x, y, x, y... For the other shapes, x and y are the center.</summary>
public static class Shapes
{
    /// <summary>Straight edges through the given corners.</summary>
    public static SKPath Hard(params ReadOnlySpan<float> corners)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(corners[0], corners[1]);
        for (var i = 2; i < corners.Length; i += 2)
            path.LineTo(corners[i], corners[i + 1]);
        path.Close();
        return path.Detach();
    }

    /// <summary>A round outline that curves toward the given corners without touching them.</summary>
    public static SKPath Soft(params ReadOnlySpan<float> corners)
    {
        var count = corners.Length / 2;
        using var path = new SKPathBuilder();
        path.MoveTo(Middle(corners, count - 1, 0));
        for (var i = 0; i < count; i++)
            path.QuadTo(At(corners, i), Middle(corners, i, (i + 1) % count));
        path.Close();
        return path.Detach();
    }

    /// <summary>Straight edges through the given corners, each rounded by at most <paramref name="radius"/>.</summary>
    public static SKPath Rounded(float radius, params ReadOnlySpan<float> corners)
    {
        var count = corners.Length / 2;
        using var path = new SKPathBuilder();
        path.MoveTo(Towards(corners, 0, 1, radius));
        for (var i = 1; i <= count; i++)
        {
            path.LineTo(Towards(corners, i % count, i - 1, radius));
            path.QuadTo(At(corners, i % count), Towards(corners, i % count, (i + 1) % count, radius));
        }
        path.Close();
        return path.Detach();
    }

    /// <summary>
    /// A line to stroke. It runs through its ends and curves toward the points between; if <paramref name="soft"/> is false,
    /// it runs through all points.
    /// </summary>
    public static SKPath Open(bool soft, params ReadOnlySpan<float> points)
    {
        var last = points.Length / 2 - 1;
        using var path = new SKPathBuilder();
        path.MoveTo(At(points, 0));
        for (var i = 1; i < last; i++)
        {
            if (soft)
                path.QuadTo(At(points, i), i == last - 1 ? At(points, last) : Middle(points, i, i + 1));
            else
                path.LineTo(At(points, i));
        }
        if (!soft || last == 1)
            path.LineTo(At(points, last));
        return path.Detach();
    }

    /// <summary>A limb with some flesh: round at both ends, which have the given widths, and a little fuller between them.</summary>
    public static SKPath Taper(SKPoint from, SKPoint to, float start, float end, float full = 1.1f)
    {
        var length = Math.Max(.1f, SKPoint.Distance(from, to));
        SKPoint along = new((to.X - from.X) / length, (to.Y - from.Y) / length), middle = new((from.X + to.X) / 2, (from.Y + to.Y) / 2);
        float a = start / 2, b = end / 2, c = (a + b) / 2 * (2 * full - 1);
        using var path = new SKPathBuilder();
        path.MoveTo(Off(from, a, 0));
        path.QuadTo(Off(middle, c, 0), Off(to, b, 0));
        path.CubicTo(Off(to, b, b * 1.33f), Off(to, -b, b * 1.33f), Off(to, -b, 0));
        path.QuadTo(Off(middle, -c, 0), Off(from, -a, 0));
        path.CubicTo(Off(from, -a, -a * 1.33f), Off(from, a, -a * 1.33f), Off(from, a, 0));
        path.Close();
        return path.Detach();

        SKPoint Off(SKPoint at, float aside, float ahead) =>
            new(at.X + along.Y * aside + along.X * ahead, at.Y - along.X * aside + along.Y * ahead);
    }

    /// <summary>Pointed at both ends and thick in the middle, like a fold.</summary>
    public static SKPath Lens(SKPoint from, SKPoint bow, SKPoint to, float thick)
    {
        var length = Math.Max(.1f, SKPoint.Distance(from, to));
        var aside = new SKPoint((to.Y - from.Y) / length * thick, (from.X - to.X) / length * thick);
        using var path = new SKPathBuilder();
        path.MoveTo(from);
        path.QuadTo(bow + aside, to);
        path.QuadTo(bow - aside, from);
        path.Close();
        return path.Detach();
    }

    /// <summary>An outline in the format of SVG files, stretched.</summary>
    public static SKPath Free(string outline, float wide = 1, float high = 1)
    {
        var path = SKPath.ParseSvgPathData(outline);
        path.Transform(SKMatrix.CreateScale(wide, high));
        return path;
    }

    private static SKPoint At(ReadOnlySpan<float> all, int i) => new(all[i * 2], all[i * 2 + 1]);

    private static SKPoint Middle(ReadOnlySpan<float> all, int i, int j) =>
        new((all[i * 2] + all[j * 2]) / 2, (all[i * 2 + 1] + all[j * 2 + 1]) / 2);

    private static SKPoint Towards(ReadOnlySpan<float> all, int from, int to, float most)
    {
        SKPoint a = At(all, from), b = At(all, to);
        var length = SKPoint.Distance(a, b);
        var part = length < .01f ? 0 : Math.Min(.5f, most / length);
        return new SKPoint(a.X + (b.X - a.X) * part, a.Y + (b.Y - a.Y) * part);
    }

    public static SKPath Box(float x, float y, float width, float height, float radius)
    {
        using var path = new SKPathBuilder();
        using var box = new SKRoundRect(SKRect.Create(x - width / 2, y - height / 2, width, height), radius);
        path.AddRoundRect(box);
        return path.Detach();
    }

    public static SKPath Oval(float x, float y, float radiusX, float radiusY)
    {
        using var path = new SKPathBuilder();
        path.AddOval(new SKRect(x - radiusX, y - radiusY, x + radiusX, y + radiusY));
        return path.Detach();
    }

    /// <summary>One point is at the top; <paramref name="inner"/> is the inner radius as a share of the outer one.</summary>
    public static SKPath Star(float x, float y, float radius, int points = 5, float inner = .5f)
    {
        Span<float> corners = stackalloc float[points * 4];
        for (var i = 0; i < points * 2; i++)
        {
            float angle = i * MathF.PI / points - MathF.PI / 2, far = i % 2 == 0 ? radius : radius * inner;
            (corners[i * 2], corners[i * 2 + 1]) = (x + MathF.Cos(angle) * far, y + MathF.Sin(angle) * far);
        }
        return Hard(corners);
    }

    /// <summary>A machine's plate: a box with cut corners.</summary>
    public static SKPath Plate(float x, float y, float width, float height, float cut)
    {
        float w = width / 2, h = height / 2;
        return Hard(x - w + cut, y - h, x + w - cut, y - h, x + w, y - h + cut, x + w, y + h - cut,
            x + w - cut, y + h, x - w + cut, y + h, x - w, y + h - cut, x - w, y - h + cut);
    }

    public static SKPath Stone(float x, float y, float width, float height)
    {
        float w = width, h = height;
        return Hard(x - w * .5f, y - h * .12f, x - w * .28f, y - h * .48f, x + w * .18f, y - h * .5f, x + w * .5f, y - h * .18f,
            x + w * .44f, y + h * .3f, x + w * .16f, y + h * .5f, x - w * .3f, y + h * .46f, x - w * .48f, y + h * .2f);
    }
}
