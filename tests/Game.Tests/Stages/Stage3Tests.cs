using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage3Tests : SceneTest
{
    private static TriggerLogicStage3 Stage => (TriggerLogicStage3)TriggerLogic.Current!;

    private static ArmyPlayerController Player => (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;

    public Stage3Tests()
    {
        Play("Stage3");
        GameLoop.RunSeconds(2);
    }

    [Fact]
    public void The_first_tower_calls_the_first_attack_and_the_hero_comes_after_it()
    {
        Assert.True(SceneObject.FindFirst<TapTutorialScript>() is { IsShowing: true });
        var refinery = SceneObject.Find(TriggerLogicStage3.Base)!.Get<CheckpointScript>()!.GetStructure()!;
        foreach (var site in refinery.Get<CheckpointStructureScript>()!.GetTowerHolders())
            Assert.NotNull(Player.BuildTower(TowerType.MINIGUN, site));
        Assert.False(SceneObject.FindFirst<TapTutorialScript>() is { IsShowing: true });
        GameLoop.RunSeconds(12);
        Assert.InRange(FindInsects().Count, 1, 6); // the two towers only trigger one attack
        Assert.Equal((0, null), (Player.totalCommandPoints, Player.GetMainHeroSquad()));
        for (var wave = 0; wave < 8 && Player.totalCommandPoints == 0; wave++)
        {
            foreach (var insect in FindInsects()) insect.health!.ForceKill();
            GameLoop.RunSeconds(6);
        }
        GameLoop.RunSeconds(8);
        Assert.Equal(1, Player.totalCommandPoints);
        Assert.NotNull(Player.GetMainHeroSquad());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(true, "EnemyFellwrightSpawner9")]
    [InlineData(false, "EnemyFellwrightSpawner3")]
    public void A_player_who_holds_the_south_lane_is_attacked_there(bool isHeld, string sender)
    {
        if (isHeld) SceneObject.Find(TriggerLogicStage3.SouthLane)!.Get<CapturableScript>()!.CaptureForSoldiers();
        Stage.OnSouthLanePassed(GenericLogic.CreateTriggerEvent("Passed"));
        foreach (var name in (string[])["EnemyFellwrightSpawner3", "EnemyFellwrightSpawner9"])
            Assert.Equal(name == sender, Stage.GetSpawner(name)!.HasRemainingWaves());
    }

    [Fact]
    public void Saving_all_four_wounded_wins_an_award()
    {
        var wounded = new List<WoundedSoldierScript>();
        SceneObject.FindAll(wounded);
        var medal = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_WOUNDED_SOLDIERS)!;
        Assert.Equal((4, false), (wounded.Count, medal.IsCompleted()));
        foreach (var soldier in wounded) soldier.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(6);
        Assert.True(medal.IsCompleted());
        Assert.Null(SceneObject.FindFirst<WoundedSoldierScript>()); // they are home
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_story_can_bring_a_mecha_and_point_at_the_refinery()
    {
        Stage.HideTapTutorial();
        Stage.ShowRefineryTapTutorial();
        Assert.True(SceneObject.FindFirst<TapTutorialScript>()!.IsShowing);
        Stage.TeleportMecha();
        GameLoop.RunSeconds(3);
        var mecha = Assert.Single(UniqueGameObjects.GetWorld()!.GetSquads(), static squad => squad.squadType == "MechaFlamewalker");
        Assert.Equal(SceneObject.Find("MechaStartPosition")!.Transform.Position.ToVector2(), mecha.rallyPoint);
        Assert.Empty(complaints);
    }

    private static List<TargetableBehaviour> FindInsects() =>
        UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).FindAll(static unit => unit.Get<PatrolZoneAIActionBehaviour>() != null);
}
