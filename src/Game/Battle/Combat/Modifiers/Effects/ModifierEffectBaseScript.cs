using Quellmarch.Battlefield;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>
/// One effect on a unit. It is initialized, started, and ended some time later; after that, it finishes by itself and returns to its
/// pool.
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

    // The unit may already be reused elsewhere before the effect has faded.
    private PoolableGameObjectStructReference target;

    protected ModifierEffectBaseScript() => timeToLive.Action = ReleaseEffect;

    /// <summary>Stores a tween that has to end together with the effect.</summary>
    public int CachedTween
    {
        set
        {
            if (currentTweenId < cachedTweenIds.Length) cachedTweenIds[currentTweenId++] = value;
        }
    }

    /// <summary>Null after the unit is gone.</summary>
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

    /// <summary>Moves the effect to its unit's current position; called in every frame.</summary>
    public abstract void Place();

    /// <summary>Moves the effect sideways relative to its unit.</summary>
    public void Shift(float x)
    {
        offset.X += x;
        Place();
    }

    /// <summary>Starts the end of the effect, which then disappears by itself.</summary>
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

    /// <summary>Returns to its pool after this many seconds.</summary>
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
