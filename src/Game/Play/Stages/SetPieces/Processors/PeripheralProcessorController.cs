using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>A machine behind doors. Once they are open, its three lights can be switched on and off. In the end, the machine starts.</summary>
public sealed class PeripheralProcessorController : Component
{
    private const int Lights = 3;

    public SpriteAnimator animator = null!;

    [NameOf("clip")] public string idleClosedClip = "stage_11_processor_idle_closed", openedClip = "stage_11_processor_opened";
    [NameOf("clip")] public string lightOneClip = "stage_11_processor_light_one", lightTwoClip = "stage_11_processor_light_two";
    [NameOf("clip")] public string lightThreeClip = "stage_11_processor_light_three", activatedClip = "stage_11_processor_activated";
    [NameOf("clip"), EndAwaited] public string openDoorsClip = "stage_11_processor_open_doors", activateClip = "stage_11_processor_processor_activate";
    [NameOf("sound")] public string soundSoundName = "";

    private IAudiable sound = null!;

    public enum ProcessorState
    {
        CLOSED = 0,
        OPENING_DOORS = 1,
        OPENED = 2,
        ACTIVATING = 3,
        ACTIVATED = 4,
    }

    public ProcessorState State { get; private set; }

    public int LightsOnCounter { get; private set; }

    /// <summary>Raised when a light goes out.</summary>
    public Event EventLightDeactivated { get; } = new();

    public Event EventActivated { get; } = new();

    /// <summary>Returns to the initial state: closed, with all lights off.</summary>
    public void Init()
    {
        (State, LightsOnCounter) = (ProcessorState.CLOSED, 0);
        Play(idleClosedClip);
    }

    public void OpenDoors()
    {
        if (State != ProcessorState.CLOSED) return;
        State = ProcessorState.OPENING_DOORS;
        Play(openDoorsClip);
    }

    /// <summary>Only works while the processor is open.</summary>
    public void IncreaseLightCounter()
    {
        if (State != ProcessorState.OPENED || LightsOnCounter == Lights) return;
        LightsOnCounter++;
        UpdateLightsAnimation();
    }

    /// <inheritdoc cref="IncreaseLightCounter"/>
    public void DeacreaseLightCounter()
    {
        if (State != ProcessorState.OPENED || LightsOnCounter == 0) return;
        LightsOnCounter--;
        UpdateLightsAnimation();
        EventLightDeactivated.Raise();
    }

    /// <summary>Works in any state.</summary>
    public void ActivateProcessor()
    {
        State = ProcessorState.ACTIVATING;
        Play(activateClip);
        sound.Play(Transform);
        EventActivated.Raise();
    }

    protected override void OnCreate()
    {
        sound = new AudioHandlerSoundGroup(soundSoundName);
        animator.Completed.Add(HandleClipCompleted);
        Init();
    }

    private void HandleClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip.Name == openDoorsClip)
        {
            State = ProcessorState.OPENED;
            Play(openedClip);
        }
        else if (clip.Name == activateClip)
        {
            State = ProcessorState.ACTIVATED;
            Play(activatedClip);
        }
    }

    private void UpdateLightsAnimation() => Play(LightsOnCounter switch
    {
        0 => openedClip,
        1 => lightOneClip,
        2 => lightTwoClip,
        _ => lightThreeClip,
    });

    private void Play(string name) => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(name), 0);
}
