using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Structures;

namespace Quellmarch.Toolbox;

/// <summary>Switches something on or off for the player who captures the control point. The change progresses together with the capture.</summary>
[Requires(typeof(CapturableScript))]
public sealed class CapturableSwitchScript : Component
{
    public SwitchableScript switchScript = null!;

    /// <summary>The player who switches it on.</summary>
    public string turnOnTeam = "";

    private CapturableScript capturable = null!;
    private string? capturingPlayer;
    private bool turningOn;

    public void SetSwitch(SwitchableScript switchScript) => this.switchScript = switchScript;

    protected override void OnCreate()
    {
        capturable = Get<CapturableScript>()!;
        capturable.EventOnStartCapturing.Add(OnStartCapturing);
        capturable.EventOnStopCapturing.Add(OnStopCapturing);
        capturable.EventOnCaptured.Add(OnCaptured);
    }

    protected override void OnFrame()
    {
        var progress = capturable.captureCooldown.GetAlpha();
        if (progress <= 0) return;
        if (turningOn) switchScript.TurningOn(progress);
        else switchScript.TurningOff(progress);
    }

    private void OnStartCapturing(CapturableScript capturable)
    {
        if (!Enabled) return;
        capturingPlayer = capturable.capturePlayer;
        turningOn = capturingPlayer == turnOnTeam;
    }

    private void OnCaptured(CapturableScript capturable)
    {
        if (Enabled) switchScript.Turn(turningOn);
    }

    /// <summary>Also called when the capture was completed; in that case there is nothing to undo.</summary>
    private void OnStopCapturing(CapturableScript capturable)
    {
        if (Enabled && capturable.currentPlayer != capturingPlayer) switchScript.Turn(!turningOn);
    }
}
