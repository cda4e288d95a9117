using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Bosses;

/// <summary>
/// The station where the boss of the Peripherals lands to recharge his beams. It plugs in, shows the charge, and releases him exactly when
/// his time is over.
/// </summary>
public sealed class PeripheralBossChargingStation : Component
{
    public SpriteAnimator animator = null!;
    public Sprite2dCachedAnimationClip plugAnimation = new();

    /// <summary>From empty to full.</summary>
    public Sprite2dCachedAnimationClip[] chargeAnimations = [];

    public Sprite2dCachedAnimationClip unplugAnimation = new();

    /// <summary>The event in the unplugging animation at which he can lift off.</summary>
    [NameOf("frame event")] public string chargeCompleteEventName = "boss_lift_off";

    [NameOf("sound")] public string chargeSoundName = "";
    [NameOf("sound")] public string unplugSoundName = "";
    [NameOf("sound")] public string extraRollEyeSoundName = "";

    private readonly Accumulator chargeCooldown = new();
    private bool chargingEnabled; // true while the charge goes up
    private Action? chargeCompleteCallback;
    private IAudiable chargeSound = null!, unplugSound = null!, extraRolleye = null!;

    public bool IsCharging { get; private set; }

    /// <summary>After this many seconds, he can lift off and the callback is called.</summary>
    public void Charge(float chargeTime, Action? callback)
    {
        chargeCompleteCallback = callback;
        IsCharging = true;
        chargingEnabled = false;
        chargeCooldown.total = chargeTime - plugAnimation.AnimationClip.Duration - unplugAnimation.AnimationClip.GetEventTime(chargeCompleteEventName);
        chargeCooldown.Deplete();
        animator.PlayFromFrame(plugAnimation.AnimationClip, 0);
        chargeSound.Play(Transform);
    }

    /// <summary>He leaves early.</summary>
    public void Release()
    {
        if (!IsCharging || animator.IsPlaying(unplugAnimation.AnimationClip)) return;
        chargingEnabled = false;
        animator.Play(unplugAnimation.AnimationClip);
    }

    protected override void OnCreate()
    {
        chargeSound = new AudioHandlerSoundGroup(chargeSoundName);
        unplugSound = new AudioHandlerSoundGroup(unplugSoundName);
        extraRolleye = new AudioHandlerSoundGroup(extraRollEyeSoundName);
        animator.Completed.Add(OnClipCompleted);
        animator.FrameEvent.Add(OnFrameEvent);
    }

    protected override void OnPhysicsStep()
    {
        if (!chargingEnabled) return;
        chargeCooldown.Increase(Time.Delta);
        if (chargeCooldown.IsFull())
        {
            chargingEnabled = false;
            animator.Play(unplugAnimation.AnimationClip);
            return;
        }
        var level = (int)MathF.Round(chargeCooldown.GetAlpha() * chargeAnimations.Length);
        animator.Play(chargeAnimations[Math.Min(level, chargeAnimations.Length - 1)].AnimationClip);
    }

    private void OnClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (!ReferenceEquals(clip, plugAnimation.AnimationClip)) return;
        chargingEnabled = true;
        animator.Play(chargeAnimations[0].AnimationClip);
    }

    private void OnFrameEvent(SpriteAnimator from, Clip clip, int frame)
    {
        if (!ReferenceEquals(clip, unplugAnimation.AnimationClip) || clip.Frames[frame].EventInfo != chargeCompleteEventName) return;
        IsCharging = false;
        unplugSound.Play(Transform);
        extraRolleye.Play(Transform);
        var callback = chargeCompleteCallback;
        chargeCompleteCallback = null;
        callback?.Invoke();
    }
}
