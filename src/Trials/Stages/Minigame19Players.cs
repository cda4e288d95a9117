using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>
/// Sends the nearest squad to each portal that opens. The others attack the enemies who came out, or the Gyrodrome. The energy that is left buys
/// a tower.
/// </summary>
[PlaysStage("Minigame19", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame19Winner : StagePlayer
{
    private const float Ring = 0.56f; // a share of the distance to a portal

    private static readonly Vector2 middle = new(0, 190), point = new(0, -330);

    private readonly List<TargetableBehaviour> open = []; // in the order in which they opened
    private List<TargetableBehaviour> all = [];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var portals = new List<EnemyRaadSpawnerStructure>();
        SceneObject.FindAll(portals);
        all = portals.ConvertAll(static portal => portal.Get<TargetableBehaviour>()!);
        var site = SceneObject.Find("TowerHolder1")!.Get<TowerHolderScript>()!; // switched off while there is a tower
        while (true)
        {
            open.RemoveAll(static portal => !portal.Enabled);
            open.AddRange(all.FindAll(portal => portal.Enabled && !open.Contains(portal)));
            var free = Squads.FindAll(static squad => !squad.IsTeleporting);
            foreach (var portal in open) Send(free, Vector2.Lerp(middle, portal.GetPosition(), Ring));
            if (SceneObject.FindFirst<PickupScript>() != null) Send(free, point);
            if (free.Count > 0 && FindIntruder(free[0]) is { Exists: true } intruder)
            {
                foreach (var squad in free.FindAll(squad => squad.Order.Target != intruder)) Attack(squad, intruder);
                free.Clear();
            }
            while (free.Count > 0) Send(free, middle);
            Deploy(Squads.Count < 2 ? "MasterChanneller" : "MasterGuardian", middle);
            if (Squads.Count > 2 && site.CanFortify && site.IsActiveAndEnabled) BuildTower(site, TowerType.MINIGUN);
            yield return Wait.Seconds(1);
        }
    }

    private TargetableBehaviour? FindIntruder(SquadBehaviour squad) => FindEnemies(middle, 900).Where(enemy => !all.Contains(enemy))
        .MinBy(enemy => Vector2.Distance(enemy.GetPosition(), squad.Transform.Position.ToVector2()));

    /// <summary>The nearest squad goes, and isn't free anymore.</summary>
    private void Send(List<SquadBehaviour> free, Vector2 place)
    {
        var nearest = free.MinBy(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), place));
        if (nearest == null) return;
        free.Remove(nearest);
        if (PostOf(nearest) != place) nearest.ChangeSquadPosition(place, showFeedback: false);
    }
}

/// <summary>Waits at the keyhole for the enemies.</summary>
[PlaysStage("Minigame19", GameDifficulty.Normal)]
internal sealed class Minigame19Doorkeeper : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        SendAll(PlaceOf("CommandPoint"));
        yield break;
    }
}
