using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Army;

/// <summary>Two guardians who leap at enemies, and the spirits that they leave.</summary>
public sealed class GuardianTests : SceneTest
{
    private readonly ArmyPlayerController player;
    private readonly Vector2 place;

    public GuardianTests()
    {
        Play("command");
        GameLoop.RunSeconds(0.5);
        player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        place = UniqueGameObjects.GetWorldCamera()!.Transform.Position.ToVector2();
        foreach (var enemy in All<TargetableBehaviour>())
            if (enemy.playerName != Players.PLAYER_0) enemy.Object.Destroy();
        GameLoop.RunSeconds(0.1);
    }

    [Fact]
    public void A_dash_ends_just_before_its_target_with_a_hard_blow()
    {
        Enable("dash");
        var guardian = Deploy()[0];
        var (enemy, blows) = AddEnemy(guardian, 110);
        guardian.Get<MasterGuardianDashBehaviour>()!.SetReady(true);
        RunUntil(() => blows.Count > 0);
        Assert.InRange(Vector2.Distance(guardian.Transform.Position.ToVector2(), enemy.Transform.Position.ToVector2()), 14, 32);
        Assert.InRange(blows[0], 480, 800);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // interrupted on his way, and sent again
    public void A_multi_dash_strikes_six_times_and_ends_where_it_began(bool interrupted)
    {
        Enable("multiDash");
        var guardian = Deploy()[0];
        var dash = guardian.Get<MasterGuardianMultiDashBehaviour>()!;
        var (_, first) = AddEnemy(guardian, 150);
        var (_, second) = AddEnemy(guardian, 170);
        var start = guardian.Transform.Position.ToVector2();
        dash.SetReady(true);
        RunUntil(() => first.Count + second.Count > 1);
        if (interrupted)
        {
            dash.StopRunning();
            guardian.Transform.Place(start.ToVector3());
            first.Clear();
            second.Clear();
            dash.SetReady(true);
            RunUntil(() => dash.isActive);
        }
        RunUntil(() => !dash.isActive);
        Assert.Equal(6, first.Concat(second).Count(static blow => blow >= 300));
        Assert.True(first.Count > 0 && second.Count > 0);
        Assert.Equal(start, guardian.Transform.Position.ToVector2());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(MovementSpaceType.Ground)]
    [InlineData(MovementSpaceType.Air)]
    public void Only_the_last_master_of_a_squad_leaves_a_spirit(MovementSpaceType space)
    {
        Enable("spiritUpgrade");
        var guardians = Deploy();
        Kill(guardians[0]);
        GameLoop.RunSeconds(0.5);
        Assert.Empty(Spirits());
        Kill(guardians[1]);
        GameLoop.RunSeconds(1.5);
        var spirit = Assert.Single(Spirits());
        spirit.Get<HealthBehaviour>()!.doDamage(new() { damage = 1000 });
        var (enemy, blows) = AddEnemy(spirit.Object, 40);
        GameLoop.RunSeconds(0.1);
        enemy.GetTargetable()!.movementSpaceType = space;
        GameLoop.RunSeconds(9);
        Assert.Contains(blows, static blow => blow >= 1000);
        GameLoop.RunSeconds(6);
        Assert.Empty(Spirits());
        Assert.DoesNotContain(UniqueGameObjects.GetWorld()!.GetSquads(), static squad => squad.IsActiveAndEnabled);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void They_help_a_neighbor_who_is_shot_at_from_afar_unless_they_were_stopped(bool wereStopped)
    {
        var guardian = Deploy()[0];
        if (wereStopped) guardian.Get<SquadMemberBehaviour>()!.squad!.HoldPosition();
        var (enemy, blows) = AddEnemy(guardian, 250);
        var beside = place - new Vector2(150, 0);
        var neighbors = player.SpawnSquad(
            beside, player.GetSquadTemplate("ArmyMarine")!, beside, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        for (var i = 0; i < 10; i++)
        {
            GameLoop.RunSeconds(0.5);
            neighbors.GetSquadUnit(0)!.Get<HealthBehaviour>()!.doDamage(new() { damage = 1, Source = enemy });
        }
        Assert.Equal(wereStopped, blows.Count == 0);
        enemy.Destroy();
        GameLoop.RunSeconds(8);
        Assert.InRange(Vector2.Distance(guardian.Transform.Position.ToVector2(), place), 0, 40); // back in its place
        Assert.Empty(complaints);
    }

    private static void Enable(string ability) => GameSettings.currentGameSettings.SetValue($"master_guardian.{ability}.enabled", true);

    private static void Kill(SceneObject unit) => unit.Get<HealthBehaviour>()!.doDamage(new() { damage = 100_000 });

    private static List<MasterGuardianTranscendanceSpiritScript> Spirits() =>
        All<MasterGuardianTranscendanceSpiritScript>().FindAll(static spirit => spirit.IsActiveAndEnabled);

    private static void RunUntil(Func<bool> done)
    {
        for (var i = 0; i < 200 && !done(); i++) GameLoop.RunSeconds(0.05);
        Assert.True(done());
    }

    private List<SceneObject> Deploy()
    {
        var squad = player.SpawnSquad(
            place, player.GetSquadTemplate("MasterGuardian")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(0.2);
        return squad.GetSquadSlots().ConvertAll(static slot => slot.unit!);
    }

    /// <summary>An enemy this far to the right of someone, and the hits that it takes.</summary>
    private static (SceneObject Enemy, List<float> Blows) AddEnemy(SceneObject from, float distance)
    {
        var enemy = Assets.LoadTemplate("developer/range/bug")!.Instantiate();
        enemy.Transform.Place((from.Transform.Position.ToVector2() + new Vector2(distance, 0)).ToVector3());
        var blows = new List<float>();
        enemy.Get<HealthBehaviour>()!.EventDamageReceived.Add((_, blow) => blows.Add(blow.damage));
        return (enemy, blows);
    }

    private static List<T> All<T>() where T : Component
    {
        var found = new List<T>();
        SceneObject.FindAll(found);
        return found;
    }
}
