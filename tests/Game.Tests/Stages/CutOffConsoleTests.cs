using Quellmarch.Engine.Text;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>A hero who flies is at some consoles long before there is a way, and they don't work yet.</summary>
public sealed class CutOffConsoleTests : SceneTest
{
    private static readonly List<TextMesh> texts = [];

    private static HeroSquadBehaviour Hero => ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!;

    [Theory]
    [InlineData("Minigame9", "Peripheral_Switch_Top_Left", "Peripheral_Switch_Laser_Right")] // it would open a way to the next one
    [InlineData("Minigame9", "Peripheral_Switch_Laser_Left", "Peripheral_Switch_Top_Right")]
    [InlineData("Minigame9", "Peripheral_Switch_Top_Right", "Peripheral_Switch_Bottom_Right")]
    [InlineData("Minigame10", "BarrierSwitch1", "BarrierSwitch2")]
    [InlineData("Minigame10", "BarrierSwitch2", "BarrierSwitch3")]
    [InlineData("Minigame10", "BarrierSwitch3", "Exit")]
    [InlineData("Minigame11", "BridgeSwitch", "LastSwitch")]
    [InlineData("Minigame12", "army_peripheral_switchbottom1", "army_peripheral_switchtop2")]
    [InlineData("Minigame12", "army_peripheral_switchtopfinal", "army_peripheral_switchmidfinal")]
    [InlineData("Mode05", "SwitchZero", "SwitchOne")]
    [InlineData("Mode05", "SwitchOne", "SwitchTwo")]
    [InlineData("Mode05", "SwitchTwo", "SwitchLast")]
    public void A_hero_who_is_there_too_early_is_told_so_once_for_each_order(string mission, string bridge, string name)
    {
        var console = Bring(mission, name);
        Assert.True(WaitFor(2, IsTold));
        Assert.True(WaitFor(6, static () => !IsTold()));
        Assert.False(WaitFor(15, IsTold));

        Hero.ChangeSquadPosition(console.Transform.Position.ToVector2() + new Vector2(10, 0), showFeedback: false); // he tries again
        Assert.True(WaitFor(3, IsTold));
        SceneObject.Find(bridge)!.Get<CapturableScript>()!.CaptureForSoldiers();
        WaitFor(3, console.IsCapturable);
        GameLoop.Run(1);
        Assert.Equal((true, false), (console.IsCapturable(), IsTold()));
        Assert.False(WaitFor(3, IsTold));
        Assert.True(console.IsHeldBy(Players.PLAYER_0));
    }

    [Fact]
    public void Nobody_is_told_in_a_film_or_while_he_looks_elsewhere()
    {
        var console = Bring("Minigame11", "LastSwitch", isSeen: false);
        Assert.False(WaitFor(3, IsTold));
        TriggerLogic.Current!.InCinematicMode = true;
        Look(console);
        Assert.False(WaitFor(3, IsTold));
        TriggerLogic.Current.InCinematicMode = false;
        Assert.True(WaitFor(2, IsTold));
    }

    private static bool IsTold()
    {
        texts.Clear();
        SceneObject.FindAll(texts);
        return texts.Exists(static text => text.Text == Localization.GetLocalizedString("REFUSED_CUT_OFF"));
    }

    private static void Look(Component at) => UniqueGameObjects.GetScrollManager()!.CenterOn(at.Transform.Position.ToVector2(), 0, block: false);

    private CapturableScript Bring(string mission, string name, bool isSeen = true)
    {
        Play(mission);
        GameLoop.RunSeconds(8); // he has landed
        var console = SceneObject.Find(name)!.Get<CapturableScript>()!;
        var hero = Hero.GetHeroUnit()!;
        hero.Get<HealthBehaviour>()!.invulnerable = true;
        hero.Transform.Place(console.Transform.Position);
        if (isSeen) Look(console);
        return console;
    }
}
