using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>A console of the Peripherals. It turns what hangs on it one way for its own team and the other way for all others.</summary>
public sealed partial class ArmyPeripheralSwitchScript : Component, IConfigurationReceiver
{
    public FixedUnitVisionScript playerVision = null!;

    [NameOf("sound")] public string switchOnSoundName = "", switchUpSoundName = "", switchDownSoundName = "";

    /// <summary>It closes for ever behind the first who takes it.</summary>
    public bool capturableOnce;

    /// <summary>And then it lets him see no more.</summary>
    public bool turnOffVisionOnClose;

    /// <summary>Whose it is at the beginning; empty for nobody's.</summary>
    public string startingTeam = "";

    /// <summary>Its own team.</summary>
    public string turnOnTeam = Players.PLAYER_0;

    public List<SwitchableConfig> switchables = [];

    private CapturableScript capturable = null!;
    private IAudiable switchSound = null!, switchUpSound = null!, switchDownSound = null!;

    public void OnConfiguration(Configuration configuration) => playerVision.Configure(configuration.GetConfiguration("vision"));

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
