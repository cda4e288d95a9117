
/*
 * Hashes square world cells into a fixed number of buckets, so that a search reads only the lists
 * its area touches. Put files a collider by its CurrentBounds and keeps the cell range in
 * collider.Cells, from which Remove finds the same lists again. A collider has to be put again
 * once its bounds change. Collect compares bounds only, so callers still test the outlines.
 */
namespace Quellmarch.Engine.Ground;

/// <summary>The cells that list a collider. One that covers too many cells is listed separately.</summary>
internal struct GridPlace
{
    public int Left, Bottom, Right, Top;
    public bool IsListed, IsLarge;
}

/// <summary>Finds the colliders near a place without checking them all.</summary>
internal sealed class ColliderGrid
{
    private const float CellSize = 128;
    private const int Buckets = 1024, MostCells = 256;

    private readonly List<Collider>?[] buckets = new List<Collider>?[Buckets];
    private readonly List<Collider> large = [];
    private int search;

    public void Put(Collider collider)
    {
        var place = PlaceOf(collider.CurrentBounds);
        var old = collider.Cells;
        // Moving within the same cells needs no relisting, since Take reads the current bounds.
        if (old.IsListed && old.Left == place.Left && old.Bottom == place.Bottom && old.Right == place.Right && old.Top == place.Top) return;
        Remove(collider);
        collider.Cells = place;
        if (place.IsLarge)
            large.Add(collider);
        else
            for (var y = place.Bottom; y <= place.Top; y++)
                for (var x = place.Left; x <= place.Right; x++)
                    (buckets[Bucket(x, y)] ??= []).Add(collider);
    }

    public void Remove(Collider collider)
    {
        // Uses the stored cells because the bounds may have changed since. Cells that share a
        // bucket list the collider there repeatedly, and the loop removes one entry per cell.
        var place = collider.Cells;
        collider.Cells = default;
        if (!place.IsListed) return;
        if (place.IsLarge)
            large.Remove(collider);
        else
            for (var y = place.Bottom; y <= place.Top; y++)
                for (var x = place.Left; x <= place.Right; x++)
                    buckets[Bucket(x, y)]!.Remove(collider);
    }

    /// <summary>Adds every collider whose bounds overlap the area, each of them once.</summary>
    public void Collect(in Rect area, List<Collider> all, List<Collider> into)
    {
        search++;
        var place = PlaceOf(area);
        if (place.IsLarge)
        {
            Take(all, area, into);
            return;
        }
        Take(large, area, into);
        for (var y = place.Bottom; y <= place.Top; y++)
            for (var x = place.Left; x <= place.Right; x++)
                if (buckets[Bucket(x, y)] is { } bucket)
                    Take(bucket, area, into);
    }

    private void Take(List<Collider> from, in Rect area, List<Collider> into)
    {
        foreach (var collider in from)
        {
            // The stamp skips a collider already taken from another cell in this search.
            if (collider.Search == search || !collider.CurrentBounds.Overlaps(area)) continue;
            collider.Search = search;
            into.Add(collider);
        }
    }

    private static GridPlace PlaceOf(in Rect area)
    {
        var place = new GridPlace { Left = Cell(area.X), Bottom = Cell(area.Y), Right = Cell(area.Right), Top = Cell(area.Top), IsListed = true };
        // 16 by 16 cells, 256, still go into buckets; 17 by 16 count as large.
        place.IsLarge = ((long)place.Right - place.Left + 1) * ((long)place.Top - place.Bottom + 1) > MostCells;
        return place;
    }

    /// <summary>
    /// Floor puts -1 into cell -1; a bare cast would give 0.
    /// </summary>
    private static int Cell(float coordinate) => (int)MathF.Floor(coordinate / CellSize);

    /// <summary>
    /// The mask keeps negative hashes within 0 to 1023.
    /// </summary>
    private static int Bucket(int x, int y) => (x * 73856093 ^ y * 19349663) & (Buckets - 1);
}
