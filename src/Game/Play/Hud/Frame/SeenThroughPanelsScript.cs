using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Hud;

/// <summary>
/// For what nobody may miss, such as the lamp of a trap, a free command point or the flag of a goal: a panel that can become transparent does so even
/// more while it covers this, and banners appear elsewhere.
/// </summary>
[Requires(typeof(Sprite))]
public sealed class SeenThroughPanelsScript : Component
{
    private const float Glow = 16; // its outer part may be covered

    private static readonly List<SeenThroughPanelsScript> all = [];

    private Sprite sprite = null!;

    /// <summary>Appends the area of each one, in screen points.</summary>
    public static void CollectAreas(List<Rect> into)
    {
        if (UniqueGameObjects.GetWorldCamera() is not { } camera) return;
        foreach (var signal in all)
            if (signal.sprite.Visible && signal.sprite.Alpha > 0) into.Add(camera.WorldToScreen(signal.sprite.WorldBounds.Grown(-Glow)));
    }

    protected override void OnCreate() => sprite = Get<Sprite>()!;

    protected override void OnEnable() => all.Add(this);

    protected override void OnDisable() => all.Remove(this);
}
