using Quellmarch.Battlefield;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>
/// Closes both doors that can be closed, holds the center, and deploys the squads that the beacon pays for. Later, all units attack the
/// Overseer.
/// </summary>
[PlaysStage("Minigame15", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame15Winner : StagePlayer
{
    private const float Anywhere = 1500; // the Overseer is marked, and his surroundings are seen

    private static readonly string[] switches = ["SwitchMid", "SwitchTop"];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var middle = PlaceOf("CheckpointLarge") + new Vector2(0, -40);
        while (true)
        {
            Deploy("ArmyMarine", middle);
            if (Goal == 2)
            {
                CallHero(middle);
                var overseer = FindEnemies(middle, Anywhere).Find(static enemy => enemy.Object.Name == "Overseer");
                if (overseer != null && Vector2.Distance(overseer.GetPosition(), middle) > 120) SendAll(overseer.GetPosition());
                else SendAll(middle);
            }
            else
            {
                var open = Goal == 0 ? null : Array.Find(switches, IsOpen);
                SendAll(open == null ? middle : PlaceOf(open) + new Vector2(0, -40), 60);
            }
            yield return Wait.Seconds(0.5f);
        }
    }

    private static bool IsOpen(string name) => SceneObject.Find(name)!.Get<CapturableScript>()!.currentPlayer != Players.PLAYER_0;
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
