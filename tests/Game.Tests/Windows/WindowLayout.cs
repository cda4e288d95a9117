using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;

namespace Quellmarch.Game.Tests.Windows;

/// <summary>Looks for texts and buttons in a window that are cut off or overlap.</summary>
internal static class WindowLayout
{
    private const float Tolerance = 1.5f;

    public static readonly (int Width, int Height)[] Shapes = [(1024, 768), (1280, 720), (1920, 1080), (3440, 1440)];

    public static IEnumerable<string> FindFaults(SceneObject window)
    {
        var screen = new Rect(0, 0, Screen.Width, Screen.Height).Grown(Tolerance);
        var elements = new List<(Component Of, Rect Area)>();
        var labels = new List<Label>();
        window.GetAllInChildren(labels);
        foreach (var label in labels)
        {
            if (label.Text == "" || !IsSeen(label)) continue;
            var (text, box) = (TextArea(label), label.Rect.Area.Grown(Tolerance));
            if (!Holds(box, text)) yield return $"{label.Object.Path}: \"{label.Text}\" is larger than its place";
            elements.Add((label, OnScreen(label, text)));
        }

        AddControls<Button>(window, elements);
        AddControls<Toggle>(window, elements);
        AddControls<Slider>(window, elements);
        foreach (var (of, area) in elements)
            if (!Holds(screen, area)) yield return $"{of.Object.Path} is cut off: {area}";
        for (var i = 0; i < elements.Count; i++)
            for (var j = i + 1; j < elements.Count; j++)
                if (!AreRelated(elements[i].Of, elements[j].Of) && elements[i].Area.Shared(elements[j].Area) is { Width: > Tolerance, Height: > Tolerance })
                    yield return $"{elements[i].Of.Object.Path} lies on {elements[j].Of.Object.Path}";
    }

    private static void AddControls<T>(SceneObject window, List<(Component, Rect)> elements) where T : Component
    {
        var controls = new List<T>();
        window.GetAllInChildren(controls);
        foreach (var control in controls)
        {
            var area = OnScreen(control, control.Get<RectTransform>()!.Area);
            if (IsSeen(control) && area.Width < Screen.Width - 1) elements.Add((control, area)); // an element that covers everything is behind the window
        }
    }

    private static bool IsSeen(Component element)
    {
        for (var place = element.Transform; place != null; place = place.Parent)
            if (place.Object.Get<CanvasGroup>() is CanvasGroup { Alpha: <= 0 } || place.WorldScale.X == 0) return false;
        return element.IsActiveAndEnabled;
    }

    private static bool Holds(Rect outer, Rect inner) => inner.X >= outer.X && inner.Y >= outer.Y && inner.Right <= outer.Right && inner.Top <= outer.Top;

    private static bool AreRelated(Component a, Component b) => IsAbove(a, b) || IsAbove(b, a);

    private static bool IsAbove(Component a, Component b)
    {
        for (var place = b.Transform; place != null; place = place.Parent)
            if (place == a.Transform) return true;
        return false;
    }

    /// <summary>The area of the letters in their box.</summary>
    private static Rect TextArea(Label label)
    {
        var (box, size, style) = (label.Rect.Area, label.Layout.Size, label.Style);
        var x = style.Align switch { TextAlign.Left => box.X, TextAlign.Right => box.Right - size.X, _ => box.Center.X - size.X / 2 };
        var y = style.Anchor switch { TextAnchor.Top => box.Top - size.Y, TextAnchor.Bottom => box.Y, _ => box.Center.Y - size.Y / 2 };
        return new Rect(x, y, size.X, size.Y);
    }

    private static Rect OnScreen(Component element, Rect area)
    {
        var (place, scale) = (element.Transform.Position, element.Transform.WorldScale);
        return new Rect(place.X + area.X * scale.X, place.Y + area.Y * scale.Y, area.Width * scale.X, area.Height * scale.Y);
    }
}
