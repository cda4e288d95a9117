using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Meta;
using Quellmarch.Stages;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Builds towers beside the base in the third stage.</summary>
internal abstract class Stage3Player : StagePlayer
{
    protected static readonly Vector2 Home = new(-760, -40);

    private const float SeenFrom = 280;

    protected bool BuildTower() => BuildTower(TriggerLogicStage3.Base, TowerType.MINIGUN);

    /// <summary>They spit at everyone who waits in sight of them.</summary>
    protected Vector2? FindCannon()
    {
        var cannon = World.GetPlayerUnits(Players.PLAYER_1).Find(enemy => enemy.Object.Name == "Acid cannon" && enemy.IsAlive() && VisiblityLayers.IsVisible(enemy.Object)
            && Squads.Exists(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), enemy.GetPosition()) < SeenFrom));
        return cannon == null ? null : cannon.GetPosition();
    }
}

/// <summary>Builds two towers, and then goes through the center. It moves on when all units are there and healthy.</summary>
[PlaysStage("Stage3", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Stage3Winner : Stage3Player
{
    private const float Near = 120, Together = 420, LeastHealth = 0.8f;

    // The places to capture or destroy, in order.
    private static readonly string[] goals =
    [
        "PickupCommandPoint 3", "Patrol6", "EnemyFellwrightSpawner3", "PickupCommandPoint", "EnemyFellwrightSpawner5",
        TriggerLogicStage3.SouthLane, "EnemyFellwrightSpawner2", "EnemyFellwrightSpawner7",
        "EnemyFellwrightSpawner9", "EnemyFellwrightSpawner8", TriggerLogicStage3.MainNest,
    ];
    private static readonly string[] army = ["MechaFlamewalker", "ArmyMarine", "ArmySniper"];

    private Vector2 camp = Home; // where all units gather before they move on
    private bool isReady;
    private int next, deployed, alive, most, fallen;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            if (Goal < 2 || deployed > 1) BuildTower();
            if (Goal == 2 && Deploy(army[deployed % army.Length], Home)) deployed++;
            if (Goal == 2) CallHero(camp);
            if (Goal == 2) March();
            Count();
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    private void Count()
    {
        var now = Squads.Sum(static squad => squad.squadSlots.Count(static slot => slot.unit != null && slot.unit.GetHealthComponent()!.IsAlive()));
        fallen += Math.Max(0, alive - now);
        alive = now;
    }

    private void March()
    {
        while (next < goals.Length - 1 && IsDone(SceneObject.Find(goals[next])))
        {
            (camp, isReady) = (Squads.Count > 0 ? Squads[0].Transform.Position.ToVector2() : Home, false);
            Notes.Add($"{StoryRecord.Clock} done with {goals[next++]}; {fallen} have fallen so far");
        }
        isReady = isReady ? alive > most / 2 : AreAllNear(camp, Together) && AreAllWell();
        if (!isReady) most = alive;
        AttackMove(FindCannon() ?? (isReady ? PlaceOf(goals[next]) : camp), Near);
    }

    private bool IsDone(SceneObject? goal)
    {
        if (goal == null) return true;
        if (goal.Get<HealthBehaviour>() is { } health) return !health.IsAlive();
        if (goal.Get<CapturableScript>() is { } area) return area.currentPlayer == Players.PLAYER_0;
        return AreAllNear(goal.Transform.Position.ToVector2(), Near);
    }

    private bool AreAllWell() => Squads.TrueForAll(static squad => squad is HeroSquadBehaviour || squad.squadSlots.TrueForAll(static slot =>
        slot.unit != null && slot.unit.Get<HealthBehaviour>() is { } health && health.currentHealth >= health.initHealth * LeastHealth));
}

/// <summary>Builds one tower and sells it when the swarm comes.</summary>
[PlaysStage("Stage3", GameDifficulty.Normal)]
internal sealed class Stage3Merchant : Stage3Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (!BuildTower()) yield return Wait.Frame;
        yield return Wait.While(() => !World.GetPlayerUnits(Players.PLAYER_1).Exists(static enemy =>
            enemy.IsAlive() && VisiblityLayers.IsVisible(enemy.Object) && enemy.Get<NavMovementBehaviour>() != null));
        foreach (var unit in World.GetPlayerUnits(Players.PLAYER_0).ToArray())
            if (unit.Get<TowerScript>() is { } tower) Player.RecallTower(tower);
    }
}
