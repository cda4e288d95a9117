using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Developer.Gallery;

/// <summary>The clips of one page, side by side in rows.</summary>
internal sealed class GalleryWall : Component
{
    private const float ScrollStep = 80;

    private SceneObject? content;
    private float height, scrolled;

    /// <summary>The part of the screen for it, around the camera.</summary>
    [NotAuthored] public Rect Area;

    public void Show(GalleryPage page, bool flipped)
    {
        if (content != null) content.Destroy();
        content = new SceneObject("content", Object);
        var area = GalleryStand.AreaOf(page.Clips);
        var cell = GalleryStand.SizeFor(area);
        var columns = Math.Max(1, (int)(Area.Width / cell.X));
        cell.X = Area.Width / columns;
        for (var i = 0; i < page.Clips.Count; i++)
        {
            var clip = page.Clips[i];
            var stand = new SceneObject(clip.Name, content);
            stand.Transform.LocalPosition = new Vector3(Area.X + i % columns * cell.X, Area.Top - (i / columns + 1) * cell.Y, 0);
            var title = clip.Name.StartsWith(page.Title + "_", StringComparison.Ordinal) ? clip.Name[(page.Title.Length + 1)..] : clip.Name;
            stand.Add<GalleryStand>().Show(clip, title, area, cell, flipped);
        }
        height = (page.Clips.Count + columns - 1) / columns * cell.Y;
        Scroll(-scrolled / ScrollStep);
    }

    /// <summary>Down for positive steps.</summary>
    public void Scroll(float steps)
    {
        scrolled = Math.Clamp(scrolled + steps * ScrollStep, 0, Math.Max(0, height - Area.Height));
        if (content != null) content.Transform.LocalPosition = new Vector3(0, scrolled, 0);
    }
}
