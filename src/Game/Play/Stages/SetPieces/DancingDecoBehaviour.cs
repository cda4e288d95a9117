using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>Dances when clicked, or when a stage wants it. The direction changes each time.</summary>
[Requires(typeof(SpriteAnimator))]
public sealed class DancingDecoBehaviour : DelegatedTouchBehaviour
{
    [NameOf("clip")] public string danceClipName = "army_dancer_dance", reverseDanceClipName = "army_dancer_dance_reverse";

    [NameOf("clip")] public string idleClipName = "army_dancer_idle";

    private SpriteAnimator animator = null!;
    private DancingDecoState lastDance = DancingDecoState.ReverseDance;

    public enum DancingDecoState
    {
        Dance,
        ReverseDance,
    }

    public void Dance() => SetState(lastDance == DancingDecoState.ReverseDance ? DancingDecoState.Dance : DancingDecoState.ReverseDance);

    public override bool BeginTouch(KelvTouch touch) => true;

    /// <summary>A click during a dance does nothing.</summary>
    public override void EndTouch(KelvTouch touch)
    {
        if (!animator.IsPlaying(danceClipName) && !animator.IsPlaying(reverseDanceClipName)) Dance();
    }

    protected override void OnCreate()
    {
        animator = Get<SpriteAnimator>()!;
        animator.Completed.Add((_, clip) =>
        {
            if (clip.Name != idleClipName) animator.Play(SpriteCache.Instance.GetAnimation(idleClipName));
        });
    }

    private void SetState(DancingDecoState state)
    {
        lastDance = state;
        animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(state == DancingDecoState.Dance ? danceClipName : reverseDanceClipName), 0);
    }
}
