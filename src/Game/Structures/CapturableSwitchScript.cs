using Quellmarch.Engine;

namespace Quellmarch.Structures;

/// <summary>Turns something on or off for whoever takes the control point; while he does, it turns.</summary>
public class CapturableSwitchScript : Component
{
    public SwitchableScript switchScript = null!;

    /// <summary>The player who turns it on.</summary>
    public string turnOnTeam = "";

    private CapturableScript capturable = null!; // from its creation on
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
        if (Enabled) turningOn = capturable.capturePlayer == turnOnTeam;
    }

    private void OnCaptured(CapturableScript capturable)
    {
        if (Enabled) switchScript.Turn(turningOn);
    }

    private void OnStopCapturing(CapturableScript capturable)
    {
        if (Enabled) switchScript.Turn(!turningOn);
    }
}
