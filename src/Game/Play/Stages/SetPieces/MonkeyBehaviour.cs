using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>Sits beside a <see cref="MonolythBehaviour"/>, which drives it wild now and then.</summary>
public sealed class MonkeyBehaviour : Component
{
    [NameOf("clip")] public string idleClipName = "deco_monkey_idle";
    [NameOf("clip"), EndAwaited] public string crazyClipName = "deco_monkey_crazy";

    private SpriteAnimator animator = null!;

    public enum MonkeyState
    {
        Idle,
        Crazy,
    }

    public Event<MonkeyBehaviour> EventCrazyAnimationCompleted { get; } = new();

    public MonkeyState CurrentState { get; private set; }

    public void SetState(MonkeyState state)
    {
        if (state == CurrentState) return;
        CurrentState = state;
        Play(state == MonkeyState.Crazy ? crazyClipName : idleClipName);
    }

    protected override void OnCreate()
    {
        animator = Get<SpriteAnimator>()!;
        animator.Completed.Add(OnCompleted);
    }

    /// <summary>Starts at a random frame, so that not all monkeys move at the same time.</summary>
    protected override void OnStart()
    {
        var idle = SpriteCache.Instance.GetAnimation(idleClipName);
        if (CurrentState == MonkeyState.Idle) animator.PlayFromFrame(idle, Rng.Range(0, idle.Frames.Length));
    }

    private void Play(string clip) => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(clip), 0);

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name != crazyClipName) return;
        SetState(MonkeyState.Idle);
        EventCrazyAnimationCompleted.Raise(this);
    }
}
