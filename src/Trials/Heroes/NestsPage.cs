using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Makes spawners send their units, like a stage does.</summary>
internal sealed class NestsPage : TrialPage
{
    private const float Interval = 0.8f;

    public List<Brood> broods = [];
    public PatrolZoneBehaviourBase zone = null!;

    public override string Title => "Nests";

    public override IEnumerable<Trial> GetTrials() => broods.Select(brood => new Trial(brood.name, Tone.Red, () => Send(brood)));

    protected override void OnStart()
    {
        foreach (var spawner in broods.Select(static brood => brood.spawner).Distinct())
            spawner.EventPackInstanceSpawnCompleted.Add((_, _) => GenericLogic.SendLastAttackToPatrolZone(zone, Players.PLAYER_1));
    }

    private static void Send(Brood brood)
    {
        var spawns = Enumerable.Range(1, brood.count)
            .Select(i => new WaveSpawn(brood.unit, i * Interval, Utils.NO_SUBPATH) { pathIndex = Utils.NO_PATH });
        brood.spawner.SpawnWave(new Wave(0, [.. spawns]));
    }

    public sealed class Brood
    {
        public string name = "";
        public Spawner spawner = null!;

        /// <summary>The name of the unit in packs.</summary>
        [NameOf("unit")] public string unit = "";
        public int count = 3;
    }
}
