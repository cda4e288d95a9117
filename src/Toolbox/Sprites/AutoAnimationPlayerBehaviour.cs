using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Plays a clip each time its object is enabled.</summary>
public sealed class AutoAnimationPlayerBehaviour : Component
{
    private const int RandomFrame = -1;

    public SpriteAnimator? animator;

    /// <summary>-1 starts at a random frame.</summary>
    public int startFrame;

    /// <summary>Disables the object when the clip ends.</summary>
    public bool disableOnAnimationComplete;

    [NameOf("clip")] public string clipName = "";

    protected override void OnEnable()
    {
        if (animator == null) animator = Get<SpriteAnimator>();
        try
        {
            if (disableOnAnimationComplete) animator!.Completed.Add(Animationcompleted);
            var clip = SpriteCache.Instance.GetAnimation(clipName);
            animator!.PlayFromFrame(clip, startFrame == RandomFrame ? Rng.Range(0, clip.Frames.Length) : startFrame);
        }
        catch (Exception e)
        {
            Log.Warning($"AutoAnimationPlayerBehaviour: Could not load animation {clipName} in object {Object.Name} - ex: {e}", this);
        }
    }

    protected override void OnDisable()
    {
        if (animator != null) animator.Stop();
    }

    protected override void OnDestroy()
    {
        if (animator != null) animator.Completed.Remove(Animationcompleted);
    }

    private void Animationcompleted(SpriteAnimator which, Clip clip)
    {
        if (disableOnAnimationComplete) Object.SetActive(false);
    }
}
