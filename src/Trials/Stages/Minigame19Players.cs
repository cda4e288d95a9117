using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// Stands beside the Gyrodrome, on the side of the portal that opened first, and moves around it with the portals. In the end, its guardians
/// hit the Gyrodrome.
/// </summary>
[PlaysStage("Minigame19", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame19Winner : StagePlayer
{
    private const float Ring = 0.56f; // a share of the distance to a portal

    private static readonly Vector2 middle = new(0, 190), point = new(0, -330);

    private readonly List<TargetableBehaviour> open = []; // in the order in which they opened

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var portals = new List<EnemyRaadSpawnerStructure>();
        SceneObject.FindAll(portals);
        var all = portals.ConvertAll(static portal => portal.Get<TargetableBehaviour>()!);
        while (true)
        {
            open.RemoveAll(static portal => !portal.Enabled);
            open.AddRange(all.FindAll(portal => portal.Enabled && !open.Contains(portal)));
            var intruder = FindEnemies(middle, 900).Find(enemy => !all.Contains(enemy));
            var pickup = SceneObject.FindFirst<PickupScript>();
            for (var i = 0; i < Squads.Count; i++)
            {
                var place = Goal > 0 && i > 0 ? middle
                    : open.Count > i ? Vector2.Lerp(middle, open[i].GetPosition(), Ring)
                    : intruder != null ? Vector2.Lerp(middle, intruder.GetPosition(), 0.5f)
                    : pickup != null ? point : middle;
                if (Squads[i].rallyPoint != place) Squads[i].ChangeSquadPosition(place, showFeedback: false);
            }
            Deploy("MasterGuardian", middle);
            yield return Wait.Seconds(1);
        }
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
