using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>A door in front of a spawner. No one can come out while it is closed, and it sounds the alarm before it lets anyone through.</summary>
public sealed partial class PeripheralDoorScript : SwitchableScript
{
    public enum State
    {
        Opened = 0,
        Closed = 1,
        IncomingWave = 2,
    }

    public State doorState = State.Opened;
    public SpriteAnimator animator = null!;

    [NameOf("clip"), EndAwaited] public string openClip = "peripherals_structures_door_open", closeClip = "peripherals_structures_door_close";
    [NameOf("clip")] public string openedClip = "peripherals_structures_door_opened", closedClip = "peripherals_structures_door_closed";
    [NameOf("clip")] public string incomingWaveClip = "peripherals_structures_door_incoming_wave";
    [NameOf("sound")] public string soundOpenSoundName = "", soundCloseSoundName = "";

    /// <summary>The time from the alarm to the first unit, and from the last unit to the end of the alarm.</summary>
    [Setting("incomingWaveAlert.startDelay?")] private readonly Accumulator incomingWaveStartDelay = new() { total = 3 };
    [Setting("incomingWaveAlert.finalDelay?")] private readonly Accumulator incomingWaveFinalDelay = new() { total = 2 };

    private Spawner spawner = null!;
    private IAudiable soundOpen = null!, soundClose = null!;

    /// <summary>A switch opens the door without an alarm.</summary>
    public void Open()
    {
        TurnOn();
        soundOpen.Play(Transform);
    }

    protected override void OnTurnedOn()
    {
        doorState = State.Opened;
        spawner.Enabled = true;
        Play(openClip);
    }

    protected override void OnTurnedOff()
    {
        doorState = State.Closed;
        spawner.Resume(); // the alarm may have paused it
        spawner.Enabled = false;
        Play(closeClip);
        soundClose.Play(Transform);
    }

    protected override void OnCreate()
    {
        soundOpen = new AudioHandlerSoundGroup(soundOpenSoundName);
        soundClose = new AudioHandlerSoundGroup(soundCloseSoundName);
        spawner = GetInChildren<Spawner>()!;
        animator.Completed.Add(OnClipCompleted);
        var isOpen = doorState == State.Opened;
        spawner.Enabled = isOpen;
        state = isOpen ? SwitchState.TurnedOn : SwitchState.TurnedOff;
        Play(isOpen ? openedClip : closedClip);
    }

    protected override void OnPhysicsStep()
    {
        if (doorState == State.Opened && spawner.IsSpawning()) StartIncomingWave();
        else if (doorState == State.IncomingWave) GoOnWithWave();
    }

    private void StartIncomingWave()
    {
        doorState = State.IncomingWave;
        incomingWaveStartDelay.Deplete();
        incomingWaveFinalDelay.Deplete();
        spawner.Pause();
        Play(incomingWaveClip);
    }

    private void GoOnWithWave()
    {
        if (!incomingWaveStartDelay.IsFull())
        {
            incomingWaveStartDelay.Increase(Time.Delta);
            if (incomingWaveStartDelay.IsFull()) spawner.Resume();
        }
        else if (!spawner.IsSpawning())
        {
            incomingWaveFinalDelay.Increase(Time.Delta);
            if (!incomingWaveFinalDelay.IsFull()) return;
            doorState = State.Opened;
            Play(openedClip);
        }
    }

    private void OnClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (clip.Name == openClip && doorState == State.Opened) Play(openedClip);
        else if (clip.Name == closeClip) Play(closedClip);
    }

    private void Play(string clip) => animator.Play(SpriteCache.Instance.GetAnimation(clip));
}
