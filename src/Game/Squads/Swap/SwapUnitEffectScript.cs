using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Squads;

/// <summary>
/// How one unit gives way to another where it stands: first it hides the old one, and later, when it is told, it shows the new
/// one. It goes back to its pool afterwards, or as soon as the swap ends.
/// </summary>
public abstract class SwapUnitEffectScript : Component
{
    /// <summary>Whom the present half is about.</summary>
    protected SceneObject? target;

    public Event<SwapUnitEffectScript> EventSwapOutEffectCompleted { get; } = new();

    /// <summary>The new unit is seen.</summary>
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

    /// <summary>Of both halves, in seconds. It may depend on the old unit.</summary>
    public abstract float GetDuration();

    protected abstract void StartAnimationOut();

    protected abstract void StartAnimationIn();

    protected virtual void OnEventSwapOutEffectCompleted() => EventSwapOutEffectCompleted.Raise(this);

    protected virtual void OnEventSwapInEffectCompleted()
    {
        target!.SetActive(true);
        EventSwapInEffectCompleted.Raise(this);
    }

    /// <summary>Whoever listened did so for one swap.</summary>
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

    /// <summary>It looks where the other one looks.</summary>
    protected static void CopyFlip(SceneObject o, SceneObject source)
    {
        var sprite = o.GetInChildren<Sprite>(includeInactive: true);
        var model = source.GetInChildren<Sprite>(includeInactive: true);
        if (sprite != null && model != null) (sprite.FlipX, sprite.FlipY) = (model.FlipX, model.FlipY);
    }

    // The layers order each part by its own place in the world, so the effect itself stays at the origin.
    private void PlaceParts()
    {
        Transform.Place(Vector3.Zero);
        for (var i = 0; i < Transform.ChildCount; i++) Transform.Child(i).Place(target!.Transform.Position);
    }
}
