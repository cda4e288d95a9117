using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Game.Tests.Hud;

public sealed class PanelTests : HudTest
{
    [Fact]
    public void A_click_on_a_counter_is_not_one_on_the_ground()
    {
        var selection = UniqueGameObjects.GetGameBackgroundTouch()!;
        var squad = UniqueGameObjects.GetWorld()!.GetSquads()[0].Object;
        foreach (var counter in (string[])["Energy", "CommandPoints"])
        {
            selection.SetSelected(squad);
            Click(UniqueGameObjects.GetGameCanvas()!.Child($"ResourcesView/Model/{counter}")!.Get<RectTransform>()!);
            Assert.Equal(squad, selection.Selected);
        }
        ClickGround(620, 150);
        Assert.Null(selection.Selected);
    }

    [Fact]
    public void The_list_of_goals_fades_but_not_its_texts_over_the_health_bar_of_something_damaged_below_it()
    {
        foreach (var enemy in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).ToList()) enemy.Object.Destroy(); // they would shoot
        var goals = SceneObject.FindFirst<ObjectivesViewScript>()!;
        var panel = goals.Get<FadesOverUnitsScript>()!.area;
        panel.Object.SetActive(true);
        var (group, area) = (goals.Get<CanvasGroup>()!, AreaOf(panel));
        var tower = Assets.LoadTemplate("structures/minigun_tower")!.Instantiate().Get<HealthBehaviour>()!;
        var barOffset = tower.Get<HealthBarOwnerScript>()!.lifebarOffset;
        var edge = UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(new Vector2(area.Center.X, area.Y));
        tower.Transform.Place((edge - barOffset + new Vector2(0, 3)).ToVector3());
        GameLoop.RunSeconds(1.5);
        Assert.Equal(1, panel.Get<Image>()!.Alpha);
        tower.doDamage(new DamageData { damage = 50 });
        GameLoop.RunSeconds(1);
        Assert.True(panel.Get<Image>()!.Alpha < 1);
        Assert.Equal(1, group.Alpha);
    }

    [Fact]
    public void For_a_while_it_says_how_the_stage_is_lost_without_the_advice_for_losers()
    {
        var goals = SceneObject.FindFirst<ObjectivesViewScript>()!;
        goals.panel.Object.SetActive(true);
        var defeat = goals.defeatLine;
        defeat.Show(new Mission { DefeatCondition = "You lose when the dam breaks. Build it higher." });
        Assert.Equal("You lose when the dam breaks.", defeat.text.Text);
        Assert.True(defeat.Height > 0);
        GameLoop.RunSeconds(16);
        Assert.Equal((0, false), (defeat.Height, defeat.text.Object.ActiveSelf));
    }

    [Fact]
    public void It_makes_room_for_the_battle_until_there_is_a_new_goal()
    {
        Play("outpost");
        GameLoop.RunSeconds(14);
        var panel = SceneObject.FindFirst<ObjectivesViewScript>()!.panel;
        var open = AreaOf(panel);
        GameLoop.RunSeconds(24);
        var folded = AreaOf(panel);
        Assert.True(folded.Y > open.Top && folded.Right < open.Right, $"{open} {folded}");

        var counted = new Objective("Take the mine", null, "({Remaining} s)");
        counted.SetActive(true);
        SceneObject.FindFirst<ObjectiveIndividualTextScript>()!.SetObjective(counted);
        counted.UpdateProgress(16, 120);
        GameLoop.Run(1);
        Assert.True(AreaOf(panel).Width > folded.Width); // so the pause button stays free

        ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().MarkObjectiveDone(0);
        GameLoop.RunSeconds(14);
        Assert.Equal(open.Top, AreaOf(panel).Top);
        Assert.Empty(complaints);
    }

    /// <summary>The window is as wide as on displays that are three parts wide and two high.</summary>
    [Fact]
    public void It_stays_beside_the_panel_of_a_boss()
    {
        Play("outpost");
        Screen.Resize(1152, 768);
        GameLoop.RunSeconds(14);
        var goal = new Objective("Defeat Old Grumble, save the main base", null, "");
        goal.SetActive(true);
        SceneObject.FindFirst<ObjectiveIndividualTextScript>()!.SetObjective(goal);
        UniqueGameObjects.GetTimerView()!.StopTimer();
        var boss = Assets.LoadTemplate("fellwright/grimcrusher")!.Instantiate().Get<HealthBehaviour>()!;
        boss.SetInvulnerable(true);
        var plate = BossFightView.Open(Assets.LoadTemplate("hud/FellwrightBossFight")!, boss)!.Object.Child("Model/Plate")!;
        GameLoop.RunSeconds(24);
        var goals = AreaOf(SceneObject.FindFirst<ObjectivesViewScript>()!.panel);
        Assert.False(goals.Overlaps(AreaOf(plate.Get<RectTransform>()!)), $"{goals} {AreaOf(plate.Get<RectTransform>()!)}");
    }

    [Fact]
    public void It_shows_an_enemy_who_comes_behind_it()
    {
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).ToList()) unit.Object.Destroy();
        var panel = SceneObject.FindFirst<ObjectivesViewScript>()!.panel;
        panel.Object.SetActive(true);
        var place = UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(AreaOf(panel).Center);
        Assets.LoadTemplate("structures/minigun_tower")!.Instantiate().Transform.Place(place.ToVector3());
        GameLoop.RunSeconds(1);
        Assert.True(panel.Get<Image>()!.Alpha > 0.5f);
        Assets.LoadTemplate("fellwright/fellplague")!.Instantiate().Transform.Place(place.ToVector3());
        GameLoop.RunSeconds(0.6);
        Assert.True(panel.Get<Image>()!.Alpha < 0.5f);
    }

    /// <summary>A high building raises its flag, often to where the list is.</summary>
    [Fact]
    public void It_shows_the_flag_of_a_goal_behind_it()
    {
        var goals = SceneObject.FindFirst<ObjectivesViewScript>()!;
        var panel = goals.Get<FadesOverUnitsScript>()!.area;
        panel.Object.SetActive(true);
        var tower = Assets.LoadTemplate("structures/minigun_tower")!.Instantiate();
        tower.Get<HealthBarOwnerScript>()!.lifebarOffset = new Vector2(0, 200);
        tower.Transform.Place((UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(AreaOf(panel).Center) - new Vector2(0, 250)).ToVector3());
        Assets.LoadTemplate("hud/ObjectiveIndicator")!.Instantiate().Get<ObjectiveIndicatorScript>()!.Show(tower, default, default, null);
        GameLoop.RunSeconds(1.5);
        Assert.True(panel.Get<Image>()!.Alpha < 0.5f);
        Assert.InRange(goals.Get<CanvasGroup>()!.Alpha, 0.7f, 0.9f); // its texts too, because they would be on the flag, but they can still be read
    }

    [Fact]
    public void A_goal_that_was_passed_over_leaves_it()
    {
        Play("outpost");
        GameLoop.RunSeconds(14);
        ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().SetCurrentObjective(1);
        GameLoop.RunSeconds(14);
        var lines = new List<ObjectiveIndividualTextScript>();
        SceneObject.FindAll(lines);
        Assert.Equal([false, true], lines.ConvertAll(static line => line.IsShown));
    }
}
