using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Units;

/// <summary>An ability that is shown in three parts. It says itself when the next one begins.</summary>
public interface AnimatedAbility
{
    void StartCompleted();
    void MiddleCompleted();
    void EndCompleted();

    /// <summary>The moment at which it takes effect.</summary>
    void OnActionEvent();
}

/// <summary>Shows an ability. A part that has no picture is passed over.</summary>
public abstract class AbilityAnimationDelegateBase : Component
{
    public abstract void PlayStart(AnimatedAbility ability);
    public abstract void PlayMiddle(AnimatedAbility ability);
    public abstract void PlayEnd(AnimatedAbility ability);

    /// <summary>Where its shot begins, from the unit.</summary>
    public abstract Vector3 GetAttackOffset();
    public abstract void SetLookingDirection(Vector2 direction);

    /// <summary>What is still to come of it doesn't.</summary>
    public abstract void Stop();
}
