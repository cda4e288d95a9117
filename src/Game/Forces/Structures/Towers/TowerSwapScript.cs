using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>
/// Rays that cover the change from one structure to another, or the appearance of a new one. Events tell when to hide the old
/// structure and when to show the new one, which then fades in.
/// </summary>
public sealed class TowerSwapScript : Component
{
    private const string SwapClip = "army_tower_swap", RayClip = "army_tower_swap_effect";
    private const float RayOverlap = 0.2f; // the fraction of a ray's duration before the next one starts

    public SpriteAnimator animator = null!;

    /// <summary>These play in turn.</summary>
    public List<SpriteAnimator> rays = [];

    // In seconds.
    public float raysFadeInTime = 0.1f;
    public float raysFadeOutTime = 0.1f;
    public float towerFadeInTime = 0.15f;
    public Easing towerFadeInTweenType = Easing.CubicOut;

    private readonly Accumulator rayCooldown = new();
    private readonly List<Sprite> sprites = [];
    private Clip animationSwapClip = null!, animationRayClip = null!;
    private SceneObject? sourceTower, targetTower;
    private int currentRay;

    public Event<TowerSwapScript> EventSourceTowerDisappear { get; } = new();
    public Event<TowerSwapScript> EventTargetTowerAppear { get; } = new();
    public Event<TowerSwapScript> EventSwapCompleted { get; } = new();

    public SceneObject? GetSourceTower() => sourceTower;
    public SceneObject? GetTargetTower() => targetTower;

    public void Swap(SceneObject? source, SceneObject target)
    {
        if (animator.IsPlaying(animationSwapClip)) return;
        (sourceTower, targetTower) = (source, target);
        var shown = source != null ? source : target;
        Transform.Place(shown.Transform.Position);
        if (Get<LayerBehaviour>() is { } layer)
            layer.yAdjust = (shown.Get<LayerBehaviour>() is { } order ? order.yAdjust : 0) + 1;
        animator.PlayFromFrame(animationSwapClip, 0);
        foreach (var ray in rays) Fade(ray.Object, 1, raysFadeInTime).From(0);
    }

    protected override void OnCreate()
    {
        animationSwapClip = SpriteCache.Instance.GetAnimation(SwapClip);
        animationRayClip = SpriteCache.Instance.GetAnimation(RayClip);
        rayCooldown.total = animationRayClip.Duration * RayOverlap;
        animator.FrameEvent.Add(OnFrameEvent);
        animator.Completed.Add((_, _) => EventSwapCompleted.Raise(this));
    }

    /// <summary>Removes the listeners, because they only belong to one swap.</summary>
    protected override void OnDisable()
    {
        EventSourceTowerDisappear.Clear();
        EventTargetTowerAppear.Clear();
        EventSwapCompleted.Clear();
    }

    protected override void OnPhysicsStep()
    {
        rayCooldown.Increase(Time.Delta);
        if (!rayCooldown.IsFull() || rays.Count == 0) return;
        rayCooldown.Reset();
        if (!animator.IsPlaying(animationSwapClip) || animationSwapClip.Frames.Length - animator.CurrentFrame < animationRayClip.Frames.Length) return;
        rays[currentRay].PlayFromFrame(animationRayClip, 0);
        currentRay = (currentRay + 1) % rays.Count;
    }

    private static Tween Fade(SceneObject o, float alpha, float seconds)
    {
        Work.Cancel(o);
        return Tween.Alpha(o, alpha, seconds);
    }

    private void OnFrameEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (clip.Frames[frame].EventInfo == "start") EventSourceTowerDisappear.Raise(this);
        if (clip.Frames[frame].EventInfo != "end") return;
        EventTargetTowerAppear.Raise(this);
        sprites.Clear();
        if (targetTower != null) targetTower.GetAllInChildren(sprites);
        foreach (var sprite in sprites) Fade(sprite.Object, 1, towerFadeInTime).From(0).Ease(towerFadeInTweenType);
        foreach (var ray in rays) Fade(ray.Object, 0, raysFadeOutTime);
    }
}
