using Quellmarch.Developer;

namespace Quellmarch.Game.Tests.Developer;

public sealed class WarTests : SceneTest
{
    private readonly Dictionary<string, int> fallen = [];
    private int fallenStructures;

    [Theory]
    [InlineData("war")]
    [InlineData("machine_war")]
    [InlineData("raad_war")]
    public void Two_armies_fight_on_and_on(string scene)
    {
        Play(scene);
        GameLoop.RunSeconds(0.1);
        var world = UniqueGameObjects.GetWorld()!;
        foreach (var unit in world.GetAllUnits()) Watch(unit);
        world.EventEntityAdded.Add(Watch);
        GameLoop.RunSeconds(200);
        Assert.All([Players.PLAYER_0, Players.PLAYER_1],
            player => Assert.True(fallen.GetValueOrDefault(player) > 20, $"{player} lost {fallen.GetValueOrDefault(player)}"));
        Assert.All([Players.PLAYER_0, Players.PLAYER_1], player => Assert.InRange(world.GetPlayerUnits(player).Count(u => u.IsAlive()), 35, 80));
        Assert.True(fallenStructures > 0);
        StopWar();
        GameLoop.RunSeconds(21); // the last wrecks
        Assert.Empty(All<PoolableBehaviour>().Where(p => p.SourceTemplate != null).Select(p => p.Object.Name));
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_same_seed_gives_the_same_war() => Assert.Equal(Fight(), Fight());

    /// <summary>Where every unit is after a minute, and its health.</summary>
    private string Fight()
    {
        Play("war");
        GameLoop.RunSeconds(60);
        return string.Join("\n", UniqueGameObjects.GetWorld()!.GetAllUnits().Select(u => $"{u.Object.Name} {u.Transform.Position} {u.health!.currentHealth}"));
    }

    /// <summary>No more reinforcements, and all units are sent home.</summary>
    private static void StopWar()
    {
        foreach (var army in All<WarArmy>()) army.Object.DestroyNow();
        foreach (var site in All<Rebuilding>()) site.Object.DestroyNow();
        foreach (var call in All<Repeated>()) call.Enabled = false;
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetAllUnits()) PoolManager.ReturnToPoolOrDestroy(unit.Object);
    }

    private static List<T> All<T>() where T : Component
    {
        var found = new List<T>();
        SceneObject.FindAll(found);
        return found;
    }

    private void Watch(TargetableBehaviour unit) => unit.health!.EventDeath.Add(Count);

    private void Count(HealthBehaviour dead)
    {
        var player = dead.Targetable!.playerName;
        fallen[player] = fallen.GetValueOrDefault(player) + 1;
        if (dead.Targetable.targetType == TargetType.Structure) fallenStructures++;
    }
}
