using System.Numerics;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Heroes;

namespace Quellmarch.Developer;

/// <summary>Puts down what a power brings, until the ship that drops it comes, and takes it away after its time.</summary>
internal sealed class TrialDrop : Component, PowerLogicScript
{
    public Template brings = null!;

    private PoolableStructReference<PoolableBehaviour> brought;
    private PowerLogicObserver? observer;
    private float duration;

    public void SetDuration(float duration) => this.duration = duration;

    public void Init(Vector2 position, PowerLogicObserver observer)
    {
        this.observer = observer;
        if (PoolManager.Spawn(brings) is var instance && instance != null)
        {
            instance.Transform.Place(position.ToVector3());
            instance.Get<PowerInstance>()!.Init();
            brought = new PoolableStructReference<PoolableBehaviour>(instance.Get<PoolableBehaviour>());
        }
        Work.Call(Object, duration, End);
    }

    private void End()
    {
        if (brought.Reference is var instance && instance != null) instance.Get<PowerInstance>()!.RemoveFromBattle();
        observer!.OnInstanceDestroyed(this);
        PoolManager.ReturnToPoolOrDestroy(Object);
    }
}
