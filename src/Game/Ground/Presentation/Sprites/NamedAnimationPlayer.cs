using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Plays a clip named by content. Optionally, it starts at a random point and repeats after random pauses.</summary>
public class NamedAnimationPlayer : Component, Poolable
{
    [NameOf("clip")] public string animationName = "";
    public SpriteAnimator? spriteAnimator;

    /// <summary>The start of the next play, in seconds from the beginning of the clip.</summary>
    public float clipStartTime;

    public bool randomStartTime;

    /// <summary>Only the first play starts at a random point, later ones at the beginning. Returning to the pool resets this.</summary>
    public bool randomStartOnlyFirstTime;

    public bool looped;

    // Seconds between two plays.
    public float loopMinDelay;
    public float loopMaxDelay;

    public bool playOnEnable = true;

    /// <summary>The sound played each time the clip starts.</summary>
    [NameOf("sound")] public string soundName = "";

    private readonly AudioHandlerSoundGroup sound = new();
    private readonly Accumulator loopCooldown = new();
    private bool firstTime = true;

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        StopAnimation();
        firstTime = true;
    }

    public void PlayAnimation()
    {
        FindAnimator();
        if (spriteAnimator == null)
        {
            Log.Error("Can't play clip without Sprite2dAnimatedSprite.", this);
            return;
        }
        try
        {
            var clip = SpriteCache.Instance.GetAnimation(animationName);
            ChooseStartTime(clip);
            spriteAnimator.Stop(); // otherwise a running clip would just continue
            spriteAnimator.Play(clip, Math.Max(clipStartTime, 0), 0);
            firstTime = false;
            if (soundName.Length > 0) PlaySound();
        }
        catch (Exception e)
        {
            Log.Error($"NamedAnimationPlayer: Couldn't play animation named {animationName} on start for gameobjet: {Object.Name} - ex{e}", this);
        }
        CheckIfLooped();
    }

    public void StopAnimation()
    {
        if (spriteAnimator != null) spriteAnimator.Stop();
    }

    public bool IsPlaying() => spriteAnimator != null && spriteAnimator.IsPlaying(animationName);

    protected override void OnEnable()
    {
        FindAnimator();
        if (playOnEnable) PlayAnimation();
    }

    protected override void OnFrame()
    {
        if (!looped) return;
        loopCooldown.Increase(Time.Delta);
        if (loopCooldown.IsFull()) PlayAnimation();
    }

    private void FindAnimator()
    {
        if (spriteAnimator == null) spriteAnimator = Get<SpriteAnimator>();
    }

    private void ChooseStartTime(Clip clip)
    {
        var later = randomStartOnlyFirstTime && !firstTime;
        if (later) clipStartTime = 0;
        else if (randomStartTime) clipStartTime = Rng.Range(0f, (clip.Frames.Length - 1) / clip.FramesPerSecond);
    }

    private void PlaySound()
    {
        sound.SetSoundName(soundName);
        sound.Play(Transform);
    }

    private void CheckIfLooped()
    {
        if (!looped) return;
        loopCooldown.total = Rng.Range(loopMinDelay, loopMaxDelay);
        loopCooldown.Reset();
    }
}
