using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Hud;

/// <summary>
/// For what nobody may miss, such as the lamp of a trap or a free command point: a panel that can become transparent does so even more while it covers this.
/// </summary>
[Requires(typeof(Sprite))]
public sealed class SeenThroughPanelsScript : Component
{
    private const float Glow = 16; // its outer part may be covered

    private static readonly List<SeenThroughPanelsScript> all = [];

    private Sprite sprite = null!;

    public static bool IsOneIn(Rect area)
    {
        if (UniqueGameObjects.GetWorldCamera() is not { } camera) return false;
        foreach (var signal in all)
        {
            var seen = signal.sprite.WorldBounds.Grown(-Glow);
            if (area.Overlaps(Rect.Between(camera.WorldToScreen(seen.Position), camera.WorldToScreen(seen.Position + seen.Size)))) return true;
        }
        return false;
    }

    protected override void OnCreate() => sprite = Get<Sprite>()!;

    protected override void OnEnable() => all.Add(this);

    protected override void OnDisable() => all.Remove(this);
}
