using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>The boss of the Raad calls charges, fires those that are left when they are full, and rests. Each destroyed charge hurts him.</summary>
[Requires(typeof(TargetableBehaviour))]
public sealed class RaadBossPowersActionBehaviour : ActionBehaviour, IConfigurationReceiver
{
    public enum State { IDLE = 0, LOADING = 1, LOAD_COMPLETED = 2, FIRING = 3, INACTIVE = 4 }

    public RaadBossPowersController powersController = null!;

    /// <summary>Seconds between two powers.</summary>
    public Interval powersCooldown = new(10, 20);

    /// <summary>He begins the fight with a power instead of a rest.</summary>
    public bool skipStartCooldown;

    private readonly Accumulator cooldown = new() { total = 10 };
    private readonly Accumulator silence = new() { total = 3 }; // after an interrupted movement, which may never report its end
    private readonly Damage damageToBoss = new(); // for each destroyed charge

    private RaadBossModel model = null!;
    private TargetableBehaviour targetable = null!;
    private bool hit; // a charge was destroyed, but he hasn't been hurt for it yet
    private RaadBossPowerType currentPowerType;
    private RaadBossPowerPosition currentPowerPosition;
    private float currentPowerAttackDuration;

    public State CurrentState { get; private set; }

    public void OnBossStart()
    {
        Activate();
        if (skipStartCooldown) EndCooldown();
    }

    /// <summary>Ends his rest.</summary>
    public void EndCooldown() => cooldown.Fill();

    /// <summary>Also called when he has come back.</summary>
    public void Activate()
    {
        StopRunning();
        ResetCooldown();
        powersController.Object.SetActive(true);
        powersController.Init();
        powersController.Activate();
    }

    public void OnBossDeath()
    {
        Deactivate();
        powersController.OnBossDeath();
    }

    public void OnBossDestroyed()
    {
        Deactivate();
        powersController.OnBossDestroyed();
    }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_SPECIAL_ATTACK_1;

    public override void RunPassive()
    {
        if (!isActive && CurrentState == State.IDLE) cooldown.Increase(Time.Delta);
        var isSilent = !isActive && !hit && CurrentState is State.LOADING or State.FIRING && !powersController.IsLoadingPowers();
        if (!isSilent) silence.Deplete();
        else if (silence.IsDue(Time.Delta)) Rest();
    }

    public override bool Run()
    {
        if (CurrentState == State.INACTIVE) return false;
        if (isActive) return true;
        if (hit) DoDamageToBoss();
        else if (!cooldown.IsFull()) return false;
        else if (CurrentState == State.LOAD_COMPLETED) FirePower();
        else if (CurrentState == State.IDLE) StartLoadingPower();
        return isActive;
    }

    public void OnConfiguration(Configuration configuration)
    {
        var powers = configuration.GetConfiguration("powers");
        ConfigurationUtils.ConfigureDamage(powers, damageToBoss, null, "damageToBoss");
        if (powers.GetConfiguration("cooldown", null) is not { } pause) return;
        powersCooldown = new Interval(pause.GetFloat("minCooldown"), pause.GetFloat("maxCooldown"));
        ResetCooldown();
    }

    protected override void OnCreate()
    {
        model = GetInChildren<RaadBossModel>(includeInactive: true)!;
        targetable = Get<TargetableBehaviour>()!;
        powersController.EventLoadAborted.Add(HandleLoadAborted);
        powersController.EventLoadCompleted.Add(HandleLoadCompleted);
    }

    protected override void OnDestroy()
    {
        powersController.EventLoadAborted.Remove(HandleLoadAborted);
        powersController.EventLoadCompleted.Remove(HandleLoadCompleted);
    }

    /// <summary>After his death, his view no longer calls back, so his current action has to be ended here.</summary>
    private void Deactivate()
    {
        CurrentState = State.INACTIVE;
        hit = false;
        StopRunning();
    }

    private void StartLoadingPower()
    {
        isActive = true;
        CurrentState = State.LOADING;
        currentPowerType = powersController.GetNextPower();
        currentPowerPosition = powersController.GetNextPowerPosition();
        currentPowerAttackDuration = powersController.GetNextPowerAttackDuration();
        model.CastPower(powersController.StartLoading, StopRunning, currentPowerType, currentPowerPosition, powersController.GetNextPowerSpawnDuration());
    }

    private void FirePower()
    {
        isActive = true;
        CurrentState = State.FIRING;
        model.FirePower(powersController.FirePower, Rest, currentPowerType, currentPowerPosition, currentPowerAttackDuration);
    }

    private void DoDamageToBoss()
    {
        isActive = true;
        hit = false;
        Utils.DoDamage(Object, Transform.Position, new DamageParameter { damage = damageToBoss, target = targetable });
        if (isActive) model.Hit(HandleHitCompleted); // not if the damage killed him
    }

    private void HandleHitCompleted()
    {
        if (powersController.IsLoadingPowers()) StopRunning();
        else Rest();
    }

    private void HandleLoadCompleted(RaadBossPowerBaseScript charge)
    {
        if (CurrentState != State.LOADING) return;
        if (charge.autoFire) Rest();
        else CurrentState = State.LOAD_COMPLETED;
    }

    private void HandleLoadAborted(RaadBossPowerBaseScript charge)
    {
        if (CurrentState == State.INACTIVE) return; // the charge fires without him
        if (!charge.autoFire) hit = true;
        else if (!powersController.IsLoadingPowers()) Rest();
    }

    private void Rest()
    {
        StopRunning();
        ResetCooldown();
    }

    private void ResetCooldown()
    {
        cooldown.total = powersCooldown.Random();
        cooldown.Reset();
        CurrentState = State.IDLE;
    }
}
