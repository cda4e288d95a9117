using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Foundation;

public delegate bool IterateListCallback<in T>(T item);

public static partial class Utils
{
    private const float ReferenceDpi = 200;

    private static readonly List<LayerBehaviour> layersTmp = [];

    /// <summary>Lets the layers control the depths of an object and everything below it, or stops that.</summary>
    public static void SetLayerOrderEnabled(SceneObject gameObject, bool enable)
    {
        gameObject.GetAllInChildren(layersTmp);
        foreach (var layer in layersTmp) layer.Enabled = enable;
        layersTmp.Clear();
    }

    /// <summary>Flips an object to look in a direction. Sprites are drawn facing right.</summary>
    public static void SetLookingDirection(SceneObject gameObject, Vector2 direction)
    {
        var sprite = gameObject.Get<Sprite>();
        if (sprite != null) sprite.FlipX = direction.X < 0;
    }

    /// <summary>The component on the object itself or on the nearest parent that has one.</summary>
    public static T? FindComponentInParent<T>(Transform parent) where T : class => parent.Object.GetInParents<T>(includeInactive: true);

    public static void SetComponentEnabled<T>(SceneObject gameObject, bool enabled) where T : Component
    {
        var component = gameObject.Get<T>();
        if (component != null) component.Enabled = enabled;
    }

    /// <summary>Enables or disables the T on the same object.</summary>
    public static void SetComponentEnabled<T>(Component behaviour, bool enabled) where T : Component => SetComponentEnabled<T>(behaviour.Object, enabled);

    /// <summary>The first item for which the callback returns true. The callback can change the list.</summary>
    public static T? IterateList<T>(List<T> list, IterateListCallback<T> callback)
    {
        for (var i = 0; i < list.Count; i++)
            if (list[i] is var item && callback(item)) return item;
        return default;
    }

    public static Color ColorFromInt(int r, int g, int b) => new(r / 255f, g / 255f, b / 255f, 1);

    /// <summary>How far a view (center and size) has to move to show all of the other rectangle.</summary>
    public static Vector2 CalculateCameraAdjustVector(Vector2 p0, Vector2 s0, Vector2 p1, Vector2 s1)
    {
        return new Vector2(Adjust(p0.X, s0.X, p1.X, s1.X), Adjust(p0.Y, s0.Y, p1.Y, s1.Y));

        static float Adjust(float view, float viewSize, float other, float size) => view < other
            ? Math.Max(0, other + size / 2 - (view + viewSize / 2))
            : Math.Min(0, other - size / 2 - (view - viewSize / 2));
    }

    /// <summary>Converts a threshold given in pixels of a 200 dpi screen.</summary>
    public static int AdaptDragThresholdToResolution(int threshold) =>
        Screen.Dpi <= 0 ? threshold : (int)MathF.Ceiling(Screen.Dpi * threshold / ReferenceDpi);
}
