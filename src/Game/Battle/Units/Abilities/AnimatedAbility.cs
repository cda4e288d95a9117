namespace Quellmarch.Units;

/// <summary>An ability that is shown in three phases. It decides itself when the next one begins.</summary>
public interface AnimatedAbility
{
    void StartCompleted();
    void MiddleCompleted();
    void EndCompleted();

    /// <summary>Called when the ability takes effect.</summary>
    void OnActionEvent();
}

/// <summary>Shows an ability. Phases without a clip are skipped.</summary>
public abstract class AbilityAnimationDelegateBase : Component
{
    public abstract void PlayStart(AnimatedAbility ability);
    public abstract void PlayMiddle(AnimatedAbility ability);
    public abstract void PlayEnd(AnimatedAbility ability);

    /// <summary>The origin of its shot, relative to the unit.</summary>
    public abstract Vector3 GetAttackOffset();
    public abstract void SetLookingDirection(Vector2 direction);

    /// <summary>Cancels everything that hasn't been shown yet.</summary>
    public abstract void Stop();
}
