using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Meta;
using Quellmarch.Services;
using Quellmarch.Windows;

namespace Quellmarch.App;

/// <summary>Shows a card for every achievement, and pays the rewards that the player collects there.</summary>
public sealed class AchievementsViewScript : WindowViewScript, AchievementsView
{
    private const float RoomAbove = 10;

    [NameOf("message")] private const string TutorialMessage = "TUTORIAL_ACHIEVEMENTS";

    public WindowTransition? windowTransition;
    public Template messageTooltipTemplate = null!;
    public Button closeButton = null!;
    public ScrollView achievementItemsScroll = null!;

    [Carries(typeof(AchievementItemViewScript))] public Template achievementViewTemplate = null!;

    /// <summary>Show where the collected reward goes.</summary>
    public CurrencyViewScript creditsView = null!, techpointsView = null!;

    private readonly List<AchievementItemViewScript> itemViews = [];
    private GameManager gameManager = null!; // set in Configure
    private Action? onCloseCallback;

    public void Configure(GameManager manager)
    {
        gameManager = manager;
        creditsView.Configure(manager.GetCurrency(), CurrencyType.Credits);
        techpointsView.Configure(manager.GetCurrency(), CurrencyType.Techpoints);
        var achievements = manager.GetAchievements();
        foreach (var definition in achievements.GetDefinitions())
        {
            var card = achievementViewTemplate.Instantiate(achievementItemsScroll.Content.Object).Get<AchievementItemViewScript>()!;
            card.Configure(achievements.GetAchievement(definition.id)!);
            if (itemViews.Count % 2 == 1) card.FlipX();
            card.EventAchievementCollected.Add(HandleAchievementCollected);
            itemViews.Add(card);
        }
    }

    public void Open()
    {
        onCloseCallback = null;
        OpenWindow();
        if (Exists(windowTransition)) windowTransition.Open(_ => OnOpenWindowCompleted());
        else OnOpenWindowCompleted();
        gameManager.GetAchievements().Refresh();
        foreach (var card in itemViews) card.Refresh();
        ShowFirstReward();
    }

    public void Show(Action closed)
    {
        Open();
        onCloseCallback = closed;
    }

    public override void Close()
    {
        gameManager.GetSavegames().SaveSavegame();
        if (canvasGroup != null) canvasGroup.Interactable = false;
        if (Exists(windowTransition)) windowTransition.Close(_ => HandleWindowCloseCompleted());
        else HandleWindowCloseCompleted();
    }

    protected override void OnCreate() => closeButton.Clicked.Add(Close);

    /// <summary>The length of the list outside the visible part.</summary>
    private float Hidden => Math.Max(achievementItemsScroll.Content.Height - achievementItemsScroll.Get<RectTransform>()!.Height, 1);

    /// <summary>Scrolls to the first reward that the player can collect, because the list is long.</summary>
    private void ShowFirstReward()
    {
        achievementItemsScroll.Content.Get<LayoutGroup>()!.Arrange();
        var first = itemViews.Find(static card => card.IsClaimable);
        ScrollTo(first != null ? PlaceOf(first) : 1);
    }

    private void ScrollTo(float place) => achievementItemsScroll.NormalizedPosition = new Vector2(0, place);

    /// <summary>The scroll position at which this card is the first visible one.</summary>
    private float PlaceOf(AchievementItemViewScript card) =>
        1 - Math.Clamp((-card.Transform.LocalPosition.Y - card.Get<RectTransform>()!.Height / 2 - RoomAbove) / Hidden, 0, 1);

    private void OnOpenWindowCompleted() => FirstVisit.Explain(this, SavegameConstants.AchievementsTutorialShown, messageTooltipTemplate, TutorialMessage);

    private void HandleWindowCloseCompleted()
    {
        HideWindow();
        onCloseCallback?.Invoke();
    }

    private void HandleAchievementCollected(AchievementItemViewScript card)
    {
        GiveRewards(card.Achievement.AchievementDefinition);
        gameManager.GetSavegames().SaveSavegame();
        foreach (var other in itemViews) // the payment counts for some of them
            if (other != card && other.IsClaimable && !other.claimButton.Object.ActiveInScene) other.Refresh();
            else if (!other.Achievement.IsCompleted()) other.progressBar.SetProgress(other.Achievement);
        gameManager.PlayerEventsService.NotifyEvent(new AchievementClaimEvent { achievement = card.Achievement });
    }

    private void GiveRewards(AchievementDefinition definition)
    {
        foreach (var reward in definition.rewards)
        {
            if (reward.Count <= 0) continue;
            if (reward.rewardType == AchievementRewardType.TechPoints) gameManager.GetCurrency().AddTechpoints(reward.Count, gained: true);
            else if (reward.rewardType == AchievementRewardType.Credits) gameManager.GetCurrency().AddCredits(reward.Count);
        }
    }
}
