using System.Text;
using System.Threading.Tasks;
using Quellmarch.Engine.Sprites;
using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Sheets;

/// <summary>Draws the pictures of one sheet, packs them, and writes texture and definition in both sizes.</summary>
public static class SheetMaker
{
    /// <summary>The suffixes of the two sets: one and two pixels per unit.</summary>
    public const string StandardSuffix = "-sd";
    public const string HighSuffix = "-hd";

    /// <summary>
    /// Returns the names of the written sheets: the given one, and more (name_2, …) if one isn't large enough.
    /// <paramref name="pathOf"/> returns the path for a file.
    /// </summary>
    /// <param name="inBlocks">Compresses the larger sheets, which then take a quarter of the graphics card's memory and lose a little quality.</param>
    public static IReadOnlyList<string> Make(string name, IReadOnlyCollection<Picture> pictures, Func<string, string> pathOf, bool inBlocks = false)
    {
        var drawings = DrawAll(name, pictures);
        var sheets = SheetLayout.Arrange(drawings.Values.DistinctBy(d => d.Key).ToList());
        var names = new List<string>();
        foreach (var sheet in sheets)
        {
            names.Add(names.Count == 0 ? name : $"{name}_{names.Count + 1}");
            var places = sheet.Places.ToDictionary(p => p.Drawing.Key, p => (p.X, p.Y));
            var high = SheetPixels.Paint(sheet);
            Write(pathOf, names[^1] + HighSuffix, high, inBlocks, Describe(high, DrawnPicture.PixelsPerUnit, pictures, drawings, places));
            var standard = SheetPixels.Halve(high);
            Write(pathOf, names[^1] + StandardSuffix, standard, inBlocks: false, Describe(standard, 1, pictures, drawings, places));
        }
        return names;
    }

    private static void Write(Func<string, string> pathOf, string name, PixelImage image, bool inBlocks, string definition)
    {
        var path = pathOf(name + PixelFile.Extension);
        if (inBlocks) BlockImage.Write(path, image);
        else PixelFile.Write(path, image);
        File.WriteAllText(pathOf(name + ".txt"), definition);
    }

    /// <summary>Each picture's drawing, by the picture's name. Pictures that are only another name aren't drawn again.</summary>
    private static Dictionary<string, DrawnPicture> DrawAll(string sheet, IReadOnlyCollection<Picture> pictures)
    {
        var originals = pictures.Where(p => p.SameAs is null).ToArray();
        var drawn = new DrawnPicture[originals.Length];
        Parallel.For(0, originals.Length, i => drawn[i] = Draw(originals[i]));

        var byName = new Dictionary<string, DrawnPicture>(pictures.Count);
        for (int i = 0; i < originals.Length; i++)
            Add(originals[i].Name, drawn[i]);
        foreach (var again in pictures.Where(p => p.SameAs is not null))
            Add(again.Name, byName.TryGetValue(again.SameAs!, out var same) ? same
                : throw new InvalidOperationException($"Sheet {sheet}: {again.Name} should look like {again.SameAs}, which is not drawn there."));
        return byName;

        void Add(string name, DrawnPicture drawing)
        {
            if (!byName.TryAdd(name, drawing))
                throw new InvalidOperationException($"Sheet {sheet}: two pictures are named {name}.");
        }
    }

    private static DrawnPicture Draw(Picture picture)
    {
        try
        {
            return DrawnPicture.Of(picture);
        }
        catch (Exception error)
        {
            throw new InvalidOperationException($"Sheet {picture.Sheet}: the picture {picture.Name} can't be drawn: {error.Message}", error);
        }
    }

    /// <summary>
    /// The sheet's definition: w and h are its size. For each sprite, n is its name, s its position on the sheet, and o its
    /// position in the full picture with that picture's size, all in pixels.
    /// </summary>
    private static string Describe(PixelImage sheet, int scale, IEnumerable<Picture> pictures, Dictionary<string, DrawnPicture> drawings,
        Dictionary<string, (int X, int Y)> places)
    {
        var text = new StringBuilder($"w {sheet.Width}\nh {sheet.Height}\n~\n");
        foreach (var picture in pictures)
        {
            var drawing = drawings[picture.Name];
            if (!places.TryGetValue(drawing.Key, out var place))
                continue;
            var kept = drawing.Kept;
            text.Append($"n {picture.Name}\n")
                .Append($"s {place.X * scale} {place.Y * scale} {kept.Width * scale} {kept.Height * scale}\n")
                .Append($"o {kept.Left * scale} {kept.Top * scale} {drawing.FullWidth * scale} {drawing.FullHeight * scale}\n~\n");
        }
        return text.ToString();
    }
}
