namespace Quellmarch.Engine.Sprites;

/// <summary>
/// Plays clips on its object's sprite. It runs whether or not the sprite is visible, because the game depends on its events. A
/// slow frame raises the events of every clip frame that it passed, in order, once.
/// </summary>
public class SpriteAnimator : Component
{
    // Sums of frame times miss the exact start of a clip's frames because of rounding.
    private const double Rounding = 1e-4;

    private Sprite? sprite;
    private ClipCursor cursor;
    private double reached; // frames since the clip's start, including the fraction of the current one
    private long shown; // how many of them were shown, each with its event
    private long startedIn = -1; // the engine's frame in which the clip began; it moves forward from the next one
    private int plays; // tells whether a handler started a new clip during its event

    /// <summary>Played by <see cref="Play()"/>, and automatically when switched on if <see cref="PlayAutomatically"/> is set.</summary>
    public Clip? DefaultClip;

    public bool PlayAutomatically;

    /// <summary>Tells whoever records the game of every clip that begins.</summary>
    public static Event<SpriteAnimator, Clip> Begun { get; } = new();

    /// <summary>A frame with an event was reached: animator, clip, the frame's index.</summary>
    public Event<SpriteAnimator, Clip, int> FrameEvent { get; } = new();

    /// <summary>A clip that plays once has ended. Not raised for loops or for clips that were stopped or replaced.</summary>
    public Event<SpriteAnimator, Clip> Completed { get; } = new();

    public Sprite? Sprite
    {
        get
        {
            if (sprite == null) sprite = Get<Sprite>();
            return sprite;
        }
    }

    /// <summary>The clip that is playing or played last.</summary>
    public Clip? CurrentClip { get; private set; }

    /// <summary>The frame's index in the current clip.</summary>
    public int CurrentFrame { get; private set; }

    public float FramesPerSecond { get; private set; }

    public bool Playing { get; private set; }

    public bool Paused { get; private set; }

    public bool IsPlaying(Clip clip) => Playing && ReferenceEquals(CurrentClip, clip);

    public bool IsPlaying(string clipName) => Playing && CurrentClip!.Name == clipName;

    public void Play()
    {
        if (DefaultClip != null) Play(DefaultClip);
    }

    /// <summary>Continues the clip if it is already playing; otherwise starts it.</summary>
    public void Play(Clip clip) => Play(clip, 0, 0);

    /// <summary>
    /// The same, with a start time in seconds and a frame rate; 0 uses the clip's. A start
    /// time other than 0 always restarts the clip.
    /// </summary>
    public virtual void Play(Clip clip, float clipStartTime, float overrideFps)
    {
        if (clipStartTime <= 0 && IsPlaying(clip))
        {
            FramesPerSecond = RateOf(clip, overrideFps);
            Paused = false;
            return;
        }
        Start(clip, clipStartTime * (double)RateOf(clip, overrideFps), overrideFps);
    }

    /// <summary>Always restarts the clip, even for frame 0.</summary>
    public void PlayFromFrame(Clip clip, int frame)
    {
        Stop();
        Play(clip, frame / clip.FramesPerSecond, 0);
    }

    /// <summary>Stops and keeps the current picture.</summary>
    public void Stop() => (Playing, Paused, plays) = (false, false, plays + 1);

    public void StopAndRewind()
    {
        Stop();
        if (CurrentClip is { Frames.Length: > 0 }) SetFrame(0);
    }

    public void Pause() => Paused = true;

    public void Resume() => Paused = false;

    /// <summary>Shows a frame of the current clip without its event. A running clip continues from there.</summary>
    public void SetFrame(int frame)
    {
        if (CurrentClip == null) return;
        reached = frame;
        shown = frame + 1;
        Show(frame);
    }

    protected override void OnEnable()
    {
        if (PlayAutomatically && !Playing) Play();
    }

    protected override void OnAnimate()
    {
        if (!Playing || Paused) return;
        if (startedIn != Time.Frame) reached += Time.Delta * (double)FramesPerSecond;
        ShowPassed();
    }

    /// <summary>Shows a frame of the current clip on the sprite.</summary>
    protected virtual void ShowFrame(int frame)
    {
        var picture = CurrentClip!.Frames[frame].Sprite;
        var target = Sprite;
        if (target != null) target.SetSprite(picture.Spritesheet, picture.SpriteIndex);
    }

    private static float RateOf(Clip clip, float overrideFps) => overrideFps > 0 ? overrideFps : clip.FramesPerSecond;

    private void Start(Clip clip, double fromFrame, float overrideFps)
    {
        plays++;
        CurrentClip = clip;
        if (Begun.Count > 0) Begun.Raise(this, clip);
        FramesPerSecond = RateOf(clip, overrideFps);
        Paused = false;
        Playing = clip.Frames.Length > 0;
        if (!Playing) return;

        cursor = new ClipCursor(clip);
        startedIn = Time.Frame;
        reached = fromFrame;
        shown = (long)(reached + Rounding);
        Show(cursor.FrameAt(shown));
    }

    /// <summary>Shows all frames up to the one that the clock has reached. Handlers may stop, replace or destroy anything.</summary>
    private void ShowPassed()
    {
        var play = plays;
        var clip = CurrentClip!;
        var target = (long)(reached + Rounding);
        while (shown <= target)
        {
            if (cursor.EndsAt(shown))
            {
                Complete(clip);
                return;
            }
            var frame = cursor.FrameAt(shown++);
            var hasEvent = clip.Frames[frame].TriggersEvent;
            if (hasEvent || shown > target) Show(frame);
            if (!hasEvent) continue;
            FrameEvent.Raise(this, clip, frame);
            if (play != plays || Paused || !IsActiveAndEnabled) return;
        }
        if (cursor.StandsStill) Playing = false;
    }

    private void Complete(Clip clip)
    {
        Show(clip.Frames.Length - 1);
        Playing = false;
        Completed.Raise(this, clip);
    }

    private void Show(int frame)
    {
        CurrentFrame = frame;
        ShowFrame(frame);
    }
}
