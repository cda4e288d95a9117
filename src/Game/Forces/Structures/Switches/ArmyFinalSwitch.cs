using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>The last object that the player has to capture in a stage. It isn't available until the stage activates it.</summary>
public sealed class ArmyFinalSwitch : Component
{
    // If both sides can capture it, the enemy is fast and the player needs a long time.
    private const float EnemySeconds = 5, PlayerSeconds = 50;

    /// <summary>Shown while the enemy is capturing it.</summary>
    public SceneObject? smallWarning;

    public FixedUnitVisionScript? fixedVision;

    [NameOf("clip")] public string idleAnimation = "army_detonator_idle", startCapturingAnimation = "army_detonator_start_capturing";
    [NameOf("clip")] public string activeAnimation = "army_detonator_active_loop", readyAnimation = "army_detonator_ready";
    [NameOf("sound")] public string switchOnSoundName = "", switchOutSoundName = "";

    private IAudiable switchSound = null!, switchOutSound = null!;
    private SpriteAnimator switchAnimator = null!;
    private CapturableScript capturableSwitch = null!;
    private bool switchOut;

    /// <summary>Activates the switch.</summary>
    public void InitSwitch()
    {
        if (fixedVision != null) fixedVision.Enabled = true;
        Play(startCapturingAnimation);
        switchAnimator.Completed.Add(Activate);
        if (!switchOut) switchOutSound.Play(Transform);
        switchOut = true;
    }

    protected override void OnCreate()
    {
        switchSound = new AudioHandlerSoundGroup(switchOnSoundName);
        switchOutSound = new AudioHandlerSoundGroup(switchOutSoundName);
        switchAnimator = Get<SpriteAnimator>()!;
        capturableSwitch = Get<CapturableScript>()!;
        capturableSwitch.Enabled = false;
        capturableSwitch.EventOnStartCapturing.Add(HandleStartCapturing);
        capturableSwitch.EventOnStopCapturing.Add(HandleStopCapturing);
        capturableSwitch.EventOnCaptured.Add(HandleCaptured);
        if (fixedVision != null) fixedVision.Enabled = false;
        Play(idleAnimation);
    }

    private void Activate(SpriteAnimator animator, Clip clip)
    {
        animator.Completed.Remove(Activate);
        capturableSwitch.Enabled = true;
        Play(activeAnimation);
    }

    private void HandleStartCapturing(CapturableScript capturable)
    {
        if (capturable.fixedTargets.Count < 2) return;
        var isEnemy = capturable.capturePlayer == Players.PLAYER_1;
        capturable.SetCaptureCooldown(isEnemy ? EnemySeconds : PlayerSeconds);
        Warn(isEnemy);
    }

    private void HandleStopCapturing(CapturableScript capturable) => Warn(false);

    private void HandleCaptured(CapturableScript capturable)
    {
        Play(readyAnimation);
        Warn(false);
        switchSound.Play(Transform);
    }

    private void Warn(bool on)
    {
        if (smallWarning != null) smallWarning.SetActive(on);
    }

    private void Play(string clip) => switchAnimator.Play(SpriteCache.Instance.GetAnimation(clip));
}
