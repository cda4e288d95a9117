namespace Quellmarch.Engine.Drawing;

/// <summary>All active renderers, in the order in which they were switched on, so that equal depths never flicker.</summary>
internal static class RendererList
{
    private static Renderer?[] renderers = new Renderer?[256];
    private static int count;
    private static int gaps;

    /// <summary>Has gaps where a renderer was switched off.</summary>
    public static ReadOnlySpan<Renderer?> All => renderers.AsSpan(0, count);

    public static void Add(Renderer renderer)
    {
        if (renderer.ListIndex >= 0) return;
        if (count == renderers.Length) Array.Resize(ref renderers, count * 2);
        renderer.ListIndex = count;
        renderers[count++] = renderer;
    }

    public static void Remove(Renderer renderer)
    {
        if (renderer.ListIndex < 0) return;
        renderers[renderer.ListIndex] = null;
        renderer.ListIndex = -1;
        gaps++;
    }

    /// <summary>
    /// Only between frames, because renderers change their places in the list. In a battle something disappears in every frame, and a
    /// few gaps cost less than moving all others.
    /// </summary>
    public static void CloseGaps()
    {
        if (gaps * 4 <= count) return;
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            var renderer = renderers[i];
            if (ReferenceEquals(renderer, null)) continue;
            renderer.ListIndex = kept;
            renderers[kept++] = renderer;
        }

        Array.Clear(renderers, kept, count - kept);
        count = kept;
        gaps = 0;
    }
}
