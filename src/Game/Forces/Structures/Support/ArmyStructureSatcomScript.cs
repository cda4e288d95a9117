using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Structures;

/// <summary>A satellite dish that the stage breaks and the player repairs. After that it waits, sends a signal and uploads data.</summary>
public sealed partial class ArmyStructureSatcomScript : Component
{
    [NameOf("clip")] public string brokenClip = "army_structure_satcom_broken";
    [NameOf("clip")] public string repairClip = "army_structure_satcom_repair";
    [NameOf("clip")] public string waitingClip = "army_structure_satcom_waiting";
    [NameOf("clip")] public string signalClip = "army_structure_satcom_signal";
    [NameOf("clip")] public string uploadingClip = "army_structure_satcom_uploading";
    [NameOf("sound")] public string satcomMessageSound1Name = "";

    public SpriteAnimator animator = null!;

    /// <summary>Shown during the capture.</summary>
    public CaptureIndicatorCanvasViewScript? capture;

    private HealthBehaviour health = null!;
    private TargetableBehaviour targetable = null!;
    private Accumulator? captureTimer;
    private IAudiable satcomMessageSound1 = new NullAudiable();
    private bool broken, waitingForSignal;

    /// <summary>Raised when the signal has been sent.</summary>
    public Event EventSignal { get; } = new();

    public void SetBroken()
    {
        broken = true;
        MakeNotTargetable();
        health.Enabled = false;
        Play(brokenClip);
        HideBeams();
    }

    /// <summary>Returns whether there was anything to repair.</summary>
    public bool Repair()
    {
        if (!broken) return false;
        broken = false;
        MakeTargetable();
        health.Enabled = true;
        Play(repairClip);
        return true;
    }

    public void MakeTargetable() => targetable.Enabled = true;

    public void MakeNotTargetable() => targetable.Enabled = false;

    /// <summary>Sends the signal when the dish has completed its next turn.</summary>
    public void MakeSignal() => waitingForSignal = true;

    public void PlayUploadingClip()
    {
        Play(uploadingClip);
        ShowBeams();
    }

    public void StopUploading()
    {
        FadeBeams(StopFade);
        animator.Stop();
    }

    /// <summary>Displays the progress of the timer.</summary>
    public void StartCapture(Accumulator timer)
    {
        captureTimer = timer;
        if (capture != null) capture.Show();
    }

    public void StopCapture()
    {
        if (captureTimer == null) return;
        captureTimer = null;
        if (capture != null) capture.Hide();
    }

    protected override void OnCreate()
    {
        health = Get<HealthBehaviour>()!;
        targetable = Get<TargetableBehaviour>()!;
        animator.Completed.Add(HandleClipCompleted);
        animator.FrameEvent.Add(HandleFrameEvent);
        health.EventDeath.Add(HandleDeath);
        HideBeams();
    }

    protected override void OnStart() => satcomMessageSound1 = new AudioHandlerSoundGroup(satcomMessageSound1Name);

    protected override void OnPhysicsStep()
    {
        if (captureTimer != null && capture != null) capture.Fill(captureTimer.GetAlpha());
    }

    protected override void OnDestroy()
    {
        if (animator != null)
        {
            animator.Completed.Remove(HandleClipCompleted);
            animator.FrameEvent.Remove(HandleFrameEvent);
        }
        EventSignal.Clear();
    }

    private void HandleFrameEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (!waitingForSignal || clip.Name != waitingClip) return;
        waitingForSignal = false;
        Play(signalClip);
        Work.Call(this, SignalDelay, SendSignal);
    }

    private void HandleClipCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name == repairClip) Play(waitingClip);
        if (clip.Name != signalClip) return;
        Play(uploadingClip);
        EventSignal.Raise();
    }

    private void HandleDeath(HealthBehaviour health)
    {
        StopCapture();
        FadeBeams(DeathFade);
    }

    private void Play(string clip) => animator.Play(SpriteCache.Instance.GetAnimation(clip));
}
