using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>One achievement: gray at first, with a button for its reward once it is completed, and then in full color.</summary>
public sealed class AchievementItemViewScript : Component
{
    public LocalizedUITextScript titleText = null!, descriptionText = null!;
    public NamedImage icon = null!;
    public Image bg = null!;
    public Color titleColor, descriptionColor, titleUncompletedColor, descriptionUncompletedColor, bgUncompletedColor;

    /// <summary>The rewards displayed on the collect button.</summary>
    public SceneObject techpointsContainer = null!, creditsContainer = null!;

    public Label techpointsText = null!, creditsText = null!;
    public Button claimButton = null!;

    /// <summary>Everything readable on the card. It isn't mirrored together with the card.</summary>
    public SceneObject content = null!;

    [Plays("Default", Awaits = nameof(OnDefaultAnimationCompleted)), Plays("ClaimRewardLoop"), Plays("Collect")] public StateAnimator animator = null!;
    [NameOf("sound")] public string soundName = "";
    public AchievementProgressBar progressBar = null!;
    public AchievementRewardView reward = null!;

    private IAudiable sound = null!;

    public Event<AchievementItemViewScript> EventAchievementCollected { get; } = new();

    public IAchievement Achievement { get; private set; } = null!; // set in Configure

    public bool IsClaimable => Achievement.State.stateType is AchievementStateType.Completed or AchievementStateType.CompletedAndNotified;

    public void Configure(IAchievement achievement)
    {
        Achievement = achievement;
        titleText.SetLocalizedKey(achievement.AchievementDefinition.GetLocalizationKey() + "_NAME");
        icon.Show(achievement.AchievementDefinition.iconName);
        Refresh();
    }

    public void Refresh() => UpdateState(playAnimations: true);

    /// <summary>Mirrors the card: the medal is on the right and everything else on the left.</summary>
    public void FlipX()
    {
        foreach (var mirrored in (SceneObject[])[Object, icon.Object, content])
            mirrored.Transform.LocalScale *= new Vector3(-1, 1, 1);
    }

    /// <summary>Called at the end of "Default". The animator is disabled, so a card at rest uses no time.</summary>
    public void OnDefaultAnimationCompleted() => animator.Enabled = false;

    protected override void OnCreate()
    {
        sound = new AudioHandlerSoundGroup(soundName);
        claimButton.Clicked.Add(Collect);
    }

    private void Collect()
    {
        if (!IsClaimable) return;
        Achievement.Collect();
        UpdateState(playAnimations: false);
        sound.Play(Transform);
        Play("Collect");
        EventAchievementCollected.Raise(this);
    }

    private void UpdateState(bool playAnimations)
    {
        var (definition, isCompleted) = (Achievement.AchievementDefinition, Achievement.IsCompleted());
        claimButton.Object.SetActive(IsClaimable);
        reward.SetAchievement(Achievement);
        if (playAnimations) Play(IsClaimable ? "ClaimRewardLoop" : "Default");
        icon.Get<Image>()!.Greyed = !isCompleted;
        bg.Color = isCompleted ? Color.White : bgUncompletedColor;
        titleText.GetText().Color = isCompleted ? titleColor : titleUncompletedColor;
        descriptionText.GetText().Color = isCompleted ? descriptionColor : descriptionUncompletedColor;
        progressBar.SetProgress(Achievement);
        descriptionText.SetText(definition.GetLocalizedDescription());
        UpdateRewards(definition);
    }

    private void UpdateRewards(AchievementDefinition definition)
    {
        Show(AchievementRewardType.TechPoints, techpointsContainer, techpointsText);
        Show(AchievementRewardType.Credits, creditsContainer, creditsText);

        void Show(AchievementRewardType type, SceneObject container, Label text)
        {
            var given = Array.Find(definition.rewards, reward => reward.rewardType == type && reward.Count > 0);
            container.SetActive(given != null);
            if (given != null) text.Text = $"{given.Count}";
        }
    }

    private void Play(string state)
    {
        animator.Enabled = true;
        animator.Play(state, from: 0);
    }
}
