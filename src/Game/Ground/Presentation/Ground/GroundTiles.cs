namespace Quellmarch.Presentation;

/// <summary>Splits a ground picture into parts that every graphics card can handle.</summary>
public static class GroundTiles
{
    /// <summary>In units. The high-resolution set has two pixels per unit.</summary>
    public const int MaxSize = 2048;

    /// <summary>Row by row from the upper left. The names don't include the ending of their set.</summary>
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
