namespace Quellmarch.Presentation;

/// <summary>Plays the animations of a cut-out figure frame by frame, and reports their events.</summary>
public sealed class ExoSkeletonAnimator : Component
{
    public ExoSkeletonData data = null!;

    /// <summary>The initial animation, unless something is already playing.</summary>
    public int animationToUse;

    private Animation? currentAnimation;
    private int currentFrameIndex;
    private float currentFrameTime;
    private bool looping;

    /// <summary>Raised for each event of a displayed frame.</summary>
    public Event<string> animationEvent { get; } = new();

    /// <summary>Raised with the name and number of an animation when it ends. Looping animations don't raise it.</summary>
    public Event<string, int> animationFinishedEvent { get; } = new();

    public bool playing { get; private set; }

    /// <summary>Seconds since the last start.</summary>
    public float time { get; private set; }

    public bool IsPlaying => playing;
    public int AnimationId { get; private set; }
    public string AnimationName => currentAnimation?.name ?? "";

    public int FindAnimationIndex(string name) => data.FindAnimationIndex(name);

    /// <summary>Plays an animation, in a loop if it is made for that.</summary>
    public void Play(string name)
    {
        var index = FindAnimationIndex(name);
        if (index < 0) throw new ArgumentException("Could not find animation " + name);
        Play(index, data.asset!.Animations[index].loopsByDefault);
    }

    /// <param name="startTime">Where to start, as a fraction of the duration: 0.5 is halfway.</param>
    public void Play(string name, bool looping, float startTime = 0)
    {
        var index = FindAnimationIndex(name);
        if (index < 0) throw new ArgumentException("Could not find animation " + name);
        Play(index, looping, startTime);
    }

    public void Play(int index, bool looping, float startTime = 0)
    {
        var animation = data.asset!.Animations[index];
        (playing, this.looping, AnimationId, currentAnimation) = (true, looping, index, animation);
        (time, currentFrameIndex, currentFrameTime) = (0, 0, animation.duration * startTime);
        // An animation without a duration has no end.
        while (playing && animation.duration > 0 && currentFrameTime > animation.frames[currentFrameIndex].time) NextFrame();
        ShowFrame();
        if (!playing && currentAnimation == animation) animationFinishedEvent.Raise(animation.name, index);
    }

    public void Stop() => playing = false;

    public void SetFrame()
    {
        var frame = currentAnimation!.frames[currentFrameIndex];
        data.SetPose(frame.renderOrder, frame.matrices, frame.attachPoints, frame.alphas);
    }

    protected override void OnStart()
    {
        if (!playing) Play(animationToUse, looping: true);
    }

    protected override void OnAnimate()
    {
        if (!playing) return;
        time += Time.Delta;
        currentFrameTime += Time.Delta;
        var animation = currentAnimation!;
        // An event can start a different animation, which then continues on its own.
        while (playing && currentAnimation == animation && animation.duration > 0 && currentFrameTime > animation.frames[currentFrameIndex].time)
        {
            NextFrame();
            if (playing) ShowFrame();
            else animationFinishedEvent.Raise(animation.name, AnimationId);
        }
    }

    private void NextFrame()
    {
        currentFrameTime -= currentAnimation!.frames[currentFrameIndex].time;
        if (++currentFrameIndex < currentAnimation.frames.Length) return;
        if (looping)
        {
            currentFrameIndex = 0;
            return;
        }
        currentFrameIndex--;
        playing = false;
        currentFrameTime = 0;
    }

    private void ShowFrame()
    {
        SetFrame();
        var events = currentAnimation!.frames[currentFrameIndex].events;
        for (var i = 0; i < events.Count; i++) animationEvent.Raise(events[i]);
    }
}
