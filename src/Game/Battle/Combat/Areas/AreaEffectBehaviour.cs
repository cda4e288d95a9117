using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>
/// A temporary effect on the ground, such as burning floor, a toxic cloud or a slowing field. After taking one from the pool, set its
/// range, players and duration, and call <see cref="Init"/>. It returns to the pool by itself.
/// </summary>
public class AreaEffectBehaviour : Component, IConfigurationReceiver, Poolable
{
    public readonly Accumulator duration = new();

    [NotAuthored] public AreaEffect areaEffect = new();

    /// <summary>The visible part.</summary>
    public AreaEffectModel? effectModel;

    private readonly List<AreaEffectDelegate> areaEffectDelegates = [];
    private Action<AreaEffectModel>? onHideComplete;
    private bool showsWhenEnabled;

    /// <summary>In seconds; a negative value means forever. Setting it restarts the time.</summary>
    public float Duration
    {
        get => duration.total;
        set
        {
            duration.total = value;
            duration.Deplete();
        }
    }

    /// <summary>An area carried by a projectile is disabled until the projectile lands, and stays invisible until then.</summary>
    public void Init()
    {
        areaEffect.Init();
        areaEffect.Active = true;
        showsWhenEnabled = !Object.ActiveInScene;
        if (effectModel != null && !showsWhenEnabled) effectModel.Show(this);
    }

    public void AddAreaEffectDelegate(AreaEffectDelegate areaEffectDelegate) => areaEffectDelegates.Add(areaEffectDelegate);

    /// <summary>Ends the effect now. It stays visible until its model has faded.</summary>
    public virtual void FinishEffect()
    {
        areaEffect.Active = false;
        if (effectModel != null) effectModel.Hide(onHideComplete);
        else PoolManager.ReturnToPoolOrDestroy(Object);
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        areaEffect.Init();
        areaEffect.Active = true;
        showsWhenEnabled = false;
    }

    public virtual void OnConfiguration(Configuration configuration) =>
        ConfigurationUtils.ConfigureAreaEffect(configuration.GetConfiguration("areaEffect", null), this);

    /// <summary>Called twice per second for each unit inside.</summary>
    protected virtual void ApplyEffect(AreaEffect areaEffect, TargetableBehaviour target)
    {
        foreach (var more in areaEffectDelegates) more.ApplyEffect(target);
    }

    protected override void OnCreate()
    {
        if (areaEffect.Transform == null) areaEffect.Transform = Transform;
        areaEffect.Configure(ApplyEffect);
        onHideComplete = _ => PoolManager.ReturnToPoolOrDestroy(Object);
    }

    protected override void OnEnable()
    {
        if (showsWhenEnabled && effectModel != null) effectModel.Show(this);
        showsWhenEnabled = false;
    }

    protected override void OnPhysicsStep()
    {
        areaEffect.Process(Time.Delta);
        if (!areaEffect.Active || duration.total < 0) return;
        duration.Increase(Time.Delta);
        if (duration.IsFull()) FinishEffect();
    }
}
