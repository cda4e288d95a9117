using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Squads;

/// <summary>
/// How one unit gives way to another, where it stands: first it hides the old one, and later, when it is told, it shows the new
/// one. It goes back to its pool afterwards, or whenever the swap ends early.
/// </summary>
public abstract class SwapUnitEffectScript : Component
{
    /// <summary>Whom the present half is about.</summary>
    protected SceneObject? target;

    public Event<SwapUnitEffectScript> EventSwapOutEffectCompleted { get; } = new();
    public Event<SwapUnitEffectScript> EventSwapInEffectCompleted { get; } = new();

    public SceneObject? GetEffectTarget() => target;

    public void SwapOut() => StartAnimationOut();

    public void SwapIn() => StartAnimationIn();

    public virtual void SetTarget(SceneObject target) => this.target = target;

    public abstract void StartAnimationOut();

    public abstract void StartAnimationIn();

    /// <summary>Of both halves, in seconds.</summary>
    public abstract float GetDuration();

    protected virtual void OnEventSwapOutEffectCompleted() => EventSwapOutEffectCompleted.Raise(this);

    /// <summary>From here on the new unit is seen.</summary>
    protected virtual void OnEventSwapInEffectCompleted()
    {
        if (target != null) target.SetActive(true);
        EventSwapInEffectCompleted.Raise(this);
    }

    protected static void CopyFlip(SceneObject o, SceneObject source)
    {
        if (o.GetInChildren<Sprite>(includeInactive: true) is var sprite && sprite != null
            && source.GetInChildren<Sprite>(includeInactive: true) is var model && model != null)
            (sprite.FlipX, sprite.FlipY) = (model.FlipX, model.FlipY);
    }
}
