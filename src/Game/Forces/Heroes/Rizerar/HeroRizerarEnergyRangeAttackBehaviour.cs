using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>A ball of energy with a long range that ignores armor.</summary>
public sealed class HeroRizerarEnergyRangeAttackBehaviour : RangeAttackBehaviourWithReloadAndProjectile
{
    /// <summary>Reloads this attack, not the other one.</summary>
    public ReloadAttackBehaviour reload = null!;

    /// <summary>Used once he has learned to shoot farther.</summary>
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
