using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

// The swarm wants her back, and builds nests on the road to the ship. They aren't marked: she can also go around them.
public sealed partial class TriggerLogicStage6
{
    [NameOf("event")] private const string SwarmAnswers = "She is free";

    /// <summary>The nests and their guards. Switched off until she is free.</summary>
    public SceneObject settlers = null!;

    private void SettleOnRoad()
    {
        settlers.SetActive(true);
        var nests = new List<Spawner>();
        settlers.GetAllInChildren(nests);
        foreach (var nest in nests) world!.SpawnersManager!.RegisterSpawner(nest.Object.Name, nest);
        Get<StageWaves>()!.Send(SwarmAnswers);
    }
}
