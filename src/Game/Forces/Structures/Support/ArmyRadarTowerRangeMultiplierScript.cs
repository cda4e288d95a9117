using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;

namespace Quellmarch.Structures;

/// <summary>
/// Increases the attack and vision range of a refinery's towers, and the refinery's own vision range. The effect is renewed every
/// second, so new towers get it quickly, and it ends soon after the radar is gone.
/// </summary>
public sealed class ArmyRadarTowerRangeMultiplierScript : Component
{
    private const float BuffTime = 1.1f; // seconds

    /// <summary>Shown below each tower that it helps.</summary>
    [Carries(typeof(ArmyRadarFx))] public Template? markTemplate;

    private readonly Accumulator applyModifierCooldown = new() { total = 1 };
    private CheckpointStructureScript? checkpointStructure;
    private float rangeMultiplier, visionMultiplier, refineryVisionMultiplier;

    public void Configure(CheckpointStructureScript refinery, float rangeMultiplier, float visionMultiplier, float refineryVisionMultiplier)
    {
        checkpointStructure = refinery;
        (this.rangeMultiplier, this.visionMultiplier, this.refineryVisionMultiplier) = (rangeMultiplier, visionMultiplier, refineryVisionMultiplier);
        applyModifierCooldown.Fill();
    }

    protected override void OnPhysicsStep()
    {
        applyModifierCooldown.Increase(Time.Delta);
        if (!applyModifierCooldown.IsFull() || checkpointStructure == null) return;
        applyModifierCooldown.Reset();
        foreach (var holder in checkpointStructure.towerHolders)
        {
            var buffs = holder.Tower is { Exists: true } tower ? tower.Get<ModifiersBehaviour>() : null;
            if (buffs == null) continue;
            buffs.AddModifier<RangeModifier>(ModifierIdentifiers.ArmyRadarAttackRangeBuff).Configure(null, BuffTime, rangeMultiplier);
            SeeFarther(buffs, visionMultiplier);
            if (markTemplate == null) continue;
            var mark = buffs.AddModifier<ArmyRadarFxModifier>(ModifierIdentifiers.ArmyRadarMark);
            mark.Configure(markTemplate, BuffTime);
            mark.SetSize(buffs.Get<TargetableBehaviour>()!.unitSize);
        }
        if (checkpointStructure.Get<ModifiersBehaviour>() is { } modifiers) SeeFarther(modifiers, refineryVisionMultiplier);
    }

    private static void SeeFarther(ModifiersBehaviour modifiers, float multiplier) =>
        modifiers.AddModifier<VisionRangeModifier>(ModifierIdentifiers.ArmyRadarVisionRangeBuff).Configure(null, BuffTime, multiplier);
}
