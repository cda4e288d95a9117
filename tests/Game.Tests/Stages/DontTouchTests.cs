using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sound;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class DontTouchTests : SceneTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_squad_goes_round_a_foreign_barrier_if_it_can_and_stops_if_not(bool isOtherNeckOurs)
    {
        Play("Mode06");
        GameLoop.RunSeconds(1);
        foreach (var bridge in (string[])["BridgeOne", "BridgeTwo"]) SceneObject.Find(bridge)!.Get<SwitchableScript>()!.TurnOn();
        if (isOtherNeckOurs) SceneObject.Find("CoreBarrierRight")!.Get<SwitchableScript>()!.TurnOff();
        GameLoop.RunSeconds(11);
        Vector2 blade = new(-430, -60), core = new(0, 0);
        var (squad, health) = Send(blade);
        squad.ChangeSquadPosition(core, showFeedback: false);
        GameLoop.RunSeconds(60);
        Assert.InRange(health.currentHealth, 95_000, 100_000); // a barrier has a higher cost
        Assert.Equal(isOtherNeckOurs, Vector2.Distance(health.Transform.Position.ToVector2(), core) < 100);
        Assert.Empty(complaints);
    }

    /// <summary>Each gate is only a part of the way.</summary>
    [Fact]
    public void On_its_way_round_it_stays_selected_and_may_change_its_armor()
    {
        Play("Mode06");
        GameLoop.RunSeconds(1);
        foreach (var bridge in (string[])["BridgeOne", "BridgeTwo"]) SceneObject.Find(bridge)!.Get<SwitchableScript>()!.TurnOn();
        SceneObject.Find("CoreBarrierRight")!.Get<SwitchableScript>()!.TurnOff();
        GameLoop.RunSeconds(11);
        var (squad, _) = Send(new(-430, -60));
        squad.ChangeSquadPosition(Vector2.Zero, showFeedback: false);
        squad.SelectSquad();
        GameLoop.RunSeconds(3);
        Assert.True(squad.isSelected);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        squad.EventSquadSwapCompleted.Add((_, target) => squad = target);
        Assert.True(player.SwapSquad(squad, player.GetSquadTemplate("ArmySniper")!));
        GameLoop.RunSeconds(60);
        Assert.Equal("ArmySniper", squad.squadType);
        Assert.InRange(squad.Transform.Position.ToVector2().Length(), 0, 100);
    }

    [Fact]
    public void A_squad_gets_through_a_gate_even_if_it_is_sent_again_halfway()
    {
        Play("Mode06");
        GameLoop.RunSeconds(1);
        foreach (var bridge in (string[])["BridgeOne", "BridgeTwo"]) SceneObject.Find(bridge)!.Get<SwitchableScript>()!.TurnOn();
        SceneObject.Find("CoreBarrierRight")!.Get<SwitchableScript>()!.TurnOff();
        GameLoop.RunSeconds(11);
        Vector2 blade = new(-430, -60), core = new(0, 0);
        var (squad, health) = Send(core);
        for (var i = 0; i < 60; i++)
        {
            if (squad.rallyPoint != blade) squad.ChangeSquadPosition(blade, showFeedback: false);
            GameLoop.RunSeconds(0.5);
        }
        Assert.InRange(Vector2.Distance(health.Transform.Position.ToVector2(), blade), 0, 100);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(-600, -120, true)] // over the bridges
    [InlineData(0, 0, false)]
    public void A_squad_only_walks_through_beams_that_nobody_forbids_if_there_is_no_way_around(float x, float y, bool isSafe)
    {
        Play("Stage11");
        GameLoop.RunSeconds(1);
        foreach (var bridge in (string[])["BridgeOne", "BridgeTwo"]) SceneObject.Find(bridge)!.Get<SwitchableScript>()!.TurnOn();
        SceneObject.Find("BarrierAreaOne")!.Get<SwitchableScript>()!.TurnOff();
        GameLoop.RunSeconds(11);
        Vector2 start = new(500, -200), end = new(x, y);
        var (squad, health) = Send(start);
        squad.ChangeSquadPosition(end, showFeedback: false);
        var wasInCore = false;
        for (var i = 0; i < 40; i++)
        {
            GameLoop.RunSeconds(1);
            wasInCore |= Vector2.Distance(health.Transform.Position.ToVector2(), Vector2.Zero) < 150;
        }
        Assert.Equal(isSafe, !wasInCore);
        Assert.InRange(Vector2.Distance(health.Transform.Position.ToVector2(), end), 0, 150);
        Assert.Empty(complaints);
    }

    /// <summary>The way back and through the beams would be nearly as short.</summary>
    [Fact]
    public void Nobody_turns_back_on_a_bridge_that_leads_around_the_beams()
    {
        Play("Stage11");
        GameLoop.RunSeconds(1);
        foreach (var bridge in (string[])["BridgeOne", "BridgeTwo"]) SceneObject.Find(bridge)!.Get<SwitchableScript>()!.TurnOn();
        foreach (var barrier in (string[])["CoreBarrierRight", "CoreBarrierTop"]) SceneObject.Find(barrier)!.Get<SwitchableScript>()!.TurnOff();
        GameLoop.RunSeconds(11);
        var end = new Vector2(200, -220);
        var (squad, health) = Send(new(-600, 60));
        squad.ChangeSquadPosition(end, showFeedback: false);
        var beams = SceneObject.Find("CoreBarrierLeft")!.Get<PeripheralBarrierScript>()!;
        var soldiers = squad.GetSquadSlots().ConvertAll(static slot => slot.unit!.Transform);
        for (var i = 0; i < 150; i++)
        {
            var before = soldiers.ConvertAll(static soldier => soldier.Position.ToVector2());
            GameLoop.RunSeconds(0.2);
            Assert.DoesNotContain(soldiers.Zip(before), step => beams.IsCrossed(step.Second, step.First.Position.ToVector2()));
        }
        Assert.InRange(Vector2.Distance(health.Transform.Position.ToVector2(), end), 0, 100);
        Assert.Empty(complaints);
    }

    /// <summary>These beams only hit those on the ground.</summary>
    [Fact]
    public void A_hero_who_flies_takes_the_straight_way_over_the_beams()
    {
        Play("Stage11");
        GameLoop.RunSeconds(1);
        foreach (var bridge in (string[])["BridgeOne", "BridgeTwo"]) SceneObject.Find(bridge)!.Get<SwitchableScript>()!.TurnOn();
        SceneObject.Find("BarrierAreaOne")!.Get<SwitchableScript>()!.TurnOff();
        GameLoop.RunSeconds(11);
        var ship = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).SpawnMainHeroSquad(new(500, -200), Assets.LoadTemplate("heroes/spaceship")!)!;
        GameLoop.RunSeconds(0.5);
        var lowest = 0f;
        ship.ChangeSquadPosition(new(-600, -120), showFeedback: false);
        Assert.True(WaitFor(40, () =>
        {
            lowest = Math.Min(lowest, ship.Transform.Position.Y);
            return Vector2.Distance(ship.Transform.Position.ToVector2(), new(-600, -120)) < 60;
        }));
        Assert.InRange(lowest, -260, 0);
    }

    [Fact]
    public void Soldiers_walk_through_their_own_beams_without_a_sound()
    {
        Play("Stage11");
        GameLoop.RunSeconds(1);
        SceneObject.Find("BarrierAreaTwo")!.Get<SwitchableScript>()!.TurnOn();
        GameLoop.RunSeconds(1);
        var (post, burnt) = (new Vector2(640, -412), 0);
        Send(post + new Vector2(37, 38)); // on its beam
        SoundMixer.Asked.Add(Count);
        GameLoop.RunSeconds(3);
        SoundMixer.Asked.Remove(Count);
        Assert.Equal(0, burnt);

        void Count(string sound, Vector2? place, SoundAnswer answer) => burnt += sound == "BarrierHitSound" && place == post ? 1 : 0;
    }

    [Theory]
    [InlineData("ArmySniper", true)]
    [InlineData("MechaBrawler", false)] // they chase
    public void Nobody_beside_a_foreign_barrier_walks_into_it(string kind, bool isOrdered)
    {
        Play("Mode06");
        GameLoop.RunSeconds(1);
        SceneObject.Find("SwitchCoreLeft")!.Destroy(); // they would turn the barrier
        Vector2 beside = new(-325, 0), behind = new(-215, 0);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var squad = player.SpawnSquad(beside, player.GetSquadTemplate(kind)!, beside, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        var enemy = Assets.LoadTemplate("peripheral/slavebot")!.Instantiate();
        enemy.Transform.Place(behind.ToVector3());
        GameLoop.RunSeconds(0.5);
        var members = squad.GetSquadSlots().ConvertAll(static slot => slot.unit!.Get<HealthBehaviour>()!);
        foreach (var member in members) member.initHealth = member.currentHealth = 100_000;
        for (var i = 0; i < 20; i++)
        {
            if (isOrdered) squad.ChangeSquadPosition(behind, showFeedback: false);
            GameLoop.RunSeconds(0.7);
        }
        Assert.All(members, static member => Assert.InRange(member.currentHealth, 95_000, 100_000));
        Assert.All(members, static member => Assert.InRange(member.Transform.Position.X, -420, -290));
        Assert.Empty(complaints);
    }

    /// <summary>Nobody else gets there: it is outside the core, and its barrier is the machines' again.</summary>
    [Fact]
    public void In_the_siege_the_hero_can_land_beside_a_switch_that_is_lost()
    {
        Play("Mode06");
        GameLoop.RunSeconds(1);
        var console = SceneObject.Find("SwitchCoreLeft")!;
        var place = console.Transform.Position.ToVector2() + new Vector2(0, -40);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        Assert.False(player.CanDeployHero(place));
        foreach (var neck in (string[])["CoreBarrierLeft ours", "CoreBarrierRight ours", "CoreBarrierTop ours"]) SceneObject.Find(neck)!.Get<SwitchableScript>()!.TurnOn();
        GameLoop.RunSeconds(1);
        console.Get<CapturableScript>()!.Capture(Players.PLAYER_1);
        GameLoop.RunSeconds(2);
        Assert.Equal(SwitchState.TurnedOff, SceneObject.Find("CoreBarrierLeft ours")!.Get<SwitchableScript>()!.state);
        Assert.True(player.CanDeployHero(place));
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_siege_marks_its_switches_and_warns_of_none_that_is_lost()
    {
        Play("Mode06");
        GameLoop.RunSeconds(1);
        string[] sides = ["SwitchCoreLeft", "SwitchCoreRight"];
        foreach (var name in (string[])[.. sides, "SwitchCoreTop"]) SceneObject.Find(name)!.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(1);
        Assert.All(sides, static name => Assert.True(SceneObject.Find(name)!.Get<ConsoleMark>()!.Enabled));

        GameLoop.RunSeconds(9);
        SceneObject.Find("SwitchCoreLeft")!.Get<CapturableScript>()!.Capture(Players.PLAYER_1);
        GameLoop.RunSeconds(2);
        var banner = SceneObject.FindFirst<NotificationsViewScript>()!.currentNotificationView;
        Assert.False(WaitFor(24, () => banner.IsVisible && banner.titleText.Text == Localization.GetLocalizedString("MODE_6_LEFT_ATTACKED")));
    }

    [Fact]
    public void Nobody_speaks_of_a_lost_switch_when_the_battle_is_won()
    {
        Play("Mode06");
        GameLoop.RunSeconds(3);
        string[] switches = ["SwitchCoreLeft", "SwitchCoreRight", "SwitchCoreTop"];
        foreach (var name in switches) SceneObject.Find(name)!.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(1);
        GenericLogic.Victory();
        SceneObject.Find("SwitchCoreLeft")!.Get<CapturableScript>()!.Capture(Players.PLAYER_1);
        GameLoop.RunSeconds(1);
        var hints = new List<ContextPopupTextScript>();
        SceneObject.FindAll(hints);
        var warning = Localization.GetLocalizedString("MODE_6_LETS_THEM_IN");
        Assert.DoesNotContain(hints, hint => hint.IsShowing && hint.description.GetText().Text == warning);
    }

    /// <summary>A squad of rangers whose first soldier hardly dies, and that soldier's health.</summary>
    private static (SquadBehaviour Squad, HealthBehaviour First) Send(Vector2 place)
    {
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var squad = player.SpawnSquad(place, player.GetSquadTemplate("ArmyMarine")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(0.5);
        var first = squad.GetSquadUnit(0)!.Get<HealthBehaviour>()!;
        first.initHealth = first.currentHealth = 100_000;
        return (squad, first);
    }
}
