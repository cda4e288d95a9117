using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>Sets the ground around him on fire.</summary>
public sealed partial class EnemyRaadPyronGuardEnergyOutburst : EnemyRaadEnergyOutburst
{
    [Setting("energy_outburst.damage?")] public readonly Damage damage = new();
    public Template areaEffectTemplate = null!;

    [Setting("energy_outburst.fireFloor")] private GenericAreaDamageConfiguration areaConfiguration;

    public override void DoEffect()
    {
        base.DoEffect();
        var fire = PoolManager.Spawn(areaEffectTemplate);
        if (fire == null) return;
        fire.Transform.Place(Transform.Position);
        (areaConfiguration.damageSource, areaConfiguration.targetPlayers) = (Object, targetable!.EnemyPlayers);
        fire.Get<FireAreaEffectDamageScript>()!.Init(areaConfiguration, damage);
    }
}
