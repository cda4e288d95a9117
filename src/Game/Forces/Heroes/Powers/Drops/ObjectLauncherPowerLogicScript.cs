using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>Drops an object from orbit, and calls it home when its time is over.</summary>
public sealed class ObjectLauncherPowerLogicScript : LastingPowerLogicScript
{
    private OrbitalObjectsLauncherController launcher = null!;
    private Action<SceneObject> keep = null!;
    private PoolableGameObjectStructReference instanceObject; // only for its current life
    private bool instanceSpawned;

    public override void Init(Vector2 position, PowerLogicObserver observer)
    {
        base.Init(position, observer);
        instanceSpawned = false;
        launcher.destroyOnComplete = false;
        launcher.onInstanceSpawnedCallback = keep;
        launcher.Init();
    }

    public override void OnPooled()
    {
        base.OnPooled();
        instanceSpawned = false;
        instanceObject.Reference = null;
    }

    protected override void OnCreate()
    {
        launcher = Get<OrbitalObjectsLauncherController>()!;
        keep = Keep;
    }

    protected override void OnLateFrame()
    {
        if (!instanceSpawned) return;
        var instance = instanceObject.Reference;
        if (instance == null)
        {
            Report();
            PoolManager.ReturnToPoolOrDestroy(Object);
        }
        else if (IsTimeOver)
        {
            StopClock();
            instance.Get<PowerInstance>()?.RemoveFromBattle();
        }
    }

    private void Keep(SceneObject instance)
    {
        if (instanceSpawned) return;
        instanceSpawned = true;
        instanceObject.Reference = instance;
        if (Clock is { } clock) instance.Get<PowerInstance>()?.ShowTime(clock);
    }
}
