using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>A processor that is on or off, and an object that depends on it, for example a barrier.</summary>
public sealed class PeripheralProcessorMinigameController : Component
{
    public SpriteAnimator animator = null!;

    /// <summary>Switched on from the processor's first spark to its last.</summary>
    public SceneObject? barrier;

    [NameOf("clip"), EndAwaited] public string activateClip = "stage_11_processor_processor_activate", deactivateClip = "stage_11_processor_processor_deactivate";
    [NameOf("clip")] public string activatedClip = "stage_11_processor_activated", deactivatedClip = "stage_11_processor_opened";

    public enum ProcessorState
    {
        DEACTIVATED = 0,
        ACTIVATING = 1,
        ACTIVATED = 2,
        DEACTIVATING = 3,
    }

    public ProcessorState State { get; private set; }

    public bool IsActivated => State is ProcessorState.ACTIVATING or ProcessorState.ACTIVATED;

    /// <summary>Raised when the change begins.</summary>
    public Event EventActivated { get; } = new();

    /// <inheritdoc cref="EventActivated"/>
    public Event EventDeactivated { get; } = new();

    public void Init() => SetDeativated();

    public void ActivateProcessor()
    {
        if (State != ProcessorState.DEACTIVATED) return;
        Enter(ProcessorState.ACTIVATING, activateClip, barrierActive: true);
        EventActivated.Raise();
    }

    public void DeactivateProcessor()
    {
        if (State != ProcessorState.ACTIVATED) return;
        Enter(ProcessorState.DEACTIVATING, deactivateClip, barrierActive: true);
        EventDeactivated.Raise();
    }

    public void SetActivated() => Enter(ProcessorState.ACTIVATED, activatedClip, barrierActive: true);

    public void SetDeativated() => Enter(ProcessorState.DEACTIVATED, deactivatedClip, barrierActive: false);

    protected override void OnCreate()
    {
        animator.Completed.Add(HandleClipCompleted);
        Init();
    }

    private void HandleClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip.Name == activateClip) SetActivated();
        else if (clip.Name == deactivateClip) SetDeativated();
    }

    private void Enter(ProcessorState state, string clip, bool barrierActive)
    {
        State = state;
        animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(clip), 0);
        if (barrier != null) barrier.SetActive(barrierActive);
    }
}
