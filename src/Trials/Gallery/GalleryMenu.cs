using Quellmarch.Engine.Text;

namespace Quellmarch.Developer;

/// <summary>The titles of the pages in a column. The selected one stays in the center.</summary>
internal sealed class GalleryMenu : Component
{
    private const float LineHeight = 17;

    private static readonly Color chosenColor = Color.FromHex(0xFFD040), otherColor = Color.FromHex(0xD8DCE8);

    private TextMesh[] lines = [];
    private IReadOnlyList<GalleryPage> pages = [];
    private int first, chosen;

    /// <summary>The area on the screen, relative to the camera.</summary>
    [NotAuthored] public Rect Area;

    public void Begin(IReadOnlyList<GalleryPage> pages)
    {
        this.pages = pages;
        var panel = Object.Add<GalleryPanel>();
        (panel.Area, panel.Color) = (Area, GalleryPanel.Dark);
        lines = new TextMesh[(int)(Area.Height / LineHeight)];
        for (var i = 0; i < lines.Length; i++)
        {
            var line = lines[i] = new SceneObject("line", Object).Add<TextMesh>();
            line.Style = new TextStyle { Size = 12.5f, Align = TextAlign.Left, Wraps = false };
            line.Transform.LocalPosition = new Vector3(Area.X + 10, Area.Top - (i + 0.5f) * LineHeight, -1);
        }
    }

    public void Choose(int page)
    {
        chosen = page;
        first = Math.Clamp(page - lines.Length / 2, 0, Math.Max(0, pages.Count - lines.Length));
        for (var i = 0; i < lines.Length; i++)
        {
            lines[i].Text = first + i < pages.Count ? pages[first + i].Title : "";
            lines[i].Color = first + i == chosen ? chosenColor : otherColor;
        }
    }

    /// <summary>The page whose title is at a point, or −1.</summary>
    public int PageAt(Vector2 point)
    {
        if (!Area.Contains(point)) return -1;
        var page = first + (int)((Area.Top - point.Y) / LineHeight);
        return page < pages.Count ? page : -1;
    }
}
