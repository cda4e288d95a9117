using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Throws a barrel that poisons the ground where it bursts. Its template has a <see cref="GenericAreaCreatorGrenadeScript"/>.</summary>
[Setting("toxicBarrel?.enabled", false, Into = "abilityEnabled")]
[Setting("toxicBarrel?.range", Into = "range.maxRange")]
[Setting("toxicBarrel?.cooldown", Into = "cooldown")]
[Setting("toxicBarrel?", Into = "projectileDamage")]
[Setting("toxicBarrel?", Into = "Search")]
public partial class MechaShellstormToxicBarrelBehaviour : LobAbilityBehaviour
{
    [Setting("toxicBarrel?.areaEffect")] private GenericAreaDamageConfiguration areaConfiguration;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    protected override void Prepare(SceneObject projectile) => projectile.Get<GenericAreaCreatorGrenadeScript>()!.Configure(areaConfiguration);
}
