namespace Quellmarch.Workshop.Sheets;

/// <summary>The position of each drawing on one sheet, in units.</summary>
internal sealed class SheetLayout
{
    /// <summary>2048 pixels at one pixel per unit, 4096 at two: the limits of the graphics cards for which each set is made.</summary>
    public const int MaxSize = 2048;

    /// <summary>Empty units between neighbors, so that smooth scaling never includes a neighbor's pixels.</summary>
    private const int Gap = 1;

    public required int Width { get; init; }
    public required int Height { get; init; }
    public required IReadOnlyList<(DrawnPicture Drawing, int X, int Y)> Places { get; init; }

    /// <summary>Distributes the drawings over as few sheets as possible.</summary>
    public static List<SheetLayout> Arrange(IReadOnlyCollection<DrawnPicture> drawings)
    {
        var sheets = new List<SheetLayout>();
        var left = drawings.OrderByDescending(d => d.Kept.Height).ThenByDescending(d => d.Kept.Width)
            .ThenBy(d => d.Key, StringComparer.Ordinal).ToList();
        while (left.Count > 0)
        {
            var sheet = Widths(left).Select(width => Fill(left, width)).MinBy(s => (left.Count - s.Places.Count, (long)s.Width * s.Height))!;
            if (sheet.Places.Count == 0)
                throw new InvalidOperationException($"A picture of {left[0].Kept.Width} x {left[0].Kept.Height} units is larger than a sheet.");
            sheets.Add(sheet);
            var placed = sheet.Places.Select(p => p.Drawing).ToHashSet();
            left.RemoveAll(placed.Contains);
        }
        return sheets;
    }

    /// <summary>How far the edge of a drawing is repeated around it, in units.</summary>
    public static int Border(DrawnPicture drawing) => drawing.ReachesEdge ? 1 : 0;

    /// <summary>A few widths that give nearly square sheets. The fullest sheet wins.</summary>
    private static IEnumerable<int> Widths(List<DrawnPicture> drawings)
    {
        double area = drawings.Sum(d => (double)Cell(d, d.Kept.Width) * Cell(d, d.Kept.Height));
        int least = drawings.Max(d => Cell(d, d.Kept.Width)) + Gap;
        for (double stretch = 1; stretch < 1.35; stretch += 0.05)
            yield return Math.Min(MaxSize, Math.Max(least, (int)(Math.Sqrt(area) * stretch) + Gap));
    }

    private static SheetLayout Fill(List<DrawnPicture> drawings, int width)
    {
        var packer = new SkylinePacker(width - Gap, MaxSize - Gap);
        var places = new List<(DrawnPicture, int, int)>();
        foreach (var drawing in drawings)
        {
            if (!packer.TryPlace(Cell(drawing, drawing.Kept.Width), Cell(drawing, drawing.Kept.Height), out int x, out int y))
                continue;
            int inset = Gap + Border(drawing);
            places.Add((drawing, x + inset, y + inset));
        }
        return new SheetLayout { Width = width, Height = packer.Height + Gap, Places = places };
    }

    private static int Cell(DrawnPicture drawing, int size) => size + 2 * Border(drawing) + Gap;
}
