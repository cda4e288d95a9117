using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>Has all members of a squad give way to those of another, which takes over once the last of the old ones is gone.</summary>
public class SwapSquadControllerScript : Component, Poolable
{
    private const float VisionFactor = 0.5f; // of what the squad sees, for as long as nobody is there

    /// <summary>A <see cref="SwapUnitControllerScript"/> for each member.</summary>
    public Template swapUnitControllerTemplate = null!;

    private readonly List<SwapUnitControllerScript> units = []; // whose new member isn't there yet
    private int leaving;                                        // whose old member isn't gone yet

    public Event<SwapSquadControllerScript> EventSwapSquadCompleted { get; } = new();

    // During a swap.
    public SquadBehaviour SourceSquad { get; private set; } = null!;
    public SquadBehaviour TargetSquad { get; private set; } = null!;

    /// <summary>The target has somebody wherever the source has. Without members nothing happens, and nothing is told.</summary>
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

    public void OnSpawned() { }

    /// <summary>Also in the middle of a swap, which ends then.</summary>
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
        TargetSquad.ChangeSquadPosition(SourceSquad.rallyPoint, TargetSquad.squadSlots, showFeedback: false);
    }

    private void HandleSwapUnitCompleted(SwapUnitControllerScript unit)
    {
        units.Remove(unit);
        PoolManager.ReturnToPoolOrDestroy(unit.Object);
        if (units.Count > 0) return;
        // Nobody sent it elsewhere meanwhile.
        if (TargetSquad.Transform.Position.ToVector2().RoundCoordinates() == TargetSquad.rallyPoint.RoundCoordinates())
            TargetSquad.ChangeSquadPosition(SourceSquad.rallyPoint, TargetSquad.squadSlots, showFeedback: false);
        EventSwapSquadCompleted.Raise(this);
    }
}
