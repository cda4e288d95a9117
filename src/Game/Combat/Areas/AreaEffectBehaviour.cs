using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>
/// An effect on the ground that lasts for a while: burning floor, toxic cloud, slowing field. Whoever takes one from the pool
/// sets its range, players and duration, then calls <see cref="Init"/>; it goes back by itself.
/// </summary>
public class AreaEffectBehaviour : Component, IConfigurationReceiver, Poolable
{
    public readonly Accumulator duration = new();

    [NotAuthored] public AreaEffect areaEffect = new();

    /// <summary>How it looks.</summary>
    public AreaEffectModel? effectModel;

    private readonly List<AreaEffectDelegate> areaEffectDelegates = [];
    private Action<AreaEffectModel>? onHideComplete;
    private bool showsWhenEnabled;

    /// <summary>Seconds; below 0 it never ends. Setting it starts the time anew.</summary>
    public float Duration
    {
        get => duration.total;
        set
        {
            duration.total = value;
            duration.Deplete();
        }
    }

    /// <summary>One that rides on a projectile is switched off until that lands, and isn't seen before.</summary>
    public void Init()
    {
        areaEffect.Init();
        areaEffect.Active = true;
        showsWhenEnabled = !Object.ActiveInScene;
        if (effectModel != null && !showsWhenEnabled) effectModel.Show(this);
    }

    public void AddAreaEffectDelegate(AreaEffectDelegate areaEffectDelegate) => areaEffectDelegates.Add(areaEffectDelegate);

    /// <summary>Ends it now; it is seen until its model has gone.</summary>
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

    /// <summary>Twice a second, to each who stands in it.</summary>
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
