using Quellmarch.Engine.Sprites;

namespace Quellmarch.Squads;

/// <summary>
/// The effect of replacing one unit with another: first it hides the old one, and later, on request, it shows the new one. It returns
/// to its pool after that, or as soon as the swap ends.
/// </summary>
public abstract class SwapUnitEffectScript : Component
{
    /// <summary>The unit that is currently being hidden or shown.</summary>
    protected SceneObject? target;

    public Event<SwapUnitEffectScript> EventSwapOutEffectCompleted { get; } = new();

    /// <summary>Raised when the new unit is visible.</summary>
    public Event<SwapUnitEffectScript> EventSwapInEffectCompleted { get; } = new();

    public SceneObject? GetEffectTarget() => target;

    public void SwapOut()
    {
        target!.Transform.RoundPosition();
        PlaceParts();
        StartAnimationOut();
        target.SetActive(false);
    }

    public void SwapIn()
    {
        PlaceParts();
        StartAnimationIn();
    }

    public virtual void SetTarget(SceneObject target) => this.target = target;

    /// <summary>The duration of both halves in seconds. It can depend on the old unit.</summary>
    public abstract float GetDuration();

    protected abstract void StartAnimationOut();

    protected abstract void StartAnimationIn();

    protected virtual void OnEventSwapOutEffectCompleted() => EventSwapOutEffectCompleted.Raise(this);

    protected virtual void OnEventSwapInEffectCompleted()
    {
        target!.SetActive(true);
        EventSwapInEffectCompleted.Raise(this);
    }

    /// <summary>Removes the listeners, because they only belong to one swap.</summary>
    protected override void OnDisable()
    {
        EventSwapOutEffectCompleted.Clear();
        EventSwapInEffectCompleted.Clear();
    }

    protected static void Play(SpriteAnimator part, Clip clip)
    {
        part.Object.SetActive(true);
        part.PlayFromFrame(clip, 0);
    }

    /// <summary>Makes an object face the same direction as the source.</summary>
    protected static void CopyFlip(SceneObject o, SceneObject source)
    {
        var sprite = o.GetInChildren<Sprite>(includeInactive: true);
        var model = source.GetInChildren<Sprite>(includeInactive: true);
        if (sprite != null && model != null) (sprite.FlipX, sprite.FlipY) = (model.FlipX, model.FlipY);
    }

    // The layers sort each part by its own position in the world, so the effect itself stays at the origin.
    private void PlaceParts()
    {
        Transform.Place(Vector3.Zero);
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Place(target!.Transform.Position);
    }
}
