
namespace Quellmarch.Squads;

/// <summary>Swaps a squad for one of a different type, in the same place. During the swap, both count as swapping.</summary>
public static class SquadSwap
{
    extension(SquadBehaviour squad)
    {
        /// <summary>True if the squad was sent home or ordered to change its armor. If both are ordered, only the first counts.</summary>
        public bool IsLeaving => squad.IsTeleporting || squad.isSwapping
            || squad.Get<SquadRecallActionScript>() is { ShouldRecall: true } || squad.Get<SquadSwapActionScript>() is { ShouldSwap: true };

        /// <summary>During a swap, the one of the two squads that will remain; null at all other times.</summary>
        public SquadBehaviour? Successor => squad.swap is { Exists: true } swap ? swap.TargetSquad : null;

        public bool CanSwap() => !squad.IsLeaving && squad.HasUnits();

        /// <summary>Replaces each member with one of the new type. Returns false if there are no members or new ones aren't allowed.</summary>
        public bool Swap(Template targetSquadTemplate, float swapDuration)
        {
            if (squad.isSwapping || squad.IsTeleporting || !squad.HasUnits() || squad.Get<SquadSwapConfigurationScript>() is not { } how) return false;
            squad.EndBeams();
            var here = squad.GetMeetingPoint();
            if (Vector2.Distance(here, squad.rallyPoint) > squad.separation) squad.rallyPoint = here;
            squad.tauntsDelegate.PlaySwap();
            squad.StopSquadForTeleport();
            var target = PoolManager.Spawn(targetSquadTemplate)!.Get<SquadBehaviour>()!;
            target.Transform.Place(squad.Transform.Position);
            FillFrom(squad, target);
            var swap = squad.swap = target.swap = PoolManager.Spawn(how.swapQuadControllerTemplate)!.Get<SwapSquadControllerScript>()!;
            swap.Transform.Place(squad.Transform.Position);
            swap.EventSwapSquadCompleted.Add(HandleSwapSquadCompleted);
            squad.isSwapping = target.isSwapping = true;
            target.Init();
            swap.Swap(squad, target, swapDuration);
            if (squad.player != null) squad.player.OnSquadSwapStarted(squad, target);
            squad.EventSquadSwapStarted.Raise(squad, target);
            return true;
        }

        /// <summary>If one of the two squads ends during the swap, the other one ends too, but doesn't return any command points.</summary>
        internal void EndSwap()
        {
            if (squad.swap is not { Exists: true } swap) return;
            var other = swap.SourceSquad == squad ? swap.TargetSquad : swap.SourceSquad;
            PoolManager.ReturnToPoolOrDestroy(swap.Object);
            squad.swap = other.swap = null;
            other.DismissSquad(playSound: false);
            squad.isSwapping = other.isSwapping = false;
        }
    }

    /// <summary>Copies the formation and which of its slots are occupied.</summary>
    private static void FillFrom(SquadBehaviour source, SquadBehaviour target)
    {
        if (target.targetable != null && source.targetable != null) target.targetable.ChangePlayer(source.targetable.playerName);
        target.SetUnitsPositions(source.squadSlots);
        for (var i = 0; i < source.Count; i++)
            if (source.squadSlots[i].unit != null) target.squadSlots[i].SetUnit(PoolManager.Spawn(target.unit!));
        target.ResetTauntSound();
        target.ConfigureUnits();
    }

    // Both still count as swapping when the old squad ends, because its command points have been transferred to the new one.
    private static void HandleSwapSquadCompleted(SwapSquadControllerScript swap)
    {
        var (source, target) = (swap.SourceSquad, swap.TargetSquad);
        source.swap = target.swap = null;
        if (source.player != null) source.player.OnSquadSwap(source, target);
        source.EventSquadSwapCompleted.Raise(source, target);
        source.DismissSquad(playSound: false);
        source.isSwapping = target.isSwapping = false;
        target.PlayMoveTauntSound();
        PoolManager.ReturnToPoolOrDestroy(swap.Object);
    }
}
