using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Leads three mechas from spring to spring.</summary>
internal abstract class Minigame18Player : StagePlayer
{
    protected static readonly string[] Springs = ["WarmPlace1", "WarmPlace2", "WarmPlace3"];
}

/// <summary>
/// The weakest mecha stays in the water, alone. Each of the others goes for somebody else: first for warriors, who want to get into the water. If one is
/// frozen, the nearest one helps it. On the way to the fire, the weakest one comes last.
/// </summary>
[PlaysStage("Minigame18", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame18Winner : Minigame18Player
{
    private const float Sight = 520, Reach = 100, Swap = 0.25f, Help = 60, Behind = 250, OutOfWater = 250;
    private const string Warrior = "EnemyGaarWarrior";

    private static readonly string[] camps = ["Camp1", "Camp2", "Camp3"];

    private readonly Dictionary<SquadBehaviour, TargetableBehaviour> targets = [];
    private SquadBehaviour bather = null!;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        bather = Squads[0];
        foreach (var (spring, camp) in Springs.Zip(camps))
        {
            var place = PlaceOf(spring);
            var rim = place + Vector2.Normalize(PlaceOf(camp) - place) * OutOfWater;
            while (SceneObject.Find(spring) != null)
            {
                var weakest = Squads.MinBy(static squad => HealthOf([squad]))!;
                if (HealthOf([weakest]) < HealthOf([bather]) - Swap) targets.Remove(bather = weakest);
                Fight(place, FindEnemies(place, Sight), rim);
                yield return Wait.Seconds(1);
            }
        }
        var fire = PlaceOf("EndPosition");
        while (true)
        {
            bather = Squads.MinBy(static squad => HealthOf([squad]))!;
            var way = Squads.Where(squad => squad != bather).Select(static squad => squad.Transform.Position.ToVector2())
                .DefaultIfEmpty(fire).MinBy(place => Vector2.Distance(place, fire));
            var enemies = FindEnemies(way, Sight);
            var last = enemies.Count == 0 ? fire : way + Vector2.Normalize(PlaceOf("At spring 3") - way) * Behind;
            Fight(last, enemies, fire);
            if (enemies.Count == 0) SendAll(fire);
            yield return Wait.Seconds(1);
        }
    }

    private void Fight(Vector2 place, List<TargetableBehaviour> enemies, Vector2 post)
    {
        var victim = Squads.Find(IsFrozen);
        var helper = victim == null ? null : Squads.Where(squad => squad != victim && squad != bather && !IsFrozen(squad))
            .MinBy(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), victim.Transform.Position.ToVector2()));
        foreach (var squad in Squads)
            if (squad == helper && victim != bather) Send(squad, victim!.Transform.Position.ToVector2() + new Vector2(Help, 0));
            else Send(squad, squad == bather ? place : enemies.Count == 0 ? post : TakeNearest(enemies, squad));
    }

    private static bool IsFrozen(SquadBehaviour squad) =>
        squad.squadSlots[0].unit is { Exists: true } unit
        && unit.Get<ModifiersBehaviour>()?.GetModifier(ModifierIdentifiers.GaarIceThrowerStunModifier) != null;

    private void Send(SquadBehaviour squad, Vector2 post)
    {
        if (IsHeldUp(squad, post, Reach) || Vector2.Distance(PostOf(squad), post) > 40) squad.ChangeSquadPosition(post, showFeedback: false);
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
