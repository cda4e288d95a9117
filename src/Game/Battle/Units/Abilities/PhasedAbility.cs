namespace Quellmarch.Units;

/// <summary>
/// The usual ability with pictures. It is shown in up to three consecutive phases, and takes effect at an event of their clips, which are
/// in a data asset. After an interruption it ignores these events.
/// </summary>
public abstract class PhasedAbility : GenericAbilityBase, AnimatedAbility
{
    public AbilityAnimationDelegateBase abilityAnimation = null!;

    public override void OnStartRunning() => abilityAnimation.PlayStart(this);

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        abilityAnimation.Stop();
    }

    public void StartCompleted()
    {
        if (isActive) AfterStart();
    }

    public void MiddleCompleted()
    {
        if (isActive) AfterMiddle();
    }

    public void EndCompleted()
    {
        if (isActive) StopRunning();
    }

    public void OnActionEvent()
    {
        if (isActive) TakeEffect();
    }

    protected virtual void AfterStart() => abilityAnimation.PlayMiddle(this);

    protected virtual void AfterMiddle() => abilityAnimation.PlayEnd(this);

    protected abstract void TakeEffect();
}
