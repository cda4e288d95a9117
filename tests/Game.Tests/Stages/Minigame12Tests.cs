using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Three corridors, and no squad may die there.</summary>
public sealed class Minigame12Tests : SceneTest
{
    [Fact]
    public void A_squad_that_is_called_home_has_not_fallen()
    {
        Play("Minigame12");
        GameLoop.RunSeconds(4);
        var (player, squads) = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!, UniqueGameObjects.GetWorld()!.GetSquads());
        var (home, fallen) = (squads.Find(static squad => squad.squadType == "ArmyMarine")!, squads.Find(static squad => squad.squadType == "MasterGuardian")!);
        Assert.False(player.actionsConfiguration!.squadsDismissEnable); // the player can't do this
        Assert.True(player.RecallSquad(home));
        GameLoop.RunSeconds(6);
        Assert.DoesNotContain(home, UniqueGameObjects.GetWorld()!.GetSquads());
        Assert.False(GenericLogic.IsGameFinished);
        foreach (var slot in fallen.squadSlots.ToArray()) slot.unit!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(1);
        Assert.True(GenericLogic.IsGameFinished);
    }

    [Theory]
    [InlineData("Minigame12")]
    [InlineData("Minigame18")]
    public void A_drop_gun_that_leaves_is_no_lost_squad(string mission)
    {
        Play(mission);
        GameLoop.RunSeconds(4);
        var gun = UniqueGameObjects.GetPowersUI()!.GetDropgunPower();
        gun.GetPower()!.Cooldown.Fill();
        gun.OnButtonPressed();
        gun.InvokePower(UniqueGameObjects.GetWorld()!.GetSquads()[0].Transform.Position.ToVector2() + new Vector2(60, 0));
        GameLoop.RunSeconds(3);
        var guns = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0).FindAll(static unit => unit.Get<PowerDropgunScript>() != null);
        Assert.Single(guns);
        GameLoop.RunSeconds(17);
        Assert.False(guns[0].IsActiveAndEnabled);
        Assert.False(GenericLogic.IsGameFinished);
    }

    [Fact]
    public void The_last_switch_is_marked_whichever_way_there_opens_first()
    {
        Play("Minigame12");
        GameLoop.RunSeconds(1);
        var mark = SceneObject.Find("army_peripheral_switchmidfinal")!.Get<ConsoleMark>()!;
        Assert.False(mark.Enabled);
        SceneObject.Find("army_peripheral_switchbottomfinal")!.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(1);
        Assert.True(mark.Enabled);
    }

    /// <summary>A hero who flies can be there after the first of them.</summary>
    [Theory]
    [InlineData("top2", "top1", "midfinal")]
    [InlineData("mid2", "mid1", "bottomfinal")]
    [InlineData("bottom2", "bottom1", "topfinal")]
    public void Two_bridges_lead_to_each_last_switch(string first, string second, string behind)
    {
        Play("Minigame12");
        GameLoop.RunSeconds(1);
        var last = Find(behind);
        Find(first).CaptureForSoldiers();
        GameLoop.RunSeconds(1);
        Assert.False(last.IsCapturable());
        Find(second).CaptureForSoldiers();
        GameLoop.RunSeconds(1);
        Assert.True(last.IsCapturable());

        static CapturableScript Find(string name) => GameObjectExtensions.Find<CapturableScript>("army_peripheral_switch" + name)!;
    }
}
