using Quellmarch.Engine.Drawing;
using Quellmarch.Presentation;

namespace Quellmarch.Battlefield;

/// <summary>Shows an entity to the player only where it is in sight.</summary>
public sealed class VisibleComponent : Component
{
    /// <summary>
    /// For something that doesn't move: once the player has seen it, it stays visible in the fog. Otherwise it would appear and disappear again and
    /// again while squads walk past at the limit of their sight.
    /// </summary>
    public bool isRemembered;

    private SceneObject? target;
    private TargetableBehaviour? targetable;
    private VisibleBoundsProvider? visibleBoundsProvider;
    private VisibleSystem visibleSystem = null!;
    private bool isInsideCamera;
    private bool wasSeen; // in this life

    /// <summary>Paused while the target isn't visible.</summary>
    internal UpdateVisibleAnimatorsOptimizationScript? Sprites { get; set; }

    public bool IsVisible() => VisiblityLayers.IsVisible(target!);

    public bool IsVisibleAndInsideCamera() => IsVisible() && isInsideCamera;

    /// <summary>Shows and hides the target; the default is the component's own object.</summary>
    public void Init(SceneObject target)
    {
        this.target = target;
        targetable = target.Get<TargetableBehaviour>();
        visibleBoundsProvider = targetable != null ? targetable : target.GetInChildren<VisibleBoundsProvider>();
        if (targetable != null) targetable.Visible = this;
    }

    public void Show() => Set(VisiblityLayers.VisibleLayer, true);

    public void Hide() => Set(VisiblityLayers.HiddenLayer, false);

    internal void Check(int watchingPlayer, PlayerVision vision, Camera? worldCamera)
    {
        if (target == null) return; // it was created in this step and starts in the next one
        var position = target.Transform.Position.ToVector2();
        var bounds = Exists(visibleBoundsProvider) ? visibleBoundsProvider.GetBounds() : default;
        isInsideCamera = worldCamera == null || worldCamera.IsRelativeInsideScreen(position, bounds)
            || targetable != null && worldCamera.IsRelativeInsideScreen(position, targetable.bounds); // a flyer's body is far above its place
        var isOwn = targetable != null && targetable.player == watchingPlayer;
        var isSeen = isOwn || isRemembered && wasSeen || vision.Sees(position, bounds);
        wasSeen |= isSeen;
        if (isSeen) Show();
        else Hide();
        if (Sprites != null) Sprites.SetSeen(IsVisibleAndInsideCamera());
    }

    protected override void OnCreate() => visibleSystem = VisibleSystem.GetVisibleSystem();

    protected override void OnEnable() => visibleSystem.AddVisible(this);

    protected override void OnStart()
    {
        if (target == null) Init(Object);
    }

    protected override void OnDisable()
    {
        visibleSystem.RemoveVisible(this);
        wasSeen = false;
        if (target == null) return;
        Show(); // so that its next life begins visible
        if (Sprites != null) Sprites.SetSeen(true);
    }

    private void Set(int layer, bool selectable)
    {
        if (target!.Layer == layer) return;
        target.SetLayerRecursively(layer, Layers.IgnoreRaycast);
        if (targetable != null) targetable.SetSelectable(selectable);
    }
}
