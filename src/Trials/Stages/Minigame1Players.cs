using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// Places the squads around the dish. Where a flag is, or whoever came under it, the hero and the flamewalker go out to meet hammergrubs, and two squads of
/// rangers go and get spitterbugs, who hit the dish from the edge. The others move to that side, and the gun falls on the closest hammergrub.
/// </summary>
[PlaysStage("Minigame1", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame1Winner : StagePlayer
{
    private const float Near = 300, Far = 700, Post = 190, Outpost = 360, Side = 90, Home = 0.4f, Reach = 15, Step = 30;
    private const int Hunters = 2;
    private const string Hammergrub = "Hammergrub", Spitterbug = "Spitterbug", Flamewalker = "MechaFlamewalker", Ranger = "ArmyMarine";

    private static readonly Vector2[] ring = [new(-140, 70), new(150, 50), new(0, -130), new(-80, -60), new(85, -55), new(0, 100), new(-60, 0), new(60, 60)];

    private readonly Dictionary<SquadBehaviour, TargetableBehaviour> opponents = [];
    private readonly List<TimeTriggerAssaultWarningScript> flags = [];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var dish = PlaceOf("ArmyStructureSatcom");
        while (true)
        {
            var (grubs, spitters) = (Find(Hammergrub, dish, Near), Find(Spitterbug, dish, Far));
            if (grubs.Count > 0) ThrowGun(grubs[0].GetPosition());
            var (grubSides, spitterSides) = (FindSides(grubs, "Hammergrubs", dish), FindSides(spitters, "spitters", dish));
            var hunters = spitterSides.Count == 0 ? [] : Squads.Where(static squad => squad.squadType == Ranger)
                .OrderBy(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), dish + spitterSides[0] * Post)).Take(Hunters).ToList();
            for (var i = 0; i < Squads.Count; i++)
            {
                var squad = Squads[i];
                if (squad.IsTeleporting) continue;
                var hunts = hunters.Contains(squad);
                var post = hunts ? Outpost : squad.squadFamily == SquadFamily.HERO || squad.squadType == Flamewalker ? Post : 0;
                Order(squad, dish, ring[i % ring.Length], hunts ? spitters : grubs, hunts ? spitterSides : grubSides, post);
            }
            CallHero(dish + new Vector2(0, -90));
            UsePowersOnCrowds();
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>Each squad fights its opponent to the end.</summary>
    /// <param name="post">How far it goes out. If 0, it stays near the dish.</param>
    private void Order(SquadBehaviour squad, Vector2 dish, Vector2 home, List<TargetableBehaviour> enemies, List<Vector2> sides, float post)
    {
        if (opponents.TryGetValue(squad, out var old) && old != null && old.IsAlive()) return;
        var here = squad.Transform.Position.ToVector2();
        var goesOut = post > 0;
        var reach = goesOut ? float.MaxValue : squad.GetEffectiveRange() - Reach;
        if (enemies.Find(enemy => Vector2.Distance(enemy.GetPosition(), here) < reach) is { Exists: true } next)
        {
            opponents[squad] = next;
            Attack(squad, next);
            return;
        }
        opponents.Remove(squad);
        if (sides.Count == 0) Send(squad, dish + home);
        else if (goesOut) Send(squad, dish + sides[0] * post);
        else Send(squad, dish + sides.MinBy(side => Vector2.Distance(side, Vector2.Normalize(home))) * Side + home * Home);
    }

    private List<TargetableBehaviour> Find(string kind, Vector2 dish, float range) => FindEnemies(dish, range)
        .Where(enemy => enemy.Object.Name == kind).OrderBy(enemy => Vector2.Distance(enemy.GetPosition(), dish)).ToList();

    /// <summary>Where they are; if there are none yet, where their flags are.</summary>
    private List<Vector2> FindSides(List<TargetableBehaviour> enemies, string flagged, Vector2 dish)
    {
        flags.Clear();
        SceneObject.FindAll(flags);
        var places = enemies.Count > 0 ? enemies.Select(static enemy => enemy.GetPosition())
            : flags.Where(flag => flag.indicator.Object.ActiveSelf && flag.Object.Name.Contains(flagged, StringComparison.OrdinalIgnoreCase))
                .Select(static flag => flag.Transform.Position.ToVector2());
        return places.Select(place => Vector2.Normalize(place - dish)).ToList();
    }

    private void Send(SquadBehaviour squad, Vector2 place)
    {
        if (Vector2.Distance(PostOf(squad), place) > Step) squad.ChangeSquadPosition(place, showFeedback: false);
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
