using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>A ball of energy that no armour stops, thrown a long way.</summary>
public class HeroRizerarEnergyRangeAttackBehaviour : RangeAttackBehaviourWithReloadAndProjectile
{
    /// <summary>Refills this attack, not the other one.</summary>
    public ReloadAttackBehaviour reload = null!;

    /// <summary>Once he shoots farther.</summary>
    public Template upgradedProjectileTemplate = null!;

    private Template? plainProjectileTemplate;

    protected override ReloadAttackBehaviour ReloadAction => reload;

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration.GetConfiguration("attack_energy"));
        plainProjectileTemplate ??= projectileTemplate;
        projectileTemplate = HeroRizerarTraining.Apply(configuration, range, damage) ? upgradedProjectileTemplate : plainProjectileTemplate;
    }
}
