using Quellmarch.Engine.Interface;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Menus;

/// <summary>The badges on the buttons over the map, and the panels' own messages.</summary>
public sealed class MapAlertsTests : SceneTest
{
    private static GameManager Game => GameManager.GetInstance();

    private static SavegamePowers Powers => Game.GetCurrentSavegame().GetSavegamePowers();

    private static HeroData Hero => Game.GetHeroesManager().GetHeroData(Game.GetHeroesManager().GetSelectedHeroKey());

    [Theory]
    [InlineData("a point to learn from", "Heroes")]
    [InlineData("tech points", "Upgrades")]
    [InlineData("credits", "Store")]
    [InlineData("an empty slot", "")]
    [InlineData("a power that has run out", "Store")]
    [InlineData("an award", "Achievements")]
    public void A_badge_shows_where_something_can_be_done(string has, string expected)
    {
        Play(LoadingSceneScript.MAP_SCENE_NAME);
        Powers.GetPower(ItemConstants.POWER_TITAN_DOOM);
        Game.GetHeroesManager().ResetHeroToLevel(Hero, 1); // spends the skill point that he starts with
        Give(has);
        GameLoop.RunSeconds(1);
        Assert.Equal(expected, string.Join(' ', Badges()));
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_heroes_badge_counts_their_skill_points()
    {
        Play(LoadingSceneScript.MAP_SCENE_NAME);
        Hero.level = 13;
        foreach (var stage in (string[])["stages_campaign_01", "stages_campaign_02"]) // they open the hero room
        {
            Game.GetStagesManager().CompleteStage(Game.GetStagesManager().GetStageDefinition(stage));
            Game.GetStagesManager().MarkStageCompletedAnimationAsShown(stage);
        }
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(2);
        var badge = SceneObject.FindFirst<HudViewScript>()!.GetInChildren<HeroroomViewLevelSelectionAlertScript>()!;
        var text = badge.Object.Child("Number")!.Get<Label>()!;
        Assert.Equal(($"{Game.GetHeroesManager().GetHeroRoomData(Hero.heroKey!).skillpoints}", true), (text.Text, text.Enabled));
        Assert.True(text.Text.Length == 2 && !badge.Object.Child("Mark")!.Get<Image>()!.Enabled);
    }

    [Theory]
    [InlineData(9, "9")]
    [InlineData(10, null)]
    public void A_badge_has_room_for_one_digit(int awards, string? expected)
    {
        Play(LoadingSceneScript.MAP_SCENE_NAME);
        GameLoop.RunSeconds(1);
        var badge = SceneObject.FindFirst<HudViewScript>()!.GetInChildren<AchievementsViewLevelSelectionAlertScript>(includeInactive: true)!;
        var view = badge.Get<LevelSelectionAlertViewScript>()!;
        view.Show(awards);
        Assert.Equal((expected, expected == null), (view.text!.Enabled ? view.text.Text : null, view.alertImage!.Enabled));
    }

    [Fact]
    public void Players_who_have_looked_at_the_awards_are_no_longer_reminded_of_them()
    {
        Play(LoadingSceneScript.MAP_SCENE_NAME);
        Give("an award");
        GameLoop.RunSeconds(1);
        SceneObject.FindFirst<HudViewScript>()!.achievementsButton.Clicked.Raise();
        GameLoop.RunSeconds(2);
        SceneObject.FindFirst<AchievementsViewScript>()!.Close();
        GameLoop.RunSeconds(2);
        Assert.DoesNotContain("Achievements", Badges());
    }

    [Fact]
    public void Players_who_have_won_everything_are_told_so_once()
    {
        Play(LoadingSceneScript.MAP_SCENE_NAME);
        foreach (var stage in Game.GetStagesManager().GetStageDefinitions().Values)
        {
            Game.GetStagesManager().CompleteStage(stage);
            Game.GetStagesManager().MarkStageCompletedAnimationAsShown(stage.stageId);
        }

        Assert.Equal([true, false], [Told(), Told()]);

        static bool Told()
        {
            Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
            GameLoop.RunSeconds(4);
            return SceneObject.FindFirst<MessageTooltipScript>() is MessageTooltipScript { IsOpen: true };
        }
    }

    private static void Give(string what)
    {
        switch (what)
        {
            case "a point to learn from": Hero.level = 2; break;
            case "tech points": Game.GetCurrency().AddTechpoints(50, gained: true); break;
            case "credits": Game.GetCurrency().AddCredits(100_000); break;
            case "an empty slot": Powers.UnselectPower(0); break;
            case "a power that has run out":
                Powers.SetSelectedPower(ItemConstants.POWER_TITAN_DOOM, 0);
                Powers.GetPower(ItemConstants.POWER_TITAN_DOOM).count = 0;
                break;
            case "an award": Game.GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_COLLECT_CREDITS)!.IncrementProgress(1_000_000); break;
        }
    }

    private static IEnumerable<string> Badges()
    {
        var badges = new List<LevelSelectionAlertViewScript>();
        SceneObject.FindFirst<HudViewScript>()!.Object.GetAllInChildren(badges, includeInactive: true);
        return badges.Where(static badge => badge.IsVisible).Select(static badge => badge.Transform.Parent!.Object.Name).Distinct();
    }
}
