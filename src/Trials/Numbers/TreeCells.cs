using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>Draws the cells of a quad tree on the ground.</summary>
internal sealed class TreeCells : Renderer
{
    private const float Half = 0.75f; // half a line's width

    private static readonly Color32 lineColor = Color.FromHex(0xffe9b0, 0.5f).Premultiplied();

    [NotAuthored] public List<Bounds> cells = [];
    [NotAuthored] public Rect area;

    public override Rect WorldBounds => area;

    protected override void Draw(DrawList list)
    {
        foreach (var cell in cells)
        {
            var (low, size) = (cell.Center - cell.Extents, cell.Extents * 2);
            // Neighboring cells share their lines, so each cell only draws its left and lower one.
            list.Fill(new Rect(low.X - Half, low.Y, 2 * Half, size.Y), lineColor);
            list.Fill(new Rect(low.X, low.Y - Half, size.X, 2 * Half), lineColor);
        }
    }
}
