using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Stages;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>
/// Fights the first enemies at the home base, gets the command point, and destroys one base after the other, beginning with its nests. It
/// rests when its units are hurt. Then it looks for those who are left. When its home is attacked meanwhile, the two nearest squads go back.
/// </summary>
[PlaysStage("Minigame13", GameDifficulty.Normal)]
internal sealed class Minigame13Winner : CarefulPlayer
{
    private const float Tired = 0.5f, Rested = 0.65f, Near = 60, Danger = 340, Everywhere = 3000;

    private static readonly string[] goals =
    [
        "PickupCommandPoint", "Nest1a", "Nest1b", TriggerLogicMinigame13.Base1,
        "Nest2a", "Nest2b", TriggerLogicMinigame13.Base2,
        "Nest3a", "Nest3b", TriggerLogicMinigame13.Base3,
    ];
    private static readonly string[] army = ["MasterGuardian", "ArmyGunner", "ArmyMarine"];

    private readonly List<SquadBehaviour> guards = [];
    private bool isResting;
    private int deployed;

    public override bool Wins => true;

    /// <summary>Without those who defend the home base.</summary>
    protected override List<SquadBehaviour> Squads => [.. base.Squads.Where(squad => !guards.Contains(squad))];

    protected override IEnumerator<Wait> Play()
    {
        var home = PlaceOf("Checkpoint") + new Vector2(170, 10);
        var camp = home;
        while (true)
        {
            while (Deploy(army[deployed % army.Length], home)) deployed++;
            CallHero(home);
            DefendHome(home);
            isResting = isResting ? Health < Rested : Health < Tired;
            var next = goals.FirstOrDefault(static goal => !IsDone(goal));
            var enemy = FindNearest(camp, next == null ? Everywhere : Danger);
            if (isResting) SendAll(home, Near);
            else AttackMove(enemy != null ? enemy.GetPosition() : next != null ? PlaceOf(next) : camp, Near);
            if (enemy != null && Vector2.Distance(enemy.GetPosition(), camp) < Danger) UsePowers(enemy.GetPosition());
            if (Squads.Count > 0) camp = isResting ? home : Squads[0].Transform.Position.ToVector2();
            yield return Wait.Seconds(1);
        }
    }

    private void DefendHome(Vector2 home)
    {
        var intruder = FindNearest(PlaceOf("Checkpoint"), Danger);
        if (intruder == null) guards.Clear();
        else if (guards.Count == 0) guards.AddRange(Squads.OrderBy(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), home)).Take(2));
        guards.RemoveAll(static squad => squad == null);
        foreach (var guard in guards) Lead(guard, intruder!.GetPosition(), home);
    }

    private static bool IsDone(string name)
    {
        if (SceneObject.Find(name) is not { } goal) return true;
        if (goal.Get<HealthBehaviour>() is { } nest) return !nest.IsAlive();
        return goal.Get<CheckpointScript>() is { } point && (point.currentPlayer != Players.PLAYER_1 || point.GetStructure() == null);
    }
}

/// <summary>Remembers that the last base was the way out, and goes there immediately with the units it has.</summary>
[PlaysStage("Minigame13", GameDifficulty.Normal)]
internal sealed class Minigame13Tourist : StagePlayer
{
    public override bool Wins => false;

    /// <summary>His home base can hold out forever.</summary>
    public override bool MayGoOn => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            CallHero(PlaceOf("Checkpoint") + new Vector2(0, 110));
            SendAll(PlaceOf(TriggerLogicMinigame13.Base3));
            yield return Wait.Seconds(1);
        }
    }
}
