using System.Numerics;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>An attack with a magazine that <see cref="ReloadAttackBehaviour"/> refills.</summary>
public abstract class ReloadableActionBehaviour : ActionBehaviour
{
    public virtual bool ShouldReload() => false;

    /// <summary>Fills the magazine at once.</summary>
    public virtual void Reload() { }

    public virtual Vector2 GetFireDirection() => Vector2.Zero;

    /// <summary>Turns the unit's picture to whom it fires at.</summary>
    public virtual void FaceTarget() { }

    /// <summary>Seconds that a shot takes. They count as part of the configured reload time.</summary>
    public virtual float AttackDuration => 0;
}
