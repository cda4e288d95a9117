using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>How a ground picture is cut so that any graphics card can hold its parts.</summary>
public static class GroundTiles
{
    /// <summary>In units; the finer set has two pixels for each.</summary>
    public const int MaxSize = 2048;

    /// <summary>Row by row from the upper left; names are without the ending of their set.</summary>
    public static IEnumerable<(string Name, Rect Area)> Of(string picture, Rect area)
    {
        var number = 1;
        for (var top = area.Top; top > area.Y; top -= MaxSize)
            for (var left = area.X; left < area.Right; left += MaxSize)
            {
                var height = MathF.Min(MaxSize, top - area.Y);
                yield return ($"ground_{picture}_{number++}", new Rect(left, top - height, MathF.Min(MaxSize, area.Right - left), height));
            }
    }
}
