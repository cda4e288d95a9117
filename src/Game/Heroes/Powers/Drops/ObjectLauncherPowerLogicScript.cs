using System.Numerics;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Heroes;

/// <summary>
/// Lets something fall from orbit and watches over it: calls it home when its time is over, and tells who cast it when it is gone.
/// </summary>
public class ObjectLauncherPowerLogicScript : Component, PowerLogicScript, Poolable
{
    private readonly Accumulator duration = new();
    private OrbitalObjectsLauncherController launcher = null!; // these from its creation on
    private Action<SceneObject> keep = null!;
    private PowerLogicObserver? observer;
    private PoolableGameObjectStructReference instanceObject; // in this one life
    private bool instanceSpawned, checkDuration;

    public void SetDuration(float duration)
    {
        if (duration <= 0) return;
        this.duration.total = duration;
        this.duration.Deplete();
        checkDuration = true;
    }

    public void Init(Vector2 position, PowerLogicObserver observer)
    {
        Transform.Place(position.ToVector3());
        (this.observer, instanceSpawned) = (observer, false);
        launcher.destroyOnComplete = false;
        launcher.onInstanceSpawnedCallback = keep;
        launcher.Init();
    }

    public void OnSpawned() { }

    public void OnPooled()
    {
        Report();
        instanceSpawned = checkDuration = false;
        instanceObject.Reference = null;
    }

    protected override void OnCreate()
    {
        launcher = Get<OrbitalObjectsLauncherController>()!;
        keep = Keep;
    }

    protected override void OnPhysicsStep()
    {
        if (checkDuration) duration.Increase(Time.Delta);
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
        else if (checkDuration && duration.IsFull())
        {
            checkDuration = false;
            if (instance.Get<PowerInstance>() is var power && Exists(power)) power.RemoveFromBattle();
        }
    }

    private void Keep(SceneObject instance)
    {
        if (instanceSpawned) return;
        instanceSpawned = true;
        instanceObject.Reference = instance;
    }

    private void Report()
    {
        observer?.OnInstanceDestroyed(this);
        observer = null;
    }
}
