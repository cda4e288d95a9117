using Quellmarch.Engine.Sprites;

namespace Quellmarch.Command;

/// <summary>The rectangle around squads that are being selected: a thin light edge and a faint fill.</summary>
public sealed class StandaloneUnitsSelectionView : Component
{
    /// <summary>Stretched squares: the fill, then the left, right, lower and upper edge.</summary>
    public List<Sprite> parts = [];

    /// <summary>The width of the edge in screen pixels.</summary>
    public float edge = 1.5f;

    public bool IsVisible { get; private set; }

    public void Show(Vector2 start, Vector2 end)
    {
        SetVisible(true);
        var (low, high) = (Vector2.Min(start, end), Vector2.Max(start, end));
        var width = edge / UniqueGameObjects.GetWorldCamera()!.Zoom;
        Stretch(parts[0], low, high);
        Stretch(parts[1], low, new Vector2(low.X + width, high.Y));
        Stretch(parts[2], new Vector2(high.X - width, low.Y), high);
        Stretch(parts[3], low, new Vector2(high.X, low.Y + width));
        Stretch(parts[4], new Vector2(low.X, high.Y - width), high);
    }

    public void Hide() => SetVisible(false);

    protected override void OnCreate()
    {
        foreach (var part in parts) part.Object.SetActive(false);
    }

    private static void Stretch(Sprite part, Vector2 low, Vector2 high)
    {
        part.Transform.SetPosition2((low + high) / 2);
        part.Transform.LocalScale = new Vector3((high - low) / part.LocalBounds.Size.ToVector2(), 1);
    }

    private void SetVisible(bool visible)
    {
        if (IsVisible == visible) return;
        IsVisible = visible;
        foreach (var part in parts) part.Object.SetActive(visible);
    }
}
