using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Army;

/// <summary>Loses a brawler whose pilot can escape.</summary>
public sealed class PilotTests : SceneTest
{
    private readonly ArmyPlayerController player;

    public PilotTests()
    {
        Play("command");
        GameLoop.RunSeconds(0.5);
        GameSettings.currentGameSettings.SetValue("mecha_brawler.upgrade_eject_pilot.enabled", true);
        player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        foreach (var enemy in All<TargetableBehaviour>())
            if (enemy.playerName != Players.PLAYER_0) enemy.Object.Destroy();
    }

    [Fact]
    public void He_floats_down_and_calls_a_new_one_for_his_place()
    {
        var points = player.currentCommandPoints;
        var brawler = Deploy();
        var place = brawler.Transform.Position.ToVector2();
        var isLost = false;
        var nobodyLeft = new AllUnitLostDefeatCondition(() => isLost = true, buildingsCount: false);
        nobodyLeft.Check(null!);
        Strike(brawler, instakill: false);
        GameLoop.RunSeconds(0.3);
        Assert.DoesNotContain(All<MechaPilotCallMechaActionBehaviour>(), pilot => pilot.IsActiveAndEnabled); // he is in the air
        nobodyLeft.Check(null!);
        Assert.False(isLost);
        GameLoop.RunSeconds(3);
        var pilot = Assert.Single(All<MechaPilotCallMechaActionBehaviour>(), pilot => pilot.IsActiveAndEnabled);
        Assert.InRange(Vector2.Distance(place, pilot.Transform.Position.ToVector2()), 30, 130);
        Assert.Equal(points - 1, player.currentCommandPoints);

        var deployed = new List<string>();
        player.EventSquadDeployed.Add(squad => deployed.Add(squad.squadType));
        pilot.SetReady(true);
        GameLoop.RunSeconds(5);
        Assert.Equal(["MechaBrawler"], deployed); // awards count it
        Assert.False(pilot.IsActiveAndEnabled);
        Assert.Equal("MechaBrawler", Assert.Single(Squads()).squadType);
        Assert.Equal(points - 1, player.currentCommandPoints);
        Assert.Empty(complaints);
    }

    /// <summary>Beyond it, it could be cut off.</summary>
    [Fact]
    public void His_new_one_lands_on_his_side_of_an_obstacle()
    {
        Strike(Deploy(), instakill: false);
        GameLoop.RunSeconds(3);
        var pilot = Assert.Single(All<MechaPilotCallMechaActionBehaviour>(), pilot => pilot.IsActiveAndEnabled);
        var (place, side) = (pilot.Transform.Position, pilot.GetInChildren<Sprite>()!.FlipX ? -1 : 1);
        var wall = Template.Build("Wall", o => o.Add<NavMeshObstacle2dQuad>().SetGameSize(90, 600)).Instantiate();
        wall.Transform.Place(place + new Vector3(side * 60, 0, 0));
        GameLoop.Run(2);
        pilot.SetReady(true);
        GameLoop.RunSeconds(5);
        Assert.InRange((Assert.Single(Squads()).Transform.Position.X - place.X) * side, -60, 20);
    }

    [Fact]
    public void Sent_home_while_the_new_one_arrives_he_leaves_it_his_place()
    {
        var points = player.currentCommandPoints;
        var pilot = Eject();
        pilot.SetReady(true);
        Assert.True(WaitFor(5, static () => Squads().Exists(static squad => squad.squadType == "MechaBrawler")));
        player.RecallSquad(pilot.Get<SquadMemberBehaviour>()!.squad!);
        GameLoop.RunSeconds(5);
        Assert.Equal("MechaBrawler", Assert.Single(Squads()).squadType);
        Assert.Equal(points - 1, player.currentCommandPoints);
    }

    [Fact]
    public void With_him_the_squad_is_lost()
    {
        var banner = UniqueGameObjects.GetGameCanvas()!.Child("NotificationsView/Model/Banner")!.Get<NotificationViewScript>()!;
        Eject().Get<HealthBehaviour>()!.Kill();
        Assert.True(WaitFor(20, () => banner.IsActive && banner.titleText.Text.Contains("lost")));
    }

    private MechaPilotCallMechaActionBehaviour Eject()
    {
        Strike(Deploy(), instakill: false);
        GameLoop.RunSeconds(3.3);
        return Assert.Single(All<MechaPilotCallMechaActionBehaviour>(), pilot => pilot.IsActiveAndEnabled);
    }

    [Fact]
    public void Nobody_gets_out_of_one_that_is_gone_in_a_blow()
    {
        var points = player.currentCommandPoints;
        Strike(Deploy(), instakill: true);
        GameLoop.RunSeconds(4);
        Assert.Empty(Squads());
        Assert.Equal(points, player.currentCommandPoints);
    }

    private SceneObject Deploy()
    {
        var at = UniqueGameObjects.GetWorldCamera()!.Transform.Position.ToVector2();
        var squad = player.SpawnSquad(at, player.GetSquadTemplate("MechaBrawler")!, at, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(1);
        return squad.GetSquadUnit(0)!;
    }

    private static void Strike(SceneObject unit, bool instakill) =>
        unit.Get<HealthBehaviour>()!.doDamage(new DamageData { damage = 100_000, instakill = instakill });

    private static List<SquadBehaviour> Squads() => UniqueGameObjects.GetWorld()!.GetSquads().FindAll(static squad => squad.IsActiveAndEnabled);

    private static List<T> All<T>() where T : Component
    {
        var found = new List<T>();
        SceneObject.FindAll(found);
        return found;
    }
}
