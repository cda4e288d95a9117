using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>Puffs of dust around a unit under fire.</summary>
public class ModifierEffectMachinegunGroundController : ModifierEffectsControllerBaseScript
{
    private readonly MachinegunGroundParticleSpawner spawner = new();

    public override void CreateEffects(Transform target)
    {
        base.CreateEffects(target);
        spawner.StartSpawning(target.Object);
    }

    public override void Remove()
    {
        spawner.StopSpawning();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    /// <summary>So many seconds sooner than by itself.</summary>
    public void Spawn(float dt) => spawner.Spawn(dt);

    protected override void OnLateFrame() => spawner.Spawn(Time.Delta);
}
