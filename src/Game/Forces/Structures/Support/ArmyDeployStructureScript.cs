using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>A building where the player can deploy squads directly.</summary>
public sealed class ArmyDeployStructureScript : Component, Poolable
{
    public Vector3 explosionOffset;
    public Template? armyStructureExplosionTemplate;
    public ProjectileParticleConfiguration particleConfiguration = new();

    private UnitDeployerScript deployer = null!;

    /// <summary>If false, the building offers nothing and its timer is paused.</summary>
    public void SetDeployerEnabled(bool enabled) => deployer.Enabled = enabled;

    public void Explode()
    {
        var size = Get<TargetableBehaviour>() is { } targetable ? targetable.unitSize : UnitSize.Big;
        StructureExplosionScript.Spawn(armyStructureExplosionTemplate, Transform.Position + explosionOffset, size);
        if (particleConfiguration.template != null)
            ParticleSystem.Instance.Spawn(null, Transform.Position with { Z = 0 }, Vector3.UnitX, particleConfiguration, 1);
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    public void OnPooled() => SetDeployerEnabled(true);

    protected override void OnCreate()
    {
        deployer = Get<UnitDeployerScript>()!;
        Get<HealthBehaviour>()?.EventDeath.Add(dead =>
        {
            SetDeployerEnabled(false);
            Get<ArmyDeployPlatformScript>()?.Enabled = false; // it would open again while it burns
            if (dead.Targetable!.GetPlayerController() is ArmyPlayerController army) army.EventBarracksDeath.Raise(dead);
        });
    }
}
