namespace Quellmarch.Combat;

/// <summary>Clouds of dust around a unit under fire.</summary>
public sealed class ModifierEffectMachinegunGroundController : ModifierEffectsControllerBaseScript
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

    /// <summary>Advances the time to the next cloud by this many seconds.</summary>
    public void Spawn(float dt) => spawner.Spawn(dt);

    protected override void OnLateFrame() => spawner.Spawn(Time.Delta);
}
