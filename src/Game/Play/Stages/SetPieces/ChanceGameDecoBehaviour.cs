using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>A robot that rarely answers. Each time it stays silent, an answer becomes more likely.</summary>
public sealed class ChanceGameDecoBehaviour : DelegatedTouchBehaviour
{
    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string idleClipName = "decos_robot_idle";
    [NameOf("clip"), EndAwaited] public string missClipName = "decos_robot_silent", hitClipName = "decos_robot_answers";

    /// <summary>From 0 to 1.</summary>
    public float minHitProbability = 0.1f, probabilityIncrement = 0.15f;

    private IAchievement? achievement;
    private float currentHitProbability;
    private bool running;

    public override bool BeginTouch(KelvTouch touch) => true;

    public override void EndTouch(KelvTouch touch)
    {
        if (running) return;
        running = true;
        var isHit = Rng.Range(0f, 1f) <= currentHitProbability;
        currentHitProbability = isHit ? minHitProbability : currentHitProbability + probabilityIncrement;
        Play(isHit ? hitClipName : missClipName);
    }

    protected override void OnCreate()
    {
        animator.Completed.Add(OnCompleted);
        currentHitProbability = minHitProbability;
        achievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_CHATTY_ROBOT);
    }

    protected override void OnStart() => Play(idleClipName);

    private void Play(string clip) => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(clip), 0);

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name != missClipName && clip.Name != hitClipName) return;
        running = false;
        Play(idleClipName);
        if (clip.Name == hitClipName) achievement?.IncrementProgress(1);
    }
}
