using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Game.Tests.Menus;
using Quellmarch.Game.Tests.Windows;

namespace Quellmarch.Game.Tests.App;

/// <summary>Opened from the map and used with the mouse.</summary>
public sealed class AchievementsWindowTests : SceneTest, PlayerEventsObserver
{
    private int claims;

    private static GameManager Game => GameManager.GetInstance();

    private static AchievementsViewScript Window => SceneObject.FindFirst<AchievementsViewScript>()!;

    public override void Dispose()
    {
        Localization.SwitchLanguage("en_US");
        base.Dispose();
    }

    void PlayerEventsObserver.OnEvent(PlayerEvent playerEvent) => claims += playerEvent is AchievementClaimEvent ? 1 : 0;

    [Fact]
    public void A_reward_is_fetched_once_and_stays_fetched()
    {
        PlayMap();
        var late = Game.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_COLLECT_CREDITS)!;
        var reward = Assert.Single(late.AchievementDefinition.rewards);
        Assert.Equal(AchievementRewardType.TechPoints, reward.rewardType);
        late.Complete();
        Game.PlayerEventsService.Register(this);
        Game.GameConfiguration.SetString(GameConfigurationConstants.AchievementsRewardMultiplierTechpointsKey, "3"); // as a server can
        Open();
        Assert.Equal(3, reward.multiplier);

        // The lesson appears once, on top of the window.
        var lesson = SceneObject.FindFirst<MessageTooltipScript>()!;
        Assert.True(lesson.IsOpen);
        InputFeed.Tap(Key.Escape);
        GameLoop.RunSeconds(0.5);
        Assert.Equal((false, true, true), (lesson.IsOpen, Window.IsOpen(), Window.IsInputEnabled()));

        // The list has scrolled to where a reward waits.
        var card = Card(late);
        var place = card.claimButton.Transform.Position;
        Assert.InRange(place.Y, 0, Screen.Height - 90);
        var before = Game.GetCurrency().GetTechpoints();
        ClickOn(card.claimButton);
        ClickOn(card.claimButton);
        Assert.Equal((before + reward.Count, 1, AchievementStateType.Collected), (Game.GetCurrency().GetTechpoints(), claims, late.State.stateType));
        Assert.Equal(before + reward.Count, Hands.Stored.GetSavegameCurrency().techpoints);

        InputFeed.Tap(Key.Escape);
        GameLoop.RunSeconds(0.5);
        Assert.True(!Window.IsOpen() && LevelSelectionSceneScript.GetInstance()!.NoWindowOpen);
        Open();
        Assert.Equal((false, true, false), (lesson.IsOpen, Window.IsInputEnabled(), card.claimButton.Object.ActiveSelf));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_reward_that_completes_another_award_can_be_followed_by_that_one()
    {
        PlayMap();
        var (paying, rich) = (Game.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_COLLECT_TECHPOINTS)!,
            Game.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_COLLECT_CREDITS)!);
        Game.GetCurrency().AddCredits(4900 - rich.Current);
        paying.Complete();
        Open();
        InputFeed.Tap(Key.Escape); // the lesson
        GameLoop.RunSeconds(0.5);
        ClickOn(Card(paying).claimButton);
        GameLoop.RunSeconds(0.5);
        ClickOn(Card(rich).claimButton);
        Assert.Equal(AchievementStateType.Collected, rich.State.stateType);
    }

    [Fact]
    public void A_reward_that_counts_for_another_award_is_seen_there()
    {
        PlayMap();
        var (paying, rich) = (Game.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_COLLECT_TECHPOINTS)!,
            Game.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_COLLECT_CREDITS)!);
        Game.GetCurrency().AddCredits(4000 - rich.Current);
        paying.Complete();
        Open();
        InputFeed.Tap(Key.Escape); // the lesson
        GameLoop.RunSeconds(0.5);
        ClickOn(Card(paying).claimButton);
        Assert.True(rich.Current > 4000);
        Assert.Equal($"{rich.Current}/5000", Card(rich).progressBar.progressText.Text);
    }

    [Fact]
    public void Every_second_card_is_mirrored_but_not_what_one_reads_on_it()
    {
        PlayMap();
        Open();
        var (left, right) = (Cards()[2], Cards()[3]);
        Assert.True(left.icon.Transform.Position.X < left.titleText.Transform.Position.X);
        Assert.True(right.icon.Transform.Position.X > right.titleText.Transform.Position.X);
        Assert.All([left, right], static card => Assert.True(card.titleText.Transform.WorldScale.X > 0 && card.icon.Transform.WorldScale.X > 0));
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(AchievementsIdentifiers.ACHIEVEMENT_KILL_ENEMIES_1, 0, "0/250", 1f)]
    [InlineData(AchievementsIdentifiers.ACHIEVEMENT_KILL_ENEMIES_1, 40, "40/250", 1f)]
    [InlineData(AchievementsIdentifiers.ACHIEVEMENT_KILL_ENEMIES_1, 250, "250/250", 0f)]
    [InlineData(AchievementsIdentifiers.ACHIEVEMENT_COMPLETE_STAGE_1, 0, "0/1", 0f)]
    public void A_bar_counts_only_what_is_counted_and_not_yet_done(string id, int progress, string text, float alpha)
    {
        PlayMap();
        var achievement = Game.GetAchievements().GetAchievement(id)!;
        achievement.SetProgress(progress);
        Open();
        var bar = Card(achievement).progressBar;
        Assert.Equal((text, alpha), (bar.progressText.Text, bar.canvasGroup.Alpha));
    }

    [Theory]
    [InlineData("en_US")]
    [InlineData("de")]
    public void No_card_cuts_its_text(string language)
    {
        PlayMap();
        Localization.SwitchLanguage(language);
        foreach (var definition in Game.GetAchievements().GetDefinitions()) Game.GetAchievements().GetAchievement(definition.id)!.Complete();
        Open();
        foreach (var (width, height) in WindowLayout.Shapes)
        {
            Screen.Resize(width, height);
            GameLoop.Run(2);
            var faults = Cards().SelectMany(static card => WindowLayout.FindFaults(card.Object));
            Assert.DoesNotContain(faults, static fault => !fault.Contains("is cut off")); // those farther down the list are
        }
    }

    private static List<AchievementItemViewScript> Cards()
    {
        var cards = new List<AchievementItemViewScript>();
        Window.Object.GetAllInChildren(cards);
        return cards;
    }

    private static AchievementItemViewScript Card(IAchievement achievement) =>
        Cards().Find(card => card.Achievement.AchievementDefinition == achievement.AchievementDefinition)!;

    private static void Open()
    {
        ClickOn(SceneObject.Find("hud")!.Child("Bottom/Achievements")!.Get<Button>()!);
        GameLoop.RunSeconds(0.5);
    }

    private static void ClickOn(Button button)
    {
        InputFeed.Click(new Vector2(button.Transform.Position.X, button.Transform.Position.Y) + button.Get<RectTransform>()!.Area.Center);
        GameLoop.RunSeconds(0.2);
    }

    private void PlayMap()
    {
        Play(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        Victories.Win(Victories.ForAllRooms);
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(2);
    }
}
