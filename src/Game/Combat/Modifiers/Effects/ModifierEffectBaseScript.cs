using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>
/// One effect on a unit: initialized, started, and ended some time later; then it finishes by itself and goes back to its pool.
/// </summary>
public abstract class ModifierEffectBaseScript : Component, Poolable
{
    private const float InFrontOfUnit = 0.5f;
    private const int NoTween = -1;

    protected Vector2 offset;
    protected float yAdjustOffset = InFrontOfUnit;
    protected ModifierEffectConfiguration configuration = new();
    protected TargetableBehaviour? targetTargetable;
    protected LayerBehaviour? targetLayerBehaviour;
    protected readonly TimeToLive timeToLive = new();

    private readonly int[] cachedTweenIds = new int[20];
    private int currentTweenId;
    private bool ending;

    // The unit may be back on the field elsewhere before the effect has faded.
    private PoolableGameObjectStructReference target;

    protected ModifierEffectBaseScript() => timeToLive.Action = ReleaseEffect;

    /// <summary>Remembers a tween that has to end with the effect.</summary>
    public int CachedTween
    {
        set
        {
            if (currentTweenId < cachedTweenIds.Length) cachedTweenIds[currentTweenId++] = value;
        }
    }

    /// <summary>Null once the unit is gone.</summary>
    protected SceneObject? Target => target.Reference;

    public virtual void Init(Transform target, ModifierEffectConfiguration configuration)
    {
        CancelTweens();
        this.target.Reference = target.Object;
        this.configuration = configuration;
        offset = configuration.offset;
        timeToLive.Stop();
        ending = false;
        targetTargetable = target.Object.Get<TargetableBehaviour>();
        targetLayerBehaviour = target.Object.Get<LayerBehaviour>();
    }

    public abstract void StartEffect();

    /// <summary>To where its unit is now; every frame.</summary>
    public abstract void Place();

    /// <summary>Moves it to the side of its unit.</summary>
    public void Shift(float x)
    {
        offset.X += x;
        Place();
    }

    /// <summary>Begins the end: what is shown goes off by itself.</summary>
    public abstract void EndEffect();

    public abstract Transform GetTransform();

    public void CancelTweens()
    {
        for (var i = 0; i < currentTweenId; i++)
        {
            Work.Cancel(cachedTweenIds[i]);
            cachedTweenIds[i] = NoTween;
        }
        currentTweenId = 0;
    }

    public void ReleaseEffect()
    {
        CancelTweens();
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        ending = false;
        target.Reference = null;
        yAdjustOffset = InFrontOfUnit;
    }

    /// <summary>Goes back to its pool after so many seconds.</summary>
    protected void EndIn(float seconds)
    {
        timeToLive.Start(seconds);
        ending = true;
    }

    protected override void OnLateFrame()
    {
        Place();
        if (ending) timeToLive.Update(Time.Delta);
    }
}
