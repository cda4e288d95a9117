using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>An attack with a magazine that <see cref="ReloadAttackBehaviour"/> refills.</summary>
public abstract class ReloadableActionBehaviour : ActionBehaviour
{
    public virtual bool ShouldReload() => false;

    /// <summary>Refills the magazine immediately.</summary>
    public virtual void Reload() { }

    public virtual Vector2 GetFireDirection() => Vector2.Zero;

    /// <summary>Turns the unit's picture toward its target.</summary>
    public virtual void FaceTarget() { }

    /// <summary>The duration of a shot in seconds. It is a part of the configured reload time.</summary>
    public virtual float AttackDuration => 0;
}
