using System.Numerics;

namespace Quellmarch.Engine.Drawing;

/// <summary>
/// Lines over the world for developers, in world units and one pixel thin at any zoom. They last for one frame; those from a
/// physics step last until the next step.
/// </summary>
public static class DebugLines
{
    private const long OfFrame = -1;

    private static readonly List<(Vector2 From, Vector2 To, Color32 Color, long Step)> lines = [];

    /// <summary>When off, nothing is stored, so calls cost next to nothing.</summary>
    public static bool Shown { get; set; }

    public static void Line(Vector2 from, Vector2 to, Color color)
    {
        if (Shown) lines.Add((from, to, color.Premultiplied(), Time.InPhysicsStep ? Time.Step : OfFrame));
    }

    public static void Box(in Rect area, Color color)
    {
        if (!Shown) return;
        var (a, b, c, d) = (new Vector2(area.X, area.Y), new Vector2(area.Right, area.Y), new Vector2(area.Right, area.Top), new Vector2(area.X, area.Top));
        Line(a, b, color);
        Line(b, c, color);
        Line(c, d, color);
        Line(d, a, color);
    }

    /// <summary>A range on the ground. Its vertical radius may be shorter.</summary>
    public static void Ellipse(Vector2 center, Vector2 radius, Color color)
    {
        if (!Shown) return;
        const int parts = 32;
        var last = center + new Vector2(radius.X, 0);
        for (var i = 1; i <= parts; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / parts);
            var next = center + new Vector2(cos, sin) * radius;
            Line(last, next, color);
            last = next;
        }
    }

    internal static void Draw(DrawList list)
    {
        var half = 0.5f / list.PixelsPerUnit;
        foreach (var (from, to, color, step) in lines)
        {
            if (step != OfFrame && step != Time.Step) continue;
            var way = to - from;
            var length = way.Length();
            if (length <= 0) continue;
            var side = new Vector2(-way.Y, way.X) * (half / length);
            list.Quad(Texture.White, from - side, to - side, to + side, from + side, new Rect(0, 0, 1, 1), color);
        }
    }

    internal static void EndFrame() => lines.RemoveAll(static line => line.Step != Time.Step);
}
