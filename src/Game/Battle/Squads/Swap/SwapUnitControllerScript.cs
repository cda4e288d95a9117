using Quellmarch.Engine.Sprites;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>Replaces one unit with another: the effect hides the old one, waits for the remaining time, and shows the new one.</summary>
public sealed class SwapUnitControllerScript : Component, Poolable
{
    /// <summary>Used for the next swap.</summary>
    [NotAuthored] public Template swapEffectTemplate = null!;

    private SwapUnitEffectScript? swapUnitEffect;
    private float waiting; // seconds between the two halves

    /// <summary>Raised when the old unit is gone.</summary>
    public Event<SwapUnitControllerScript> EventSwapUnitSwitchReady { get; } = new();

    /// <summary>Raised when the new unit is active.</summary>
    public Event<SwapUnitControllerScript> EventSwapUnitCompleted { get; } = new();

    // Only set during a swap.
    public UnitScript SourceUnit { get; private set; } = null!;
    public UnitScript TargetUnit { get; private set; } = null!;

    /// <summary>Lasts for the given time, or longer if the effect needs it.</summary>
    public void Swap(UnitScript source, UnitScript target, float duration)
    {
        (SourceUnit, TargetUnit) = (source, target);
        source.SetActive(false);
        target.Object.SetActive(false);
        target.Transform.Place(source.Transform.Position);
        if (target.Get<UnitSwapScript>() is { } swap && source.Get<UnitSwapScript>() is { } old) swap.ConfigureFrom(old);

        swapUnitEffect = PoolManager.Spawn(swapEffectTemplate)!.Get<SwapUnitEffectScript>()!;
        swapUnitEffect.EventSwapOutEffectCompleted.Add(HandleSwapOutEffectCompleted);
        swapUnitEffect.EventSwapInEffectCompleted.Add(HandleSwapInEffectCompleted);
        swapUnitEffect.SetTarget(source.Object);
        waiting = duration - swapUnitEffect.GetDuration();
        swapUnitEffect.SwapOut();
    }

    /// <summary>If a swap is still running, this ends it.</summary>
    public void OnPooled()
    {
        EndEffect();
        EventSwapUnitSwitchReady.Clear();
        EventSwapUnitCompleted.Clear();
    }

    private void HandleSwapOutEffectCompleted(SwapUnitEffectScript effect)
    {
        TargetUnit.SetActive(false);
        EventSwapUnitSwitchReady.Raise(this);
        if (waiting > 0) Work.Call(Object, waiting, PlaySwapInAnimation);
        else PlaySwapInAnimation();
    }

    private void PlaySwapInAnimation()
    {
        swapUnitEffect!.SetTarget(TargetUnit.Object);
        swapUnitEffect.SwapIn();
    }

    private void HandleSwapInEffectCompleted(SwapUnitEffectScript effect)
    {
        TargetUnit.SetActive(true);
        TargetUnit.GetInChildren<Sprite>()?.Color = Color.White;
        TargetUnit.Get<IdleBehaviour>()?.PlayIdleAnimation(); // a unit from the pool has no picture yet
        EndEffect();
        EventSwapUnitCompleted.Raise(this);
    }

    private void EndEffect()
    {
        if (swapUnitEffect != null) PoolManager.ReturnToPoolOrDestroy(swapUnitEffect.Object);
        swapUnitEffect = null;
    }
}
