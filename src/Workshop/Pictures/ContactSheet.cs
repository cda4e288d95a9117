using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Pictures;

/// <summary>Puts clips and single sprites on one picture, so that a person can look at them. Events are marked with a dot.</summary>
public static class ContactSheet
{
    private const int Label = 11, Margin = 6, MaxWidth = 1800;

    /// <summary>
    /// Writes a PNG with every clip and sprite whose name contains <paramref name="filter"/> (or one of several, separated by |).
    /// Returns how many there were. Scale 1 is the size at which the game shows them.
    /// </summary>
    public static int Write(string path, string filter, IEnumerable<IPictureSource> sources, float scale = 1, uint ground = 0x8a6b4f)
    {
        var wanted = filter.Split('|');
        var rows = new List<(Clip Clip, List<Picture> Drawings, SKRect Reach)>();
        foreach (var source in sources)
        {
            var pictures = source.Pictures().ToDictionary(static picture => picture.Name);
            var clips = source.Clips().ToList();
            var moving = clips.SelectMany(static clip => clip.EachLayer()).SelectMany(static clip => clip.Frames).ToHashSet();
            clips.AddRange(pictures.Keys.Where(name => !moving.Contains(name)).Select(static name => new Clip(name, [name], 1, ClipWrap.Single, [])));
            foreach (var clip in clips.SelectMany(static clip => clip.EachLayer())
                .Where(clip => wanted.Any(name => clip.Name.Contains(name, StringComparison.Ordinal))))
            {
                var drawings = clip.Frames.Select(frame => pictures[frame]).DistinctBy(static picture => picture.SameAs ?? picture.Name).ToList();
                var reach = drawings.Select(static drawing => Reach(drawing)).Aggregate(SKRect.Union);
                rows.Add((clip, drawings, reach));
            }
        }
        if (rows.Count == 0)
            return 0;

        // Clips are arranged like words in a text.
        var places = new List<SKPoint>();
        float x = Margin, y = Margin, line = 0, width = 0;
        foreach (var (clip, drawings, reach) in rows)
        {
            var room = Math.Max((reach.Width + 2) * scale * drawings.Count, Lettering.Width(clip.Name, Label)) + Margin * 2;
            var height = reach.Height * scale + Label + Margin * 2;
            if (x > Margin && x + room > MaxWidth)
                (x, y, line) = (Margin, y + line, 0);
            places.Add(new SKPoint(x, y));
            x += room;
            line = Math.Max(line, height);
            width = Math.Max(width, x);
        }

        using var surface = SKSurface.Create(new SKImageInfo((int)width + Margin, (int)(y + line) + Margin));
        var canvas = surface.Canvas;
        canvas.Clear(Colour.Of(ground));
        for (var i = 0; i < rows.Count; i++)
            Row(canvas, rows[i].Clip, rows[i].Drawings, rows[i].Reach, places[i], scale);

        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path);
        data.SaveTo(file);
        return rows.Count;
    }

    private static void Row(SKCanvas canvas, Clip clip, List<Picture> drawings, SKRect reach, SKPoint place, float scale)
    {
        Lettering.Write(canvas, clip.Name, place.X, place.Y + Label, Label, 0xfff4dc);
        for (var i = 0; i < drawings.Count; i++)
        {
            canvas.Save();
            canvas.Translate(place.X - reach.Left * scale + i * (reach.Width + 2) * scale, place.Y + Label + Margin - reach.Top * scale);
            canvas.Scale(scale);
            canvas.SaveLayer(reach, null); // first as a separate sprite, as in the game, so that its glows can't brighten the ground
            drawings[i].Draw(canvas);
            canvas.Restore();
            if (clip.Events.Any(action => clip.Frames[action.Frame] == drawings[i].Name))
            {
                using var dot = Colour.Fill(0xff4040);
                canvas.DrawCircle(0, 4, 2, dot);
            }
            canvas.Restore();
        }
    }

    /// <summary>
    /// The part of the untrimmed frame that the drawing covers, in game units from the ground point. A high <paramref name="alpha"/>
    /// ignores shadows and glows.
    /// </summary>
    public static SKRect Reach(Picture picture, byte alpha = 8)
    {
        using var bitmap = new SKBitmap(picture.Width, picture.Height);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(picture.Width / 2f, picture.Height / 2f);
            picture.Draw(canvas);
        }
        int left = picture.Width, top = picture.Height, right = 0, bottom = 0;
        var pixels = bitmap.GetPixelSpan();
        for (var i = 3; i < pixels.Length; i += 4)
        {
            if (pixels[i] < alpha)
                continue;
            int px = i / 4 % picture.Width, py = i / 4 / picture.Width;
            left = Math.Min(left, px);
            right = Math.Max(right, px + 1);
            top = Math.Min(top, py);
            bottom = Math.Max(bottom, py + 1);
        }
        var empty = right <= left;
        return empty
            ? SKRect.Create(-1, -1, 2, 2)
            : new SKRect(left - picture.Width / 2f, top - picture.Height / 2f, right - picture.Width / 2f, bottom - picture.Height / 2f);
    }
}
