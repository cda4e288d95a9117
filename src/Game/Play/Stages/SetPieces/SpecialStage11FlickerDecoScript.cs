using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Stages;

/// <summary>A lamp with a loose contact. A single click is too much for it: it flickers and goes out permanently.</summary>
public sealed class SpecialStage11FlickerDecoScript : DelegatedTouchBehaviour
{
    private const float Step = 0.5f; // seconds

    private static readonly float[] flicker = [0.7f, 1, 0.4f, 0.7f, 0];

    [NameOf("sound")] public string soundName = "";

    private IAchievement? achievement;
    private IAudiable sound = null!;
    private bool fading;

    public override bool BeginTouch(KelvTouch touch) => true;

    public override void EndTouch(KelvTouch touch) => Fade();

    protected override void OnCreate()
    {
        achievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_FLICKER_DECO);
        sound = new AudioHandlerSoundGroup(soundName);
    }

    private void Fade()
    {
        if (fading) return;
        fading = true;
        sound.Play(Transform);
        for (var step = 0; step < flicker.Length; step++)
        {
            var alpha = flicker[step];
            if (step == 0) Tween.Alpha(Object, alpha, Step);
            else Work.Call(Object, step * Step, () => Tween.Alpha(Object, alpha, Step));
        }
        Work.Call(Object, flicker.Length * Step, () =>
        {
            if (achievement?.IsCompleted() == false) achievement.IncrementProgress(1);
            Work.Cancel(Object);
            Get<Sprite>()!.Alpha = 0; // after a slow frame, the last flicker may not have finished
            Destroy();
        });
    }
}
