namespace Quellmarch.Menus;

/// <summary>The zoom level for the view of all planets, and the position of the planet in it. Wide windows need less zoom.</summary>
public static class PlanetFarView
{
    private const float RefPosition0 = 167, RefPosition1 = 166;

    /// <summary>For windows of 4:3, 16:9, 19.5:9 and 21:9.</summary>
    private static readonly (float Aspect, float Zoom)[] references = [(1.3333334f, 1268), (1.7777778f, 950), (2.1666667f, 914), (2.3333333f, 873)];

    /// <summary>The distance from the center of the view to its upper edge, in world units.</summary>
    public static float GetZoom(float aspect)
    {
        var i = aspect > references[2].Aspect ? 2 : aspect > references[1].Aspect ? 1 : 0;
        var (from, to) = (references[i], references[i + 1]);
        return from.Zoom + (aspect - from.Aspect) / (to.Aspect - from.Aspect) * (to.Zoom - from.Zoom);
    }

    public static Vector2 GetPosition(float aspect)
    {
        var (from, to) = (references[0].Aspect, references[1].Aspect);
        return new(0, RefPosition0 + (aspect - from) / (to - from) * (RefPosition1 - RefPosition0));
    }
}
