using Quellmarch.Engine.Interface;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Presses the buttons of the yard, which has every set piece with its real pictures and settings.</summary>
public sealed class YardSceneTests : SceneTest
{
    public YardSceneTests()
    {
        Play("yard");
        GameLoop.RunSeconds(1);
    }

    [Fact]
    public void Every_button_can_be_pressed_twice()
    {
        var buttons = Buttons().ConvertAll(button => (Row: button.Transform.Parent!.Object.Name, button.Object.Name));
        Assert.True(buttons.Count > 20);
        for (var round = 0; round < 2; round++)
            foreach (var (row, name) in buttons)
            {
                Press(row, name);
                GameLoop.RunSeconds(0.5);
            }
        GameLoop.RunSeconds(10);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_console_turns_its_lamps_for_its_team_and_back_for_others()
    {
        var (north, south) = (Lamp("North lamp"), Lamp("South lamp"));
        Press("Console", "Button Ours");
        GameLoop.RunSeconds(0.5);
        Assert.Equal((true, false), (north.vision!.Enabled, south.vision!.Enabled));
        Press("Console", "Button Theirs");
        GameLoop.RunSeconds(0.5);
        Assert.Equal((false, false), (north.vision.Enabled, south.vision.Enabled)); // the second one waits for a second
        GameLoop.RunSeconds(1);
        Assert.Equal((false, true), (north.vision.Enabled, south.vision.Enabled));

        static SwitchableVisionScript Lamp(string name) => SceneObject.Find(name)!.Get<SwitchableVisionScript>()!;
    }

    [Fact]
    public void A_barracks_replaces_who_falls_and_is_safe_while_it_is_guarded()
    {
        var barracks = SceneObject.FindFirst<BarracksStructure>()!;
        var targetable = barracks.Get<TargetableBehaviour>()!;
        Assert.True(targetable.CanBeTarget);
        GameLoop.RunSeconds(45); // three, one every twelve seconds
        Assert.Equal(3, Guards().Count);
        Assert.False(targetable.CanBeTarget);
        Assert.All(Guards(), guard => Assert.True(Utils.IsInRange(barracks.Transform.Position.ToVector2(), guard.GetPosition(), 260)));

        Guards()[0].health!.Kill();
        GameLoop.RunSeconds(1);
        Assert.Equal(2, Guards().Count);
        GameLoop.RunSeconds(16);
        Assert.Equal(3, Guards().Count);

        Assert.True(barracks.Get<SpawnerStructureBarracks>()!.animator.Playing); // its fire, while the door is shut

        foreach (var guard in Guards()) guard.health!.Kill();
        Assert.True(targetable.CanBeTarget);
        GameLoop.RunSeconds(45);
        barracks.IncreaseUnits(1);
        GameLoop.RunSeconds(3);
        Assert.Equal(4, Guards().Count);

        barracks.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(1);
        Assert.Empty(Guards());

        static List<TargetableBehaviour> Guards() =>
            UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0)
                .FindAll(unit => unit.IsAlive() && unit.Object.Name.StartsWith("EnemyGaar", StringComparison.Ordinal));
    }

    [Fact]
    public void A_lab_is_shielded_by_its_eggs()
    {
        var world = UniqueGameObjects.GetWorld()!;
        for (var life = 0; life < 2; life++)
        {
            var lab = SceneObject.FindFirst<LabBehaviour>()!.Get<TargetableBehaviour>()!;
            foreach (var egg in new[] { "Captive", "Brood", "Guardian" })
            {
                Assert.False(lab.Enabled);
                SceneObject.Find(egg)!.Get<HealthBehaviour>()!.Kill();
                GameLoop.RunSeconds(0.5);
            }
            Assert.True(lab.Enabled);
            Assert.Equal(SquadType.MASTER_GUARDIAN, Assert.Single(world.GetSquads()).internalSquadType);
            lab.health!.Kill();
            foreach (var guardian in world.GetPlayerUnits(Players.PLAYER_0).FindAll(unit => unit.targetType == TargetType.Unit)) guardian.health!.ForceKill();
            GameLoop.RunSeconds(10); // all of them are back
        }
    }

    [Fact]
    public void A_platform_closes_until_the_next_squad_can_come()
    {
        var platform = SceneObject.FindFirst<UnitDeployerScript>()!;
        GameLoop.RunSeconds(4);
        Assert.True(platform.IsDeployReady());
        platform.PerformAction(platform.Get<PlayerActionsContainer>()!.GetAction<PlayerAction>("action_deploy_army_marine")!, null);
        GameLoop.RunSeconds(1);
        Assert.False(platform.IsDeployReady());
        Assert.Single(UniqueGameObjects.GetWorld()!.GetSquads());
        GameLoop.RunSeconds(4);
        Assert.True(platform.IsDeployReady());
    }

    [Fact]
    public void A_platform_that_falls_is_dark_and_the_next_one_is_not()
    {
        var platform = SceneObject.FindFirst<UnitDeployerScript>()!;
        GameLoop.RunSeconds(6);
        Assert.True(platform.Object.Child("Lights")!.ActiveSelf);
        platform.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(0.3);
        Assert.Equal((false, false), (platform.Object.Child("Lights")!.ActiveSelf, platform.Enabled));
        GameLoop.RunSeconds(20);
        Assert.Same(platform, SceneObject.FindFirst<UnitDeployerScript>());
        Assert.True(platform.Object.Child("Lights")!.ActiveSelf);
    }

    private static List<Button> Buttons()
    {
        var buttons = new List<Button>();
        SceneObject.Find("Trials")!.GetAllInChildren(buttons);
        return buttons;
    }

    // Destroyed ones have no button until they are back.
    private static void Press(string row, string name)
    {
        for (var i = 0; i < 100; i++)
        {
            var button = Buttons().Find(button => button.Object.Name == name && button.Transform.Parent!.Object.Name == row);
            if (button != null)
            {
                button.Clicked.Raise();
                return;
            }
            GameLoop.RunSeconds(0.1);
        }
        Assert.Fail($"{row} has no {name}");
    }
}
