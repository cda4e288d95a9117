using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Spits once after each meal, as soon as an enemy is close enough.</summary>
[Setting("spit.cooldown", Into = "cooldown")]
[Setting("spit.range?", Into = "range")]
[Setting("spit.damage?", Into = "projectileDamage")]
[Setting("spit.damage?", Into = "Search")]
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
