using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>Shows how a quad tree divides its area in the developers' view. It can also rebuild the tree with nodes of a different size.</summary>
internal abstract class QuadTreeDebugBehaviour<T> : Component where T : class
{
    private const float Margin = 100;

    private readonly List<Bounds> cells = [];

    /// <summary>Used the next time the tree is built.</summary>
    [NotAuthored] public int minSplitSize;

    [NotAuthored] public Color color = Color.White;

    protected QuadTree<T> quadTree = null!;

    public void ReloadQuadTree()
    {
        var area = quadTree.Bounds;
        area.Size += new Vector3(Margin, Margin, 0);
        var items = quadTree.GetItems(area);
        foreach (var item in items) quadTree.Remove(item);
        quadTree.MINSPLITSIZE = minSplitSize;
        foreach (var item in items) quadTree.Add(item);
    }

    protected override void OnStart() => minSplitSize = quadTree.MINSPLITSIZE;

    protected override void OnFrame()
    {
        if (!DebugLines.Shown) return;
        cells.Clear();
        quadTree.GetCells(cells);
        foreach (var cell in cells) DebugLines.Box(Rect.Between(cell.Min.ToVector2(), cell.Max.ToVector2()), color);
    }
}
