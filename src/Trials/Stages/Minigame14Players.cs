using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// Runs past the nests to the first egg, and on to the next as soon as the larva is dead. Each unit has its own position around the target.
/// </summary>
[PlaysStage("Minigame14", GameDifficulty.Normal)]
internal sealed class Minigame14Winner : StagePlayer
{
    private const float Sight = 420, Close = 170, Apart = 80, InRange = 200, Distance = 165, Rested = 0.8f, Weak = 0.35f, Away = 420, Early = 110;
    private const int Directions = 12;
    private const string Larva = "Larva";

    private static readonly string[] eggs = ["Egg1", "Egg2"];
    private static readonly Vector2 lastPost = new(640, 0);

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var camp = PlaceOf("HeroStartPosition");
        while (true)
        {
            CallHero(PlaceOf("SquadPosition1"));
            if (Squads.Count > 0) camp = Squads[0].Transform.Position.ToVector2();
            var larva = FindEnemies(camp, Sight).Find(static enemy => enemy.Object.Name == Larva);
            var egg = eggs.FirstOrDefault(IsWhole);
            var visitor = FindEnemies(camp, Sight).Find(static enemy => enemy.Object.Name is "Fellplague" or "Spitterbug");
            if (larva != null) Surround(larva.GetPosition());
            else if (visitor != null && !IsInHurry) Surround(visitor.GetPosition()); // they stay far away, and would wear down the units that attack an egg
            else if (FindEnemies(camp, Close).Count > 0 && (egg == null || Vector2.Distance(camp, PlaceOf(egg)) > InRange)) StopAll();
            else if (Health < Rested && !IsInHurry) SendAll(camp);
            else Surround(egg == null ? lastPost : PlaceOf(egg));
            yield return Wait.Seconds(0.5f);
        }
    }

    /// <summary>The clock shows how long the eggs have been boiling.</summary>
    private static bool IsInHurry => UniqueGameObjects.GetTimerView() is { } view && view.GetTimer() is { current: > Early };

    private static bool IsWhole(string egg) => SceneObject.Find(egg) is { } found && found.Get<HealthBehaviour>()!.IsAlive();

    /// <summary>Units only shoot while they aren't moving.</summary>
    private void StopAll()
    {
        foreach (var squad in Squads)
            if (squad.IsMoving()) squad.StopSquad();
    }

    private void Surround(Vector2 target)
    {
        var taken = new List<Vector2>();
        foreach (var squad in Squads)
        {
            if (squad.IsTeleporting) continue;
            if (HealthOf([squad]) < Weak)
            {
                var rest = target + Away * Vector2.Normalize(squad.Transform.Position.ToVector2() - target);
                if (Vector2.Distance(squad.rallyPoint, target) < Away - Apart) squad.ChangeSquadPosition(rest, showFeedback: false);
                continue;
            }
            var post = squad.rallyPoint;
            if (Vector2.Distance(post, target) > InRange || IsTaken(post))
            {
                post = Around(target).Where(place => !IsTaken(place)).MinBy(place => Vector2.Distance(squad.Transform.Position.ToVector2(), place));
                squad.ChangeSquadPosition(post, showFeedback: false);
            }
            taken.Add(post);
        }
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
