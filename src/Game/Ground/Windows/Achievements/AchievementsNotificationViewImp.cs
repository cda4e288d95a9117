using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Windows;

/// <summary>
/// A banner that slides in for a few seconds. If there are several, they appear one after the other. It leaves when the scene changes, because it would
/// cover other things in the next one. If it had only just appeared, it comes again there.
/// </summary>
public sealed class AchievementsNotificationViewImp : AchievementsNotificationView
{
    /// <summary>The achievement's name.</summary>
    public Label text = null!;
    public Image icon = null!;

    /// <summary>In real seconds, because achievements earned with a victory appear while the game is paused.</summary>
    public float timeToLive = 5;

    [Plays("Show"), Plays("Hide", Awaits = nameof(OnHideAnimationCompleted))] public StateAnimator animator = null!;
    public Template iconParticlesEffectTemplate = null!;
    public Transform iconParticlesPositionRef = null!;
    [NameOf("sound")] public string soundName = "";

    private const float LongEnough = 2.5f; // seconds, to read it

    private readonly Queue<IAchievement> queue = new();
    private readonly Action hide;
    private IAudiable sound = null!;
    private bool showingAchievement, isSceneChanging;
    private IAchievement? current, interrupted;
    private double since;
    private int end;

    public AchievementsNotificationViewImp() => hide = () => animator.Play("Hide");

    private bool CanShow => isEnable && !showingAchievement && !LoadingSceneScript.IsChanging;

    public override void NotifyAchievement(IAchievement achievement)
    {
        if (!NotificationsEnabled) achievement.Notified();
        else if (CanShow) ShowAchievement(achievement);
        else queue.Enqueue(achievement);
    }

    public override void Enable()
    {
        base.Enable();
        CheckQueue();
    }

    /// <summary>Called at the end of "Hide".</summary>
    public void OnHideAnimationCompleted()
    {
        showingAchievement = false;
        CheckQueue();
    }

    /// <summary>Called while the banner slides in.</summary>
    public void SpawnParticlesEffect() => GenericParticleEffect.Burst(iconParticlesEffectTemplate, iconParticlesPositionRef);

    protected override void OnCreate()
    {
        base.OnCreate();
        sound = new AudioHandlerSoundGroup(soundName);
    }

    protected override void OnFrame()
    {
        if (isSceneChanging == LoadingSceneScript.IsChanging) return;
        isSceneChanging = !isSceneChanging;
        if (!isSceneChanging) CheckQueue();
        else if (showingAchievement) Leave();
    }

    private void Leave()
    {
        if (Time.RealTime - since < LongEnough) interrupted = current;
        Work.Cancel(end);
        hide();
    }

    private void ShowAchievement(IAchievement achievement)
    {
        (showingAchievement, current, since) = (true, achievement, Time.RealTime);
        if (!achievement.IsNotified()) achievement.Notified(); // it may have been claimed since it was first shown
        text.SetLocalizedText(Localization.GetLocalizedString(achievement.AchievementDefinition.GetLocalizationKey() + "_NAME"));
        icon.Sprite = GetSprite(achievement.AchievementDefinition.iconName);
        animator.Play("Show");
        sound.Play();
        end = Work.Call(this, timeToLive, hide, unscaled: true);
    }

    private void CheckQueue()
    {
        if (!CanShow) return;
        var again = interrupted;
        interrupted = null;
        if (again != null && again.IsCompleted())
        {
            ShowAchievement(again);
            return;
        }
        while (queue.TryDequeue(out var next))
        {
            if (!next.IsCompleted() || next.IsNotified()) continue; // the player may have started over in the meantime
            ShowAchievement(next);
            return;
        }
    }
}
