using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>A box with three visitors. Each click lets the next one look out. With the third one, the box disappears.</summary>
public sealed class VisitorTrioDecoBehaviour : DelegatedTouchBehaviour
{
    private const int Last = 2;
    private const float SoundDelay = 0.75f, FadeSeconds = 0.5f, GoneDelay = 0.6f; // seconds

    public SpriteAnimator animator = null!;
    [NameOf("clip")] public string idleClipName = "decos_box_idle";

    // One clip for each visitor. The last one doesn't go back inside.
    [NameOf("clip")] public List<string> inAnimationNames = ["decos_box_insect_in", "decos_box_machine_in", "decos_box_raad_in"];
    [NameOf("clip")] public List<string> loopAnimationNames = ["decos_box_insect_loop", "decos_box_machine_loop", "decos_box_raad_loop"];
    [NameOf("clip")] public List<string> outAnimationNames = ["decos_box_insect_out", "decos_box_machine_out"];
    [NameOf("sound")] public List<string> soundNames = [];

    /// <summary>How many seconds a visitor looks around.</summary>
    public float loopTime = 1.25f;

    private IAchievement? achievement;
    private int currentIndex;
    private Step step = Step.Waiting;
    private bool running;

    private enum Step
    {
        Waiting = -1,
        Appearing,
        Posing,
        Leaving,
    }

    public override bool BeginTouch(KelvTouch touch) => true;

    public override void EndTouch(KelvTouch touch)
    {
        if (running) return;
        (running, step) = (true, Step.Appearing);
        Play(inAnimationNames[currentIndex]);
        if (currentIndex >= soundNames.Count) return;
        var sound = new AudioHandlerSoundGroup(soundNames[currentIndex]);
        Work.Call(this, SoundDelay, () => sound.Play(Transform));
    }

    protected override void OnCreate()
    {
        animator.Completed.Add(OnCompleted);
        achievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_TOY_BOX);
    }

    protected override void OnStart() => Play(idleClipName);

    private void Play(string clip) => animator.PlayFromFrame(SpriteCache.Instance.GetAnimation(clip), 0);

    private void OnCompleted(SpriteAnimator animator, Clip clip)
    {
        if (clip.Name != idleClipName) GoOn();
    }

    private void GoOn()
    {
        switch (step)
        {
            case Step.Appearing:
                step = Step.Posing;
                Play(loopAnimationNames[currentIndex]);
                Work.Call(this, loopTime, GoOn);
                break;
            case Step.Posing:
                step = Step.Leaving;
                if (currentIndex == Last) FadeOut();
                else Play(outAnimationNames[currentIndex]);
                break;
            default:
                (running, step) = (false, Step.Waiting);
                currentIndex++;
                Play(idleClipName);
                break;
        }
    }

    private void FadeOut()
    {
        Tween.Alpha(animator.Object, 0, FadeSeconds);
        Work.Call(this, GoneDelay, Object.Destroy);
        achievement?.IncrementProgress(1);
    }
}
