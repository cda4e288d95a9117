using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>The clips of one page, side by side in rows.</summary>
internal sealed class GalleryWall : Component
{
    private const float ScrollStep = 80;
    private const int RowStep = 24; // clips whose heights differ by less than this can share a row

    private SceneObject? content;
    private float height, scrolled;

    /// <summary>The area on the screen, relative to the camera.</summary>
    [NotAuthored] public Rect Area;

    public void Show(GalleryPage page, bool flipped)
    {
        if (content != null) content.Destroy();
        content = new SceneObject("content", Object);
        height = page.Clips.Count == 0 ? 0 : page.IsOneFigure ? ShowAlike(page, flipped) : ShowMixed(page, flipped);
        Scroll(-scrolled / ScrollStep);
    }

    /// <summary>Positive steps scroll down.</summary>
    public void Scroll(float steps)
    {
        scrolled = Math.Clamp(scrolled + steps * ScrollStep, 0, Math.Max(0, height - Area.Height));
        if (content != null) content.Transform.LocalPosition = new Vector3(0, scrolled, 0);
    }

    /// <summary>The clips of a figure are aligned, and all have the same space. Returns the height of all rows.</summary>
    private float ShowAlike(GalleryPage page, bool flipped)
    {
        var area = GalleryStand.AreaOf(page.Clips);
        var cell = GalleryStand.SizeFor(area);
        var columns = Math.Max(1, (int)(Area.Width / cell.X));
        cell.X = Area.Width / columns;
        for (var i = 0; i < page.Clips.Count; i++)
            Add(page.Clips[i], page.Title, area, cell, new Vector2(i % columns * cell.X, (i / columns + 1) * cell.Y), flipped);
        return (page.Clips.Count + columns - 1) / columns * cell.Y;
    }

    /// <summary>Pictures of different sizes follow each other like words in a text, starting with the small ones.</summary>
    private float ShowMixed(GalleryPage page, bool flipped)
    {
        float x = 0, top = 0;
        var row = new List<(Clip Clip, Rect Area, Vector2 Size, float X)>();
        foreach (var (clip, area) in page.Clips.Select(clip => (clip, GalleryStand.AreaOf([clip]))).OrderBy(stand => (int)stand.Item2.Height / RowStep))
        {
            var size = GalleryStand.SizeFor(area);
            size.X = Math.Max(size.X, GalleryStand.LeastWidth);
            if (x > 0 && x + size.X > Area.Width) FinishRow();
            row.Add((clip, area, size, x));
            x += size.X;
        }
        FinishRow();
        return top;

        void FinishRow()
        {
            var tallest = row.Max(stand => stand.Size.Y);
            foreach (var stand in row) Add(stand.Clip, page.Title, stand.Area, stand.Size with { Y = tallest }, new Vector2(stand.X, top + tallest), flipped);
            row.Clear();
            (x, top) = (0, top + tallest);
        }
    }

    /// <summary>The place is that of the lower left corner, relative to the wall's upper left corner.</summary>
    private void Add(Clip clip, string page, Rect area, Vector2 size, Vector2 place, bool flipped)
    {
        var stand = new SceneObject(clip.Name, content);
        stand.Transform.LocalPosition = new Vector3(Area.X + place.X, Area.Top - place.Y, 0);
        var title = clip.Name.StartsWith(page + "_", StringComparison.Ordinal) ? clip.Name[(page.Length + 1)..] : clip.Name;
        stand.Add<GalleryStand>().Show(clip, title, area, size, flipped);
    }
}
