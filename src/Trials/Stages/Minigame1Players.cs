using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// Places the squads around the dish. Where a flag or a hammergrub is, the hero and the flamewalker go out to meet them, the others move to that side, and
/// the gun falls on whoever is the closest. So the dish is hit late, if at all.
/// </summary>
[PlaysStage("Minigame1", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame1Winner : StagePlayer
{
    private const float Near = 300, Post = 190, Side = 90, Home = 0.4f, Reach = 15, Step = 30;
    private const string ForTheDish = "Hammergrub"; // who comes, and under which flags

    private static readonly Vector2[] ring = [new(-140, 70), new(150, 50), new(0, -130), new(-80, -60), new(85, -55), new(0, 100), new(-60, 0), new(60, 60)];

    private readonly Dictionary<SquadBehaviour, TargetableBehaviour> opponents = [];
    private readonly List<TimeTriggerAssaultWarningScript> flags = [];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var dish = PlaceOf("ArmyStructureSatcom");
        while (true)
        {
            var grubs = FindEnemies(dish, Near).Where(static enemy => enemy.Object.Name == ForTheDish)
                .OrderBy(enemy => Vector2.Distance(enemy.GetPosition(), dish)).ToList();
            if (grubs.Count > 0) ThrowGun(grubs[0].GetPosition());
            var sides = (grubs.Count > 0 ? grubs.Select(static grub => grub.GetPosition()) : FindFlags())
                .Select(place => Vector2.Normalize(place - dish)).ToList();
            for (var i = 0; i < Squads.Count; i++)
                if (!Squads[i].IsTeleporting) Order(Squads[i], dish, ring[i % ring.Length], grubs, sides);
            CallHero(dish + new Vector2(0, -90));
            UsePowersOnCrowds();
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>Each squad fights its opponent to the end.</summary>
    private void Order(SquadBehaviour squad, Vector2 dish, Vector2 home, List<TargetableBehaviour> grubs, List<Vector2> sides)
    {
        if (opponents.TryGetValue(squad, out var old) && old != null && old.IsAlive()) return;
        var here = squad.Transform.Position.ToVector2();
        var goesOut = squad.squadFamily == SquadFamily.HERO || squad.squadType == nameof(SquadType.MECHA_FLAMEWALKER);
        var reach = goesOut ? float.MaxValue : squad.GetEffectiveRange() - Reach;
        if (grubs.Find(grub => Vector2.Distance(grub.GetPosition(), here) < reach) is { Exists: true } grub)
        {
            opponents[squad] = grub;
            Attack(squad, grub);
            return;
        }
        opponents.Remove(squad);
        if (sides.Count == 0) Send(squad, dish + home);
        else if (goesOut) Send(squad, dish + sides[0] * Post);
        else Send(squad, dish + sides.MinBy(side => Vector2.Distance(side, Vector2.Normalize(home))) * Side + home * Home);
    }

    private IEnumerable<Vector2> FindFlags()
    {
        flags.Clear();
        SceneObject.FindAll(flags);
        return flags.Where(static flag => flag.indicator.Object.ActiveSelf && flag.Object.Name.Contains(ForTheDish, StringComparison.OrdinalIgnoreCase))
            .Select(static flag => flag.Transform.Position.ToVector2());
    }

    private static void Send(SquadBehaviour squad, Vector2 place)
    {
        if (Vector2.Distance(squad.rallyPoint, place) > Step) squad.ChangeSquadPosition(place, showFeedback: false);
    }
}

/// <summary>Leads all units up one road to meet the enemies early. That leaves five other roads.</summary>
[PlaysStage("Minigame1", GameDifficulty.Normal)]
internal sealed class Minigame1Vanguard : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        SendAll(PlaceOf("SpawnerExt5") * 0.8f);
        yield break;
    }
}
