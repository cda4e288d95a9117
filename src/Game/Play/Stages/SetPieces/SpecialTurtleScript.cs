using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>Puffs itself up at each click, and leaves after the third one.</summary>
public sealed class SpecialTurtleScript : DelegatedTouchBehaviour
{
    private const float SwellSeconds = 0.2f;

    private static readonly Vector3 swollen = new(1.5f, 1.5f, 1);

    public int touchCount = 3;
    [NameOf("clip")] public string idleClipName = "decos_turtle_idle";
    [NameOf("clip"), EndAwaited] public string activateClipName = "decos_turle_activate";

    private SpriteAnimator animator = null!;
    private IAchievement? achievement;

    public override bool BeginTouch(KelvTouch touch)
    {
        if (touchCount < 0) return true;
        Work.Cancel(Object);
        Transform.LocalScale = Vector3.One;
        Tween.Scale(Object, swollen, SwellSeconds).Ease(Easing.QuadIn).OnComplete(Shrink);
        return true;
    }

    public override void EndTouch(KelvTouch touch)
    {
        if (touchCount < 0) return;
        touchCount--;
        CheckActivation();
    }

    public override void EndTouchOutsideBounds(KelvTouch touch)
    {
        Work.Cancel(Object);
        Transform.LocalScale = Vector3.One;
    }

    public override void EndTouchCanceled(KelvTouch touch)
    {
        if (touchCount >= 0) CheckActivation();
    }

    protected override void OnCreate()
    {
        animator = Get<SpriteAnimator>()!;
        achievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_STAGE_13_TURTLES);
    }

    protected override void OnStart()
    {
        var idle = SpriteCache.Instance.GetAnimation(idleClipName);
        animator.PlayFromFrame(idle, Rng.Range(0, Math.Max(1, idle.Frames.Length - 1)));
        animator.Completed.Add(OnCompleted);
    }

    private void CheckActivation()
    {
        if (touchCount >= 1) return;
        Shrink();
        animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(activateClipName), 0);
    }

    private void Shrink() => Tween.Scale(Object, Vector3.One, SwellSeconds);

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name != activateClipName) return;
        achievement?.Complete();
        Object.Destroy();
    }
}
