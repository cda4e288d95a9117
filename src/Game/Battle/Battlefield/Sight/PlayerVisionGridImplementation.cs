namespace Quellmarch.Battlefield;

/// <summary>
/// Counts for each grid cell how many of the player's visions include it. Queries are then very fast, and a vision only needs an
/// update when it enters a new cell.
/// </summary>
public sealed class PlayerVisionGridImplementation : PlayerVision
{
    // Cells have the same 4:3 proportions as the ellipses of ranges.
    private const int GridWidth = 64, GridHeight = 48;

    private readonly int[,] gridData;
    private readonly HashSet<UnitVisionGridImplementation> visions = [];
    private readonly Vector2 corner; // lower left
    private bool enabled = true;

    public PlayerVisionGridImplementation(Bounds worldBounds)
    {
        corner = worldBounds.Min.ToVector2();
        var size = worldBounds.Size;
        gridData = new int[(int)MathF.Ceiling(size.X / GridWidth), (int)MathF.Ceiling(size.Y / GridHeight)];
    }

    public int GetGridN() => gridData.GetLength(0);

    public int GetGridM() => gridData.GetLength(1);

    public float GetGridWidth() => GridWidth;

    public float GetGridHeight() => GridHeight;

    public void SetEnabled(bool enabled) => this.enabled = enabled;

    public bool IsEnabled() => enabled;

    /// <summary>Positions outside the world result in cells outside the grid.</summary>
    public GridCoordinates WorldToGrid(Vector2 position) =>
        new((int)MathF.Floor((position.X - corner.X) / GridWidth), (int)MathF.Floor((position.Y - corner.Y) / GridHeight));

    /// <summary>The cell's lower left corner.</summary>
    public Vector2 GridToWorld(GridCoordinates cell) => corner + new Vector2(cell.i * GridWidth, cell.j * GridHeight);

    public UnitVision CreateVisionUnit(Vector2 position, float range)
    {
        var vision = new UnitVisionGridImplementation(this);
        vision.Update(position, range);
        return vision;
    }

    public bool InsideVision(Vector2 position) => !enabled || IsSeen(WorldToGrid(position));

    public bool InsideVision(Vector2 position, Bounds bounds)
    {
        if (!enabled) return true;
        var (min, max) = (WorldToGrid(position + bounds.Min.ToVector2()), WorldToGrid(position + bounds.Max.ToVector2()));
        return IsSeen(min) || IsSeen(min with { j = max.j }) || IsSeen(max with { j = min.j }) || IsSeen(max);
    }

    public bool IsLit(Vector2 position)
    {
        if (!enabled) return true;
        foreach (var vision in visions)
            if (vision.Lights(position)) return true;
        return false;
    }

    internal void Add(UnitVisionGridImplementation vision) => visions.Add(vision);

    internal void Remove(UnitVisionGridImplementation vision) => visions.Remove(vision);

    private bool IsSeen(GridCoordinates cell) =>
        (uint)cell.i < (uint)gridData.GetLength(0) && (uint)cell.j < (uint)gridData.GetLength(1) && gridData[cell.i, cell.j] > 0;

    /// <summary>Adds the number to all cells whose corners are in range of this cell's corner.</summary>
    internal void MarkVisionCount(GridCoordinates cell, float range, int count)
    {
        if (range < 1e-4f) return;
        var (columns, rows) = ((int)MathF.Ceiling(range / GridWidth), (int)MathF.Ceiling(range / GridHeight));
        var (right, top) = (Math.Min(cell.i + columns, GetGridN() - 1), Math.Min(cell.j + rows, GetGridM() - 1));
        for (var i = Math.Max(cell.i - columns, 0); i <= right; i++)
            for (var j = Math.Max(cell.j - rows, 0); j <= top; j++)
                if (Utils.IsInRange(Vector2.Zero, new Vector2((i - cell.i) * GridWidth, (j - cell.j) * GridHeight), range)) gridData[i, j] += count;
    }
}
