using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>Heals other Raad around him.</summary>
public sealed partial class EnemyRaadIonTrooperEnergyOutburst : EnemyRaadEnergyOutburst
{
    /// <summary>Shown on each unit that he heals.</summary>
    public Template? healingEffectController;

    [Setting("healingOnDeath?.range?")] private readonly Range range = new(50, 50);
    private readonly List<TargetableBehaviour> healed = [];
    private readonly Action<BaseHealingModifier> configureHealing;
    [Setting("healingOnDeath?.movementSpaceType?")] private MovementSpaceType movementSpace = MovementSpaceType.All;
    [Setting("healingOnDeath?.duration?")] private float healingEffectDuration = 0.5f;
    [Setting("healingOnDeath?.totalHealing?")] private float totalHealing = 50;

    public EnemyRaadIonTrooperEnergyOutburst() => configureHealing = healing => healing.Configure(healingEffectController, healingEffectDuration, totalHealing);

    public override void DoEffect()
    {
        base.DoEffect();
        healed.Clear();
        Utils.CollectTargetsInArea(targetable!.playerFlags, new TargetsFilter
        {
            areaCenter = targetable.GetPosition(),
            range = range.maxRange,
            targets = healed,
            movementSpaceType = movementSpace,
            targetType = TargetType.Unit,
        });
        foreach (var friend in healed) ModifierUtils.AddModifier(friend.modifiers, ModifierIdentifiers.RaadIonTrooperEffectHealingModifier, configureHealing);
    }
}
