using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>
/// One power of a hero: its charge, its rules and its sound. What it does is up to its subclasses: they call the base when it is
/// invoked, and <see cref="OnPowerCompleted"/> when the hero may do something else again.
/// </summary>
public abstract class HeroPowerBehaviour : Component
{
    [NameOf("sound")] public string soundName = "";

    /// <summary>The hero does nothing else until it is completed.</summary>
    public bool stopRunningAction = true;

    /// <summary>A second use ends it.</summary>
    public bool isToggable;

    /// <summary>That second use throws away what is left of the charge.</summary>
    public bool unloadsChargeOnSecondUse;

    private readonly HeroPowerState powerState = new();
    private readonly Accumulator delayAfterDeactivation = new();
    private IAudiable? sound;
    [PerUse] private HeroPowerHandler? _handler;
    [PerUse] private SpriteAnimator? performer;
    private Clip? performance;

    /// <summary>At each use, also at one that ends it. With the hero.</summary>
    public Event<SceneObject> EventOnPowerUsed { get; } = new();

    public HeroPowerState GetPowerState() => powerState;

    public bool ShouldStopRunningAction() => stopRunningAction;

    public bool IsBeingUsed() => powerState.IsActive;

    public bool IsCharged() => powerState.IsCharged();

    /// <summary>0 to 1.</summary>
    public float GetCurrentCharge() => powerState.GetChargeFactor();

    public bool IsToggableAndUnloads() => isToggable && unloadsChargeOnSecondUse;

    /// <summary>Ready again at once.</summary>
    public void Recharge()
    {
        powerState.Recharge();
        powerState.IsActive = false;
    }

    /// <summary>What this power asks besides its charge.</summary>
    public virtual bool CanInvoke() => true;

    /// <summary>Whoever calls it has asked whether it is ready. The handler is told once it is completed.</summary>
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

    /// <summary>Its time ran out by itself.</summary>
    public virtual void OnPowerChargeDepleted() { }

    /// <summary>From the power's block in the hero's settings. Its charge is full then.</summary>
    public virtual void Configure(Configuration specialConfiguration)
    {
        sound = new AudioHandlerSoundGroup(soundName);
        var unloadTime = specialConfiguration.GetFloat("duration");
        isToggable = specialConfiguration.GetBool("isToggable", isToggable);
        unloadsChargeOnSecondUse = specialConfiguration.GetBool("unloadsChargeOnSecondUse", unloadsChargeOnSecondUse);
        stopRunningAction = specialConfiguration.GetBool("stopRunningAction", stopRunningAction);
        var rechargeTime = specialConfiguration.GetConfiguration("cooldown").GetFloat("cooldown");
        delayAfterDeactivation.total = specialConfiguration.GetFloat("delayAfterDeactivation", 0);
        delayAfterDeactivation.Fill();
        powerState.ConfigureTotalCharge(1, rechargeTime, unloadTime);
    }

    /// <summary>Factor on recharge, use and delay alike.</summary>
    public virtual float GetRechargeSpeed() => 1;

    /// <summary>He is called home or fell.</summary>
    public virtual void EndPower() => powerState.End();

    public virtual bool IsActivating() => powerState.IsActivating;

    /// <summary>One that a second use ends can be switched on again before it is full, unless that use emptied it.</summary>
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

    /// <summary>Plays the hero's part. The power is completed with its end, also if another clip cuts it short, and at once without one.</summary>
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

    /// <summary>Tells the handler, once.</summary>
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
