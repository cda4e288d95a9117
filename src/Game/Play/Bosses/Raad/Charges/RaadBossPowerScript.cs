using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>A charge that fills up over time. Until it is full, only the player's army can destroy it.</summary>
[Requires(typeof(TargetableBehaviour))]
[Requires(typeof(HealthBehaviour))]
public sealed partial class RaadBossPowerScript : RaadBossPowerBaseScript, Poolable
{
    /// <summary>Soldiers attack the charge without an order.</summary>
    [Setting("autotargetable?")] public bool autotargetable = true;

    /// <summary>
    /// How many seconds later than the previous one each charge of a group can appear. All of them are still full at the same time.
    /// </summary>
    public float delayToShowLoading;

    [Setting("chargingTime?")] private readonly Accumulator charge = new() { total = 20 };

    private TargetableBehaviour targetable = null!;
    private HealthBehaviour health = null!;
    private TouchBehaviour? touch;
    private bool loading;
    private int startLoadingRoutine;

    public override void Spawn() => attack.Spawn();

    public override void StartLoading()
    {
        loading = true;
        charge.Reset();
        Work.Cancel(startLoadingRoutine);
        if (delayToShowLoading > 0) startLoadingRoutine = Work.Call(this, Rng.Range(0f, 1f) * delayToShowLoading * index, StartLoadingInternal);
        else StartLoadingInternal();
    }

    public override void StopLoading()
    {
        loading = false;
        SetVulnerable(false);
        if (view != null) view.StopLoading();
        attack.OnStopLoading();
        Work.Cancel(startLoadingRoutine);
    }

    public override void Fire()
    {
        StopLoading();
        attack.DoAttack();
    }

    public override void DestroyPower()
    {
        attack.DestroyPower();
        Work.Cancel(startLoadingRoutine);
    }

    public override bool IsLoaded() => loading && charge.IsFull();
    public override float GetCurrentCharge() => charge.GetAlpha();

    /// <summary>If it is removed while it is filling up, it counts as destroyed.</summary>
    public void OnPooled()
    {
        if (loading) HandleDeath(health);
        EventDestroyCompleted.Raise(this);
    }

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        targetable.isAutotargetable = autotargetable;
        health = Get<HealthBehaviour>()!;
        health.EventDeath.Add(HandleDeath);
        health.EventPreProcessDamage.Add(HandlePreprocessDamage);
        touch = GetInChildren<TouchBehaviour>(includeInactive: true);
        SetVulnerable(false);
        attack.EventDestroyCompleted.Add(HandleDestroyCompleted);
        attack.EventDoAttackCompleted.Add(HandleDoAttackCompleted);
    }

    protected override void OnPhysicsStep()
    {
        if (!loading) return;
        charge.Increase(Time.Delta);
        if (view != null) view.Fill(charge.GetAlpha());
        if (!charge.IsFull()) return;
        targetable.CanBeTarget = false;
        health.Enabled = false;
        EventLoadCompleted.Raise(this);
    }

    private void StartLoadingInternal()
    {
        if (view != null) view.StartLoading();
        SetVulnerable(true);
        health.SetToMax();
        attack.OnStartLoading();
    }

    private void SetVulnerable(bool vulnerable)
    {
        if (touch != null) touch.Enabled = vulnerable;
        targetable.Enabled = vulnerable;
        targetable.CanBeTarget = vulnerable;
        health.Enabled = vulnerable;
    }

    private void HandleDeath(HealthBehaviour dead)
    {
        StopLoading();
        EventLoadAborted.Raise(this);
    }

    /// <summary>Attacks from the boss's own side don't damage it.</summary>
    private void HandlePreprocessDamage(HealthBehaviour.HealthEvent hit)
    {
        var source = hit.damageData.Source;
        var attacker = source == null ? null : source.GetInChildren<TargetableBehaviour>();
        if (attacker == null || attacker.player == Players.PLAYER0) return;
        hit.damageData.damage = 0;
        hit.damageData.instakill = false;
    }

    private void HandleDestroyCompleted(RaadBossPowerAttack from) => EventDestroyCompleted.Raise(this);

    private void HandleDoAttackCompleted(RaadBossPowerAttack from) => EventFireCompleted.Raise(this);
}
