using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Sends harvesters down the first lane, one after the other.</summary>
internal sealed class HarvestersOnTheirWay : Component
{
    [NameOf("unit")] private const string Harvester = "EnemyGaarHarvester";

    public Spawner spawner = null!;

    private readonly Accumulator pause = new() { total = 9, current = 8 };

    protected override void OnPhysicsStep()
    {
        if (pause.IsDue(Time.Delta)) TrialField.Bring(spawner, Harvester, 0);
    }
}
