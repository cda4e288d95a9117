using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// Everybody attacks the first egg. When it opens, the guardians run to the other one, and the others hold the larva. Whoever a larva runs after
/// runs away from it, and a squad that is badly hurt rests for a while.
/// </summary>
[PlaysStage("Minigame14", GameDifficulty.Normal)]
internal sealed class Minigame14Winner : StagePlayer
{
    private const float Sight = 420, Near = 230, Apart = 80, InRange = 200, Distance = 165, Weak = 0.35f, Rested = 0.7f, Away = 420, Bite = 120, Step = 230;
    private const int Directions = 12;
    private const string Larva = "Larva";

    private static readonly string[] eggs = ["Egg1", "Egg2"];
    private static readonly Vector2 lastPost = new(560, 0);

    private readonly HashSet<SquadBehaviour> resting = [];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            CallHero(PlaceOf("SquadPosition1"));
            var larvae = World.GetPlayerUnits(Players.PLAYER_1).FindAll(static enemy => enemy.Object.Name == Larva && enemy.IsAlive() && enemy.IsTargetable());
            var taken = new List<Vector2>();
            foreach (var squad in Squads)
                if (!squad.IsTeleporting && !StepsAside(squad, larvae)) Surround(squad, FindTarget(squad, larvae), taken);
            UsePowersOnCrowds(1);
            yield return Wait.Seconds(0.5f);
        }
    }

    private static bool IsWhole(string egg) => SceneObject.Find(egg) is { } found && found.Get<HealthBehaviour>()!.IsAlive();

    private Vector2 FindTarget(SquadBehaviour squad, List<TargetableBehaviour> larvae)
    {
        var here = squad.Transform.Position.ToVector2();
        var egg = eggs.FirstOrDefault(IsWhole);
        var larva = larvae.MinBy(larva => Vector2.Distance(larva.GetPosition(), here));
        if (squad.squadFamily == SquadFamily.PSY && egg != null) return PlaceOf(egg);
        if (larva != null) return larva.GetPosition();
        if (FindEnemies(here, Near).MinBy(enemy => Vector2.Distance(enemy.GetPosition(), here)) is { Exists: true } near) return near.GetPosition();
        return egg == null ? lastPost : PlaceOf(egg);
    }

    /// <summary>Runs away from a larva, or from everybody if it is badly hurt.</summary>
    private bool StepsAside(SquadBehaviour squad, List<TargetableBehaviour> larvae)
    {
        var here = squad.Transform.Position.ToVector2();
        var health = HealthOf([squad]);
        if (health < Weak) resting.Add(squad);
        else if (health > Rested) resting.Remove(squad);
        var isResting = resting.Contains(squad);
        var danger = larvae.Find(larva => Vector2.Distance(larva.GetPosition(), here) < (isResting ? Sight : Bite));
        if (danger == null || !isResting && squad.squadFamily == SquadFamily.PSY) return false;
        var from = danger.GetPosition();
        if (Vector2.Distance(squad.rallyPoint, from) < Step - Apart) // even if it was sent against somebody else
            squad.ChangeSquadPosition(from + (isResting ? Away : Step) * Vector2.Normalize(here - from), showFeedback: false);
        return true;
    }

    private void Surround(SquadBehaviour squad, Vector2 target, List<Vector2> taken)
    {
        var post = PostOf(squad);
        if (Vector2.Distance(post, target) > InRange || IsTaken(post))
        {
            var here = squad.Transform.Position.ToVector2();
            post = Around(target).Where(place => !IsTaken(place)).MinBy(place => Vector2.Distance(here, place));
            squad.ChangeSquadPosition(post, showFeedback: false);
        }
        taken.Add(post);
        bool IsTaken(Vector2 place) => taken.Exists(other => Vector2.Distance(place, other) < Apart);
    }

    private static IEnumerable<Vector2> Around(Vector2 place) => Enumerable.Range(0, Directions)
        .Select(i => place + Distance * new Vector2(MathF.Cos(i * MathF.Tau / Directions), MathF.Sin(i * MathF.Tau / Directions)));
}

/// <summary>Waits in the handle until the eggs are hard.</summary>
[PlaysStage("Minigame14", GameDifficulty.Normal)]
internal sealed class Minigame14Sleeper : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            CallHero(PlaceOf("SquadPosition1"));
            yield return Wait.Seconds(1);
        }
    }
}
