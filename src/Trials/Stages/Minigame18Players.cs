using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Leads three mechas from spring to spring.</summary>
internal abstract class Minigame18Player : StagePlayer
{
    protected static readonly string[] Springs = ["WarmPlace1", "WarmPlace2", "WarmPlace3"];
}

/// <summary>The weakest mecha stays at the spring. Each of the others goes for somebody else: first for warriors, who want to get into the water.</summary>
[PlaysStage("Minigame18", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame18Winner : Minigame18Player
{
    private const float Sight = 520, Reach = 100, Swap = 0.25f;
    private const string Warrior = "EnemyGaarWarrior";

    private readonly Dictionary<SquadBehaviour, TargetableBehaviour> targets = [];
    private SquadBehaviour bather = null!;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        bather = Squads[0];
        foreach (var spring in Springs)
        {
            var place = PlaceOf(spring);
            while (SceneObject.Find(spring) != null)
            {
                var weakest = Squads.MinBy(static squad => HealthOf([squad]))!;
                if (HealthOf([weakest]) < HealthOf([bather]) - Swap) targets.Remove(bather = weakest);
                var enemies = FindEnemies(place, Sight);
                foreach (var squad in Squads) Send(squad, squad == bather || enemies.Count == 0 ? place : TakeNearest(enemies, squad));
                yield return Wait.Seconds(1);
            }
        }
    }

    private static void Send(SquadBehaviour squad, Vector2 post)
    {
        var isHeldUp = !squad.IsMoving() && Vector2.Distance(squad.Transform.Position.ToVector2(), post) > Reach;
        if (isHeldUp || Vector2.Distance(squad.rallyPoint, post) > 40) squad.ChangeSquadPosition(post, showFeedback: false);
    }

    /// <summary>Everybody finishes what he has begun. The next one goes for somebody else, if there is anybody.</summary>
    private Vector2 TakeNearest(List<TargetableBehaviour> enemies, SquadBehaviour squad)
    {
        var here = squad.Transform.Position.ToVector2();
        var old = enemies.Find(enemy => targets.GetValueOrDefault(squad) == enemy);
        var free = enemies.FindAll(enemy => !targets.ContainsValue(enemy));
        if (old == null)
            old = (free.Count > 0 ? free : enemies).OrderBy(static enemy => enemy.Object.Name != Warrior)
                .ThenBy(enemy => Vector2.Distance(enemy.GetPosition(), here)).First();
        targets[squad] = old;
        var distance = Vector2.Distance(here, old.GetPosition());
        return distance < 1 ? here : Vector2.Lerp(old.GetPosition(), here, Math.Min(1, 0.7f * squad.GetEffectiveRange() / distance));
    }
}

/// <summary>Stays at the first spring with all mechas, whatever is thrown at them.</summary>
[PlaysStage("Minigame18", GameDifficulty.Normal)]
internal sealed class Minigame18Bather : Minigame18Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        foreach (var spring in Springs)
            while (SceneObject.Find(spring) != null)
            {
                SendAll(PlaceOf(spring));
                yield return Wait.Seconds(1);
            }
    }
}
