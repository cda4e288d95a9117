namespace Quellmarch.Squads;

// Swapping the squad for one of a different type, in the same place.
public partial class SquadBehaviour
{
    private SwapSquadControllerScript? swap; // only set during a swap

    /// <summary>Whether it takes part in a swap, either as the old or as the new squad.</summary>
    public bool isSwapping { get; private set; }

    /// <summary>Passes this squad and its replacement.</summary>
    public Event<SquadBehaviour, SquadBehaviour> EventSquadSwapStarted { get; } = new();

    /// <summary>Raised when the squad has changed its armor; passes this squad and its replacement.</summary>
    public Event<SquadBehaviour, SquadBehaviour> EventSquadSwapCompleted { get; } = new();

    /// <summary>True if the squad was sent home or ordered to change its armor. If both are ordered, only the first counts.</summary>
    public bool IsLeaving => isTeleporting || isSwapping
        || Get<SquadRecallActionScript>() is { } recall && recall.ShouldRecall
        || Get<SquadSwapActionScript>() is { } swap && swap.ShouldSwap;

    public bool CanSwap() => !IsLeaving && HasUnits();

    /// <summary>Replaces each member with one of the new type. Returns false if there are no members or new ones aren't allowed.</summary>
    public bool Swap(Template targetSquadTemplate, float swapDuration)
    {
        if (isSwapping || isTeleporting || !HasUnits() || Get<SquadSwapConfigurationScript>() is not { } how) return false;
        EndBeams();
        if (GetMeetingPoint(null) is var here && Vector2.Distance(here, rallyPoint) > separation) rallyPoint = here;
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

    protected virtual void OnEventSquadSwapStarted(SquadBehaviour source, SquadBehaviour target)
    {
        if (player != null) player.OnSquadSwapStarted(source, target);
        EventSquadSwapStarted.Raise(source, target);
    }

    protected virtual void OnEventSquadSwapCompleted(SquadBehaviour source, SquadBehaviour target)
    {
        if (player != null) player.OnSquadSwap(source, target);
        EventSquadSwapCompleted.Raise(source, target);
    }

    /// <summary>Copies the formation and which of its slots are occupied.</summary>
    private void ConfigureFrom(SquadBehaviour source)
    {
        if (targetable != null && source.targetable != null) targetable.ChangePlayer(source.targetable.playerName);
        SetUnitsPositions(source.squadSlots);
        for (var i = 0; i < source.Count; i++)
            if (source.squadSlots[i].unit != null) squadSlots[i].SetUnit(PoolManager.Spawn(unit!));
        ResetTauntSound();
        ConfigureUnits();
    }

    // Both still count as swapping when the old squad ends, because its command points have been transferred to the new one.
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

    /// <summary>If one of the two squads ends during the swap, the other one ends too, but doesn't return any command points.</summary>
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
