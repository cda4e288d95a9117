using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;

namespace Quellmarch.Windows;

/// <summary>A banner that slides in for a few seconds. If there are several, they appear one after the other.</summary>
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

    private readonly Queue<IAchievement> queue = new();
    private readonly Action hide;
    private IAudiable sound = null!;
    private bool showingAchievement;

    public AchievementsNotificationViewImp() => hide = () => animator.Play("Hide");

    public override void NotifyAchievement(IAchievement achievement)
    {
        if (!NotificationsEnabled) achievement.Notified();
        else if (showingAchievement || !isEnable) queue.Enqueue(achievement);
        else ShowAchievement(achievement);
    }

    public override void Enable()
    {
        base.Enable();
        if (!showingAchievement) CheckQueue();
    }

    /// <summary>Called at the end of "Hide".</summary>
    public void OnHideAnimationCompleted()
    {
        showingAchievement = false;
        if (isEnable) CheckQueue();
    }

    /// <summary>Called while the banner slides in.</summary>
    public void SpawnParticlesEffect() => GenericParticleEffect.Burst(iconParticlesEffectTemplate, iconParticlesPositionRef);

    protected override void OnCreate()
    {
        base.OnCreate();
        sound = new AudioHandlerSoundGroup(soundName);
    }

    private void ShowAchievement(IAchievement achievement)
    {
        showingAchievement = true;
        achievement.Notified();
        text.SetLocalizedText(Localization.GetLocalizedString(achievement.AchievementDefinition.GetLocalizationKey() + "_NAME"));
        icon.Sprite = GetSprite(achievement.AchievementDefinition.iconName);
        animator.Play("Show");
        sound.Play();
        Work.Call(this, timeToLive, hide, unscaled: true);
    }

    private void CheckQueue()
    {
        while (queue.TryDequeue(out var next))
        {
            if (next.IsNotified()) continue;
            ShowAchievement(next);
            return;
        }
    }
}
