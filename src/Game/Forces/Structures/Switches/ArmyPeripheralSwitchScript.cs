using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>
/// A console of the Peripherals. Its own team switches the connected objects to one state, all others switch them to the opposite
/// one.
/// </summary>
public sealed partial class ArmyPeripheralSwitchScript : Component
{
    [Setting("vision")] public FixedUnitVisionScript playerVision = null!;

    [NameOf("sound")] public string switchOnSoundName = "", switchUpSoundName = "", switchDownSoundName = "";

    /// <summary>It closes permanently after the first capture.</summary>
    public bool capturableOnce;

    /// <summary>When it closes, it also stops providing vision.</summary>
    public bool turnOffVisionOnClose;

    /// <summary>The initial owner; empty for none.</summary>
    public string startingTeam = "";

    /// <summary>Its own team.</summary>
    public string turnOnTeam = Players.PLAYER_0;

    public List<SwitchableConfig> switchables = [];

    private CapturableScript capturable = null!;
    private IAudiable switchSound = null!, switchUpSound = null!, switchDownSound = null!;

    protected override void OnCreate()
    {
        switchSound = new AudioHandlerSoundGroup(switchOnSoundName);
        switchUpSound = new AudioHandlerSoundGroup(switchUpSoundName);
        switchDownSound = new AudioHandlerSoundGroup(switchDownSoundName);
        capturable = Get<CapturableScript>()!;
        animator = Get<SpriteAnimator>()!;
        playerVision.Enabled = false;
        Play(idleClip);
        animator.Completed.Add(HandleClipCompleted);
    }

    protected override void OnStart()
    {
        if (startingTeam.Length > 0)
        {
            capturable.Capture(startingTeam);
            PlayCapturedIdle();
            UpdateVision();
        }
        capturable.EventOnStartCapturing.Add(HandleStartCapturing);
        capturable.EventOnStopCapturing.Add(HandleStopCapturing);
        capturable.EventOnCaptured.Add(HandleCaptured);
    }

    private static IEnumerator<Wait> TurnLater(SwitchableConfig config, bool on)
    {
        if (config.delay > 0) yield return Wait.Seconds(config.delay);
        if (config.HasSwitchable) config.Switchable!.Turn(on);
    }

    private void HandleStartCapturing(CapturableScript capturable)
    {
        foreach (var config in switchables)
        {
            if (config.Indicator is not { Exists: true } indicator) continue;
            indicator.SetTeam(capturable.capturePlayer ?? "");
            indicator.Show();
        }
    }

    private void HandleStopCapturing(CapturableScript capturable)
    {
        foreach (var config in switchables)
            if (config.Indicator is { Exists: true } indicator) indicator.Hide();
    }

    private void HandleCaptured(CapturableScript capturable)
    {
        if (!capturable.Enabled) return;
        switchSound.Play(Transform);
        if (capturable.currentPlayer.Length > 0)
        {
            PlayTaken();
            var isOwn = capturable.currentPlayer == turnOnTeam;
            foreach (var config in switchables) Work.Start(this, TurnLater(config, config.turnOn == isOwn));
        }
        else PlayGivenUp();
        UpdateVision();
        if (!capturableOnce) return;
        capturable.SetCapturable(false);
        if (turnOffVisionOnClose) playerVision.Enabled = false;
    }

    private void UpdateVision() => playerVision.Enabled = capturable.currentPlayer == Players.PLAYER_0;
}
