using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>
/// Closes both doors that can be closed, again and again, with the two squads that are nearest. The others hold the center, where a gun and the
/// squads stand that the beacon pays for. Later, all units attack the Overseer.
/// </summary>
[PlaysStage("Minigame15", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame15Winner : StagePlayer
{
    private const float Anywhere = 1500; // the Overseer is marked, and his surroundings are seen
    private const float Near = 60, Reach = 200;
    private const int Detachment = 2; // squads

    private static readonly string[] switches = ["SwitchMid", "SwitchTop"];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var middle = PlaceOf("CheckpointLarge") + new Vector2(0, -40);
        while (true)
        {
            if (Goal > 0 && !BuildTower("CheckpointLarge", TowerType.MINIGUN)) Deploy("ArmyMarine", middle);
            UsePowersOnCrowds();
            if (Goal == 2)
            {
                CallHero(middle);
                var overseer = FindEnemies(middle, Anywhere).Find(static enemy => enemy.Object.Name == "Overseer");
                if (overseer != null && Vector2.Distance(overseer.GetPosition(), middle) > 120) SendAll(overseer.GetPosition());
                else SendAll(middle);
            }
            else HoldOut(middle);
            yield return Wait.Seconds(0.5f);
        }
    }

    private void HoldOut(Vector2 middle)
    {
        var open = Array.Find(switches, IsNeeded);
        var place = open == null ? middle : PlaceOf(open) + new Vector2(0, -40);
        var sent = Squads.OrderBy(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), place)).Take(Goal == 0 ? 1 : Detachment).ToList();
        foreach (var squad in Squads)
        {
            var post = sent.Contains(squad) ? place : middle;
            if (!squad.IsTeleporting && HasToGo(squad, post, Near)) squad.ChangeSquadPosition(post, showFeedback: false);
        }
    }

    /// <summary>Its door is open, or machines want it back.</summary>
    private bool IsNeeded(string name) =>
        SceneObject.Find(name)!.Get<CapturableScript>()!.currentPlayer != Players.PLAYER_0 || FindEnemies(PlaceOf(name), Reach).Count > 0;
}

/// <summary>Looks for a way out through the doors.</summary>
[PlaysStage("Minigame15", GameDifficulty.Normal)]
internal sealed class Minigame15Deserter : StagePlayer
{
    private static readonly string[] doors = ["DoorTopLeft", "SpawnerBottomRight"];

    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        var middle = PlaceOf("CheckpointLarge");
        while (Goal == 0)
        {
            SendAll(middle, 60);
            yield return Wait.Seconds(0.5f);
        }
        for (var i = 0; ; i++)
        {
            SendAll(PlaceOf(doors[i % doors.Length]) * 0.85f);
            yield return Wait.Seconds(12);
        }
    }
}
