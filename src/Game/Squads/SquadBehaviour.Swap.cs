using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Squads;

// It becomes a squad of another kind, where it stands.
public partial class SquadBehaviour
{
    private SwapSquadControllerScript? swap; // while it runs

    /// <summary>It takes part in a swap, as the old squad or as the new one.</summary>
    public bool isSwapping { get; private set; }

    /// <summary>This squad, and the one that comes in its place.</summary>
    public Event<SquadBehaviour, SquadBehaviour> EventSquadSwapStarted { get; } = new();

    /// <summary>It changed its armor: this squad, and the one that came in its place.</summary>
    public Event<SquadBehaviour, SquadBehaviour> EventSquadSwapCompleted { get; } = new();

    /// <summary>Called home or into other armor: of two such orders the first counts.</summary>
    public bool IsLeaving => isTeleporting || isSwapping
        || Get<SquadRecallActionScript>() is { } recall && recall.ShouldRecall
        || Get<SquadSwapActionScript>() is { } swap && swap.ShouldSwap;

    public bool CanSwap() => !IsLeaving && HasUnits();

    /// <summary>Everybody in it gives way to somebody of the new kind. False if there is nobody, or nobody may come.</summary>
    public bool Swap(Template targetSquadTemplate, float swapDuration)
    {
        if (isSwapping || isTeleporting || !HasUnits() || Get<SquadSwapConfigurationScript>() is not { } how) return false;
        EndBeams();
        tauntsDelegate.PlaySwap();
        StopSquadForTeleport();
        var target = PoolManager.Spawn(targetSquadTemplate)!.Get<SquadBehaviour>()!;
        target.Transform.Place(Transform.Position);
        target.ConfigureFrom(this);
        swap = target.swap = PoolManager.Spawn(how.swapQuadControllerTemplate)!.Get<SwapSquadControllerScript>()!;
        swap.Transform.Place(Transform.Position);
        swap.EventSwapSquadCompleted.Add(HandleSwapSquadCompleted);
        isSwapping = target.isSwapping = true;
        target.Init();
        swap.Swap(this, target, swapDuration);
        OnEventSquadSwapStarted(this, target);
        return true;
    }

    protected virtual void OnEventSquadSwapStarted(SquadBehaviour source, SquadBehaviour target) => EventSquadSwapStarted.Raise(source, target);

    protected virtual void OnEventSquadSwapCompleted(SquadBehaviour source, SquadBehaviour target)
    {
        if (player != null) player.OnSquadSwap(source, target);
        EventSquadSwapCompleted.Raise(source, target);
    }

    /// <summary>Takes over the formation and the places that are taken in it.</summary>
    private void ConfigureFrom(SquadBehaviour source)
    {
        if (targetable != null && source.targetable != null) targetable.ChangePlayer(source.targetable.playerName);
        SetUnitsPositions(source.squadSlots);
        for (var i = 0; i < source.Count; i++)
            if (source.squadSlots[i].unit != null) squadSlots[i].SetUnit(PoolManager.Spawn(unit!));
        ResetTauntSound();
        ConfigureUnits();
    }

    // Both still count as swapping when the old one ends: its command points have passed on to the new one.
    private void HandleSwapSquadCompleted(SwapSquadControllerScript controller)
    {
        var target = controller.TargetSquad;
        swap = target.swap = null;
        OnEventSquadSwapCompleted(this, target);
        DismissSquad(playSound: false);
        isSwapping = target.isSwapping = false;
        target.PlayMoveTauntSound();
        PoolManager.ReturnToPoolOrDestroy(controller.Object);
    }

    /// <summary>Whichever of the two ends before its time takes the other with it, which gives back no command points of its own.</summary>
    private void EndSwap()
    {
        if (swap == null) return;
        var other = swap.SourceSquad == this ? swap.TargetSquad : swap.SourceSquad;
        PoolManager.ReturnToPoolOrDestroy(swap.Object);
        swap = other.swap = null;
        other.DismissSquad(playSound: false);
        isSwapping = other.isSwapping = false;
    }
}
