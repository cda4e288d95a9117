using Quellmarch.Engine.Drawing;

namespace Quellmarch.Presentation;

/// <summary>Covers a part of the ground with small cells, so that each corner can have a color of its own.</summary>
public static class GroundGrid
{
    /// <summary>All corners are invisible at first. A texture is stretched over the whole area.</summary>
    public static void Fill(Mesh mesh, Rect area, float cell)
    {
        int columns = (int)MathF.Ceiling(area.Width / cell), rows = (int)MathF.Ceiling(area.Height / cell);
        for (var row = 0; row <= rows; row++)
            for (var column = 0; column <= columns; column++)
            {
                var part = new Vector2(column / (float)columns, row / (float)rows);
                var corner = mesh.Add(new Vector2(area.X, area.Y) + part * area.Size, part with { Y = 1 - part.Y }, default);
                if (row == 0 || column == 0) continue;
                mesh.AddTriangle(corner - columns - 2, corner - columns - 1, corner);
                mesh.AddTriangle(corner - columns - 2, corner, corner - 1);
            }
    }
}
