using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// Half of the units for each reactor. They attack everything that comes near, including boulders, and help the others when they have
/// nothing to do. Crowds are hit with the gun from orbit.
/// </summary>
[PlaysStage("Minigame2", GameDifficulty.Normal)]
internal sealed class Minigame2Winner : StagePlayer
{
    private const float Near = 420, AtHand = 200;
    private const int Crowd = 4;

    private static readonly string[] reactors = ["ArmyReactorMinigames", "ArmyReactorMinigames2"];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var places = reactors.Select(PlaceOf).ToArray();
        var guards = Squads.Select(squad => (Squad: squad, Post: Nearest(places, squad.rallyPoint))).ToList();
        while (true)
        {
            foreach (var (squad, post) in guards)
            {
                if (squad == null) continue;
                var enemy = FindNearest(post);
                if (enemy == null) enemy = places.Select(FindNearest).FirstOrDefault(static enemy => enemy != null); // helps the others
                Send(squad, enemy == null ? post + new Vector2(0, -80) : enemy.GetPosition());
            }
            foreach (var place in places)
                if (FindEnemies(place, AtHand).Count >= Crowd && ThrowGun(place + new Vector2(0, -100))) UseHeroPowers();
            CallHero(places[0] + new Vector2(80, -80));
            yield return Wait.Seconds(1);
        }
    }

    private TargetableBehaviour? FindNearest(Vector2 post) => FindEnemies(post, Near).MinBy(enemy => Vector2.Distance(enemy.GetPosition(), post));

    private static Vector2 Nearest(Vector2[] places, Vector2 point) => places.MinBy(place => Vector2.Distance(place, point));

    private void Send(SquadBehaviour squad, Vector2 place)
    {
        if (Vector2.Distance(PostOf(squad), place) > 30) squad.ChangeSquadPosition(place, showFeedback: false);
    }
}

/// <summary>Waits at one gate with all units, for the attack expected there.</summary>
[PlaysStage("Minigame2", GameDifficulty.Normal)]
internal sealed class Minigame2Gatekeeper : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        SendAll(PlaceOf("SpawnerExt12") * 0.75f);
        yield break;
    }
}

/// <summary>Leaves all units where they are. The swarm attacks one reactor at a time, with everything it has.</summary>
[PlaysStage("Minigame2", GameDifficulty.Normal)]
internal sealed class Minigame2Onlooker : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        yield break;
    }
}
