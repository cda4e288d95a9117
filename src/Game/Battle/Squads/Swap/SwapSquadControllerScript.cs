using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>Replaces all members of a squad with those of a different one. The new squad takes over when the last old member is gone.</summary>
public sealed class SwapSquadControllerScript : Component, Poolable
{
    private const float VisionFactor = 0.5f; // for the squad's vision range while no member is there

    /// <summary>Has a <see cref="SwapUnitControllerScript"/>; one is created for each member.</summary>
    public Template swapUnitControllerTemplate = null!;

    private readonly List<SwapUnitControllerScript> units = []; // those whose new member hasn't appeared yet
    private int leaving;                                        // the number of old members that aren't gone yet

    public Event<SwapSquadControllerScript> EventSwapSquadCompleted { get; } = new();

    // Only set during a swap.
    public SquadBehaviour SourceSquad { get; private set; } = null!;
    public SquadBehaviour TargetSquad { get; private set; } = null!;

    /// <summary>The target needs a member in every slot that the source uses. Without members, nothing happens and no event is raised.</summary>
    public void Swap(SquadBehaviour source, SquadBehaviour target, float duration)
    {
        (SourceSquad, TargetSquad) = (source, target);
        ConfigureVision();
        source.SetActive(false, updateUnits: false);
        target.Object.SetActive(false);
        target.SetActive(false, updateUnits: false);
        for (var i = 0; i < source.Count; i++)
        {
            var unit = source.squadSlots[i].unit;
            if (unit == null) continue;
            target.squadSlots[i].position = source.squadSlots[i].position;
            var swap = PoolManager.Spawn(swapUnitControllerTemplate)!.Get<SwapUnitControllerScript>()!;
            units.Add(swap);
            leaving++;
            swap.swapEffectTemplate = source.Get<SquadSwapConfigurationScript>()!.swapUnitEffectTemplate;
            swap.EventSwapUnitSwitchReady.Add(HandleSwapUnitSwitchReady);
            swap.EventSwapUnitCompleted.Add(HandleSwapUnitCompleted);
            swap.Swap(unit.GetUnit()!, target.squadSlots[i].unit!.GetUnit()!, duration);
        }
    }

    /// <summary>If a swap is still running, this ends it.</summary>
    public void OnPooled()
    {
        foreach (var unit in units) PoolManager.ReturnToPoolOrDestroy(unit.Object);
        units.Clear();
        leaving = 0;
        EventSwapSquadCompleted.Clear();
    }

    private void ConfigureVision()
    {
        var vision = Get<FixedUnitVisionScript>();
        var squad = SourceSquad.targetable;
        if (vision == null || squad == null) return;
        vision.playerName = squad.playerName;
        vision.visionRange = squad.visionRange * VisionFactor;
    }

    private void HandleSwapUnitSwitchReady(SwapUnitControllerScript unit)
    {
        if (--leaving > 0) return;
        SourceSquad.Object.SetActive(false);
        TargetSquad.Object.SetActive(true);
        TargetSquad.SetActive(true, updateUnits: false);
        TargetSquad.Order = SourceSquad.Order;
        TargetSquad.MoveFormation(SourceSquad.rallyPoint, showFeedback: false);
    }

    private void HandleSwapUnitCompleted(SwapUnitControllerScript unit)
    {
        units.Remove(unit);
        PoolManager.ReturnToPoolOrDestroy(unit.Object);
        if (units.Count > 0) return;
        // Also for members who have only just appeared.
        if (TargetSquad.Transform.Position.ToVector2().RoundCoordinates() == TargetSquad.rallyPoint.RoundCoordinates())
            TargetSquad.MoveFormation(TargetSquad.rallyPoint, showFeedback: false);
        EventSwapSquadCompleted.Raise(this);
    }
}
