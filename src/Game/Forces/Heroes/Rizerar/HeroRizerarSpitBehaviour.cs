using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Spits once after each meal, as soon as an enemy is close enough.</summary>
[Setting("spit.cooldown", Into = "cooldown")]
public sealed partial class HeroRizerarSpitBehaviour : LobAbilityBehaviour, IConfigurationReceiver
{
    private bool hasSpat;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_SPECIAL_ATTACK_1;

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (hasSpat) abilityEnabled = hasSpat = false;
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var block = configuration.GetConfiguration("spit");
        ConfigurationUtils.ConfigureRange(block, range);
        ConfigurationUtils.ConfigureDamage(block, projectileDamage, Search);
        (Search.targetType, Search.movementTargetType, Search.ignoreBarriers) = (TargetType.Unit, MovementSpaceType.Ground, true);
    }

    protected override void TakeEffect()
    {
        base.TakeEffect();
        hasSpat = true;
        var member = Get<SquadMemberBehaviour>();
        if (member != null && member.squad != null) member.squad.PlayUpgradeOneSound();
    }
}
