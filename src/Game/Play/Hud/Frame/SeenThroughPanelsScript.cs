using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Hud;

/// <summary>
/// For what nobody may miss, such as the lamp of a trap, the flag of a goal, or the place where something big will land: a panel that can become
/// transparent does so even more while it covers this, and banners appear elsewhere.
/// </summary>
[Requires(typeof(Renderer))]
public sealed class SeenThroughPanelsScript : Component
{
    private const float Glow = 16; // its outer part may be covered

    private static readonly List<SeenThroughPanelsScript> all = [];

    /// <summary>If set, this only counts while somebody is capturing it.</summary>
    public CapturableScript? captured;

    private Renderer picture = null!;

    private bool IsShown => picture.Visible && picture is not IFadable { Alpha: 0 } && (captured == null || captured.IsCapturing());

    /// <summary>Appends the area of each one, in screen points.</summary>
    public static void CollectAreas(List<Rect> into)
    {
        if (UniqueGameObjects.GetWorldCamera() is not { } camera) return;
        foreach (var signal in all)
            if (signal.IsShown) into.Add(camera.WorldToScreen(signal.picture.WorldBounds.Grown(-Glow)));
    }

    protected override void OnCreate() => picture = Get<Renderer>()!;

    protected override void OnEnable() => all.Add(this);

    protected override void OnDisable() => all.Remove(this);
}
