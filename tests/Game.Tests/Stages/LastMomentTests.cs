using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>What happens between the decision and the outcome, and who can't bring it about too early.</summary>
public sealed class LastMomentTests : SceneTest
{
    [Fact]
    public void The_call_for_help_wins_stage_2_even_if_the_last_soldier_falls_then()
    {
        Play("Stage2");
        GameLoop.RunSeconds(15);
        UniqueGameObjects.GetMainHeroPortrait()!.ValidatePositionAndDeployHero(new(-369, -546));
        GameLoop.RunSeconds(8);
        SceneObject.Find(TriggerLogicStage2.Dish)!.Get<ArmyStructureSatcomScript>()!.Repair();
        ((TriggerLogicStage2)TriggerLogic.Current!).OnCallGetsThrough(GenericLogic.CreateTriggerEvent("Through"));
        GameLoop.RunSeconds(0.1);
        var soldiers = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0).FindAll(static unit => unit.targetType == TargetType.Unit);
        Assert.NotEmpty(soldiers);
        foreach (var soldier in soldiers) soldier.health!.Kill();
        AwaitVictory(seconds: 60);
    }

    [Fact]
    public void Nobody_falls_or_leaves_after_the_last_Gyrodrome()
    {
        Play("Mode01");
        GameLoop.RunSeconds(5);
        var gun = UniqueGameObjects.GetPowersUI()!.GetDropgunPower();
        Assert.True(gun.CanUsePower());
        for (var i = 1; i <= 4; i++) SceneObject.Find($"Gyrodrome{i}")!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(0.5);
        Assert.False(gun.CanUsePower()); // it would be used up for nothing
        Assert.All(UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0), static unit => Assert.True(unit.health == null || unit.health.Invulnerable));
        GameSceneScript.GetInstance().ShowGameOptions(); // its way to the map would cost the victory
        AwaitVictory(seconds: 20);
    }

    [Fact]
    public void The_mother_of_special_mission_5_is_beaten_even_if_the_last_soldier_falls_then()
    {
        Play("Minigame5");
        GameLoop.RunSeconds(5);
        for (var i = 1; i <= 3; i++) GameObjectExtensions.Find<HealthBehaviour>($"EnemyFellwrightGuardianPrison{i}")!.Kill();
        GameObjectExtensions.Find<HealthBehaviour>("EnemyFellwrightEggBase")!.Kill();
        GameLoop.RunSeconds(4);
        GameObjectExtensions.Find<HealthBehaviour>("FellwrightMiniBoss")!.Kill();
        GameLoop.RunSeconds(0.5);
        var soldiers = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0).FindAll(static unit => unit.health != null);
        foreach (var soldier in soldiers) soldier.health!.Kill();
        AwaitVictory(seconds: 20);
    }

    /// <summary>The view still moves to the camp then.</summary>
    [Fact]
    public void Nobody_celebrates_in_stage_16_if_the_camp_falls_before_the_machine()
    {
        Play("Stage16");
        GameLoop.RunSeconds(8);
        foreach (var name in (string[])["GaarCamp", "Extractor"])
        {
            SceneObject.Find(name)!.Get<HealthBehaviour>()!.Kill();
            GameLoop.RunSeconds(0.3);
        }
        Assert.False(UniqueGameObjects.GetCinematicsController()!.GetCinematic("First landing")!.ActiveSelf);
    }

    /// <summary>One who flies is there in seconds, and Tinka can walk there.</summary>
    [Theory]
    [InlineData("Minigame7", "TechnicianFirstSwitchCapturableTrigger", "TechnicianVictorySwitchCapturableTrigger")]
    [InlineData("Minigame9", "Peripheral_Switch_Top_Right", "Peripheral_Switch_Bottom_Right")]
    [InlineData("Minigame11", "BridgeSwitch", "LastSwitch")]
    [InlineData("Mode05", "SwitchTwo", "SwitchLast")]
    [InlineData("Minigame12", "army_peripheral_switchtop2 army_peripheral_switchtop1", "army_peripheral_switchmidfinal")] // two bridges, one behind the other
    [InlineData("Minigame12", "army_peripheral_switchtopfinal", "army_peripheral_switchmidfinal")]
    [InlineData("Minigame12", "army_peripheral_switchbottomfinal", "army_peripheral_switchmidfinal")]
    public void The_last_switch_waits_for_the_bridge(string mission, string bridges, string last)
    {
        Play(mission);
        GameLoop.RunSeconds(2);
        foreach (var bridge in bridges.Split(' '))
        {
            Assert.False(Area(last).IsCapturable());
            Area(bridge).CaptureForSoldiers();
            GameLoop.RunSeconds(1);
        }
        Assert.True(Area(last).IsCapturable());

        static CapturableScript Area(string name) => SceneObject.Find(name)!.Get<CapturableScript>()!;
    }

    private static void AwaitVictory(int seconds)
    {
        WaitFor(seconds, static () => GameSceneScript.GetInstance().Outcome != null);
        Assert.True(GameSceneScript.GetInstance().Outcome is { Successful: true });
    }
}
