using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>Draws how a quad tree divides its ground among the lines for developers, and can build it anew with nodes of another size.</summary>
internal abstract class QuadTreeDebugBehaviour<T> : Component where T : class
{
    private const float Margin = 100;

    private readonly List<Bounds> cells = [];

    /// <summary>For the next time that it is built.</summary>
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
