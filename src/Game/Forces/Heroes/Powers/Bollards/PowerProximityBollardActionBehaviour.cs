using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// Rises when an enemy comes near, and strikes everyone around it with lightning until no one is left. It can only be hit while it is up
/// and idle.
/// </summary>
[Setting("damage?", Into = "searcherParams")]
public partial class PowerProximityBollardActionBehaviour : OwnTargetActionBehaviour, RangeProvider, RateOfFire, IConfigurationReceiver
{
    [NameOf("clip")] public string attackAnimationName = "power_proximity_bollard_attack";
    [NameOf("clip")] public string idleOnAnimationName = "power_proximity_bollard_idle_on";
    [NameOf("clip")] public string idleOffAnimationName = "power_proximity_bollard_idle_off";
    [NameOf("clip")] public string onAnimationName = "power_proximity_bollard_on";
    [NameOf("clip")] public string offAnimationName = "power_proximity_bollard_off";

    [NameOf("sound")] public string riseSoundName = "";

    [Setting("range?.minRange?", Into = "minRange"), Setting("range?.maxRange?", Into = "maxRange")] private readonly Range range = new();
    private Clip attackClip = null!, idleOnClip = null!, idleOffClip = null!, onClip = null!, offClip = null!;
    private AudioHandlerSoundGroup riseSound = null!;
    private bool attackPerformed, attackCompleted;

    public PowerProximityBollardActionBehaviour() : base(pause: 1.5f) { }

    public ProximityBollandState State { get; private set; }

    /// <summary>Only stored. It has no effect, because a bollard has its own speed.</summary>
    public float RateOfFireMultiplier { get; set; } = 1;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public virtual float GetEffectiveRange() => range.maxRange;

    public override Range GetRange() => range;

    public override void RunPassive()
    {
        base.RunPassive();
        if (!targetable.IsAlive()) return;
        if (isActive) return;
        if (attackTarget.HasTarget() && State == ProximityBollandState.IDLE_OFF)
        {
            SetState(ProximityBollandState.ON);
            riseSound.Play(Transform);
        }
        else if (!attackTarget.HasTarget() && State == ProximityBollandState.IDLE_ON) SetState(ProximityBollandState.OFF);
    }

    public override bool Run()
    {
        if (!CheckRunConditions(checkTarget: true) || !attackPerformed && State != ProximityBollandState.IDLE_ON) return false;
        isActive = true;
        if (!attackPerformed)
        {
            (attackPerformed, attackCompleted) = (true, false);
            SetState(ProximityBollandState.ATTACKING);
        }
        else if (attackCompleted)
        {
            cooldown.Reset();
            attackPerformed = false;
        }
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        attackPerformed = attackCompleted = false;
        cooldown.Reset();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        var clips = SpriteCache.Instance;
        (attackClip, idleOnClip, idleOffClip) =
            (clips.GetAnimation(attackAnimationName), clips.GetAnimation(idleOnAnimationName), clips.GetAnimation(idleOffAnimationName));
        (onClip, offClip) = (clips.GetAnimation(onAnimationName), clips.GetAnimation(offAnimationName));
        riseSound = new AudioHandlerSoundGroup(riseSoundName);
        PrepareDischarge();
        SetState(ProximityBollandState.IDLE_OFF);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        attackTarget.LoseTarget();
        SetState(ProximityBollandState.IDLE_OFF);
    }

    protected override void OnAnimationCompleted(Clip clip)
    {
        if (clip == attackClip) attackCompleted = true;
        if (clip == attackClip || clip == onClip) SetState(ProximityBollandState.IDLE_ON);
        else if (clip == offClip) SetState(ProximityBollandState.IDLE_OFF);
    }

    protected override void OnFrameEvent(Clip clip)
    {
        if (clip == attackClip) Discharge();
    }

    private void SetState(ProximityBollandState state)
    {
        State = state;
        targetable.canBeTarget = state == ProximityBollandState.IDLE_ON;
        animator!.Play(state switch
        {
            ProximityBollandState.IDLE_ON => idleOnClip,
            ProximityBollandState.ATTACKING => attackClip,
            ProximityBollandState.OFF => offClip,
            ProximityBollandState.ON => onClip,
            _ => idleOffClip,
        });
    }
}
