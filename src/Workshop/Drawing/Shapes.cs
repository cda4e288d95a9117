using SkiaSharp;

namespace Quellmarch.Workshop.Drawing;

/// <summary>Outlines to hand to <see cref="Pencil.Part"/>. Corner lists are x, y, x, y...; x and y of the rest are the middle.</summary>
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

    /// <summary>A round outline that leans on the given corners without touching them.</summary>
    public static SKPath Soft(params ReadOnlySpan<float> corners)
    {
        var count = corners.Length / 2;
        using var path = new SKPathBuilder();
        path.MoveTo(Middle(corners, count - 1));
        for (var i = 0; i < count; i++)
            path.QuadTo(Corner(corners, i), Middle(corners, i));
        path.Close();
        return path.Detach();

        static SKPoint Corner(ReadOnlySpan<float> all, int i)
        {
            i %= all.Length / 2;
            return new SKPoint(all[i * 2], all[i * 2 + 1]);
        }

        static SKPoint Middle(ReadOnlySpan<float> all, int i)
        {
            SKPoint a = Corner(all, i), b = Corner(all, i + 1);
            return new SKPoint((a.X + b.X) / 2, (a.Y + b.Y) / 2);
        }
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
