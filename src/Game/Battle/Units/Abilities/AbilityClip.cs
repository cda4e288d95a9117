using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>The clip of an ability. It tells the ability when one of the clip's events comes up, and when the clip has ended.</summary>
public sealed class AbilityClip(Action<string> onEvent, Action onEnd)
{
    private SpriteAnimator? animator;

    public Clip? Clip { get; private set; }

    public void Load(string name) => Clip = name.Length > 0 ? SpriteCache.Instance.GetAnimation(name) : null;

    /// <summary>Listens to this animator until <see cref="Leave"/> is called. Abilities without pictures have none.</summary>
    public void Watch(SpriteAnimator? animator)
    {
        this.animator = animator;
        if (animator == null) return;
        animator.FrameEvent.Add(OnFrameEvent);
        animator.Completed.Add(OnCompleted);
    }

    public void Leave()
    {
        if (animator == null) return;
        animator.FrameEvent.Remove(OnFrameEvent);
        animator.Completed.Remove(OnCompleted);
    }

    /// <summary>False if there is nothing to show.</summary>
    public bool Play()
    {
        if (animator == null || Clip == null) return false;
        animator.PlayFromFrame(Clip, 0);
        return true;
    }

    private void OnFrameEvent(SpriteAnimator animator, Clip clip, int frame)
    {
        if (ReferenceEquals(clip, Clip)) onEvent(clip.Frames[frame].EventInfo);
    }

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        if (ReferenceEquals(clip, Clip)) onEnd();
    }
}
