using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

// The swarm wants her back. Its nests on the road to the ship have to be destroyed before she can pass.
public partial class TriggerLogicStage6
{
    [NameOf("event")] private const string SwarmAnswers = "She is free";

    /// <summary>The nests and their guards. Switched off until she is free.</summary>
    public SceneObject settlers = null!;

    private void SettleOnRoad()
    {
        settlers.SetActive(true);
        var nests = new List<Spawner>();
        settlers.GetAllInChildren(nests);
        foreach (var nest in nests)
        {
            world!.SpawnersManager!.RegisterSpawner(nest.Object.Name, nest);
            MissionsManager.ShowObjectiveIndicator(nest.Object, primaryMission.GetObjective(objectiveEscortAmbassadress), MissionsManager.IndicatorType.Small);
        }
        Get<StageWaves>()!.Send(SwarmAnswers);
    }
}
