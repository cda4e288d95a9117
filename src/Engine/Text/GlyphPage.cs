using Quellmarch.Engine.Drawing;

namespace Quellmarch.Engine.Text;

/// <summary>One texture, filled in rows from the top. A picture goes into the lowest row that is high enough.</summary>
internal sealed class GlyphPage(int number)
{
    private readonly List<Row> rows = [];
    private int used;

    public Texture Texture { get; } =
        Texture.FromPixels($"Letters {number}", GlyphAtlas.PageSize, GlyphAtlas.PageSize, new byte[GlyphAtlas.PageSize * GlyphAtlas.PageSize * 4]);

    public bool TryPlace(int width, int height, out int x, out int y)
    {
        var best = -1;
        for (var i = 0; i < rows.Count; i++)
        {
            var row = rows[i];
            if (row.Height < height || row.Height > height * 3 / 2 + 2 || GlyphAtlas.PageSize - row.Used < width) continue;
            if (best < 0 || row.Height < rows[best].Height) best = i;
        }

        if (best < 0)
        {
            (x, y) = (0, used);
            if (used + height > GlyphAtlas.PageSize) return false;
            rows.Add(new Row(used, height, width));
            used += height;
            return true;
        }

        var chosen = rows[best];
        (x, y) = (chosen.Used, chosen.Top);
        rows[best] = chosen with { Used = chosen.Used + width };
        return true;
    }

    private readonly record struct Row(int Top, int Height, int Used);
}
