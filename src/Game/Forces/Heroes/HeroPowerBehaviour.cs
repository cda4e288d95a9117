using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>
/// One power of a hero: its charge, its rules and its sound. Derived classes add the effect. They call the base method when the power is
/// invoked, and <see cref="OnPowerCompleted"/> when the hero can do something else again.
/// </summary>
public abstract partial class HeroPowerBehaviour : Component
{
    /// <summary>The text for the second of two powers that can't be used together.</summary>
    [NameOf("text")] public const string OneAtATime = "REFUSED_ONE_POWER_AT_A_TIME";

    [NameOf("text")] protected const string NobodyInReach = "REFUSED_NOBODY_IN_REACH";

    [NameOf("sound")] public string soundName = "";

    /// <summary>If true, the hero does nothing else until the power is completed.</summary>
    [Setting("stopRunningAction?")] public bool stopRunningAction = true;

    /// <summary>If true, a second use ends the power.</summary>
    [Setting("isToggable?")] public bool isToggable;

    /// <summary>If true, that second use discards the remaining charge.</summary>
    [Setting("unloadsChargeOnSecondUse?")] public bool unloadsChargeOnSecondUse;

    private readonly HeroPowerState powerState = new();
    [Setting("delayAfterDeactivation", 0)] private readonly Accumulator delayAfterDeactivation = new();
    private IAudiable? sound;
    [PerUse] private HeroPowerHandler? _handler;
    [PerUse] private SpriteAnimator? performer;
    private Clip? performance;

    /// <summary>Raised with the hero at each use, including one that ends the power.</summary>
    public Event<SceneObject> EventOnPowerUsed { get; } = new();

    /// <summary>See <see cref="HeroPower.Obstacle"/>.</summary>
    public virtual string Obstacle => "";

    public HeroPowerState GetPowerState() => powerState;

    public virtual bool ShouldStopRunningAction() => stopRunningAction;

    /// <summary>Whether it takes him on to where he was sent, although it ends his walk.</summary>
    public virtual bool KeepsGoal => false;

    public bool IsBeingUsed() => powerState.IsActive;

    public bool IsCharged() => powerState.IsCharged();

    /// <summary>From 0 to 1.</summary>
    public float GetCurrentCharge() => powerState.GetChargeFactor();

    public bool IsToggableAndUnloads() => isToggable && unloadsChargeOnSecondUse;

    /// <summary>Ready again immediately.</summary>
    public void Recharge()
    {
        powerState.Recharge();
        powerState.IsActive = false;
    }

    /// <summary>Derived classes add conditions other than the charge.</summary>
    public virtual bool CanInvoke() => true;

    /// <summary>The caller has to check first that the power is ready. The handler is notified when the power is completed.</summary>
    public virtual bool InvokeSpecial(HeroPowerHandler? handler)
    {
        _handler = handler ?? _handler;
        OnPowerInvoked();
        if (isToggable) Toggle();
        else if (powerState.IsActive) powerState.End();
        else powerState.IsActive = true;
        PlaySound();
        return true;
    }

    public virtual void PlaySound() => sound?.Play(Transform);

    /// <summary>Called when the power's time has run out.</summary>
    public virtual void OnPowerChargeDepleted() { }

    /// <summary>Reads the power's block in the hero's settings. The charge is full afterward.</summary>
    public virtual void Configure(Configuration specialConfiguration)
    {
        ReadSettings(specialConfiguration);
        sound = new AudioHandlerSoundGroup(soundName);
        var unloadTime = specialConfiguration.GetFloat("duration");
        var rechargeTime = specialConfiguration.GetConfiguration("cooldown").GetFloat("cooldown");
        delayAfterDeactivation.Fill();
        powerState.ConfigureTotalCharge(1, rechargeTime, unloadTime);
    }

    /// <summary>A factor for recharge, use and delay.</summary>
    public virtual float GetRechargeSpeed() => 1;

    /// <summary>Called when he dies or is called home.</summary>
    public virtual void EndPower() => powerState.End();

    public virtual bool IsActivating() => powerState.IsActivating;

    /// <summary>A power that a second use ends can be turned on again before it is fully charged, unless that use discards the charge.</summary>
    public virtual bool IsReadyForUse()
    {
        if (!isToggable) return powerState.IsCharged();
        if (!powerState.IsRecharging()) return true;
        return !unloadsChargeOnSecondUse && delayAfterDeactivation.IsFull();
    }

    protected override void OnPhysicsStep()
    {
        UpdateCooldowns(Time.Delta * GetRechargeSpeed());
        if (performer != null && !performer.IsPlaying(performance!)) OnPowerCompleted();
    }

    protected void UpdateCooldowns(float deltaTime)
    {
        delayAfterDeactivation.Increase(deltaTime);
        var wasActive = powerState.IsActive;
        powerState.Update(deltaTime);
        if (wasActive && !powerState.IsActive) OnPowerChargeDepleted();
    }

    /// <summary>
    /// Plays the hero's animation. The power is completed at its end, or when a different clip interrupts it. Without a clip, it is
    /// completed immediately.
    /// </summary>
    protected void Perform(SpriteAnimator animator, Clip? clip)
    {
        if (clip == null)
        {
            OnPowerCompleted();
            return;
        }
        (performer, performance) = (animator, clip);
        animator.PlayFromFrame(clip, 0);
    }

    /// <summary>For a power that has found nobody. It stays charged.</summary>
    protected void Refuse()
    {
        Recharge();
        if (UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player) player.ShowRemark(Transform.Position.ToVector2(), NobodyInReach);
    }

    /// <summary>Notifies the handler once.</summary>
    protected void OnPowerCompleted()
    {
        var handler = _handler;
        (_handler, performer) = (null, null);
        handler?.OnHeroSpecialFinished();
    }

    private void OnPowerInvoked() => EventOnPowerUsed.Raise(Object);

    private void Toggle()
    {
        if (powerState.IsActive)
        {
            if (unloadsChargeOnSecondUse) powerState.Deplete();
            delayAfterDeactivation.Reset();
        }
        powerState.IsActive = !powerState.IsActive;
    }
}
