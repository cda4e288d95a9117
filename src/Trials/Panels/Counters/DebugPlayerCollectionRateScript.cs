using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>The energy a second that a player gets from collectors.</summary>
internal sealed class DebugPlayerCollectionRateScript : DebugPlayerText
{
    private readonly List<EnergySourceCollectorScript> collectors = [];

    public void RefreshCollectors()
    {
        collectors.Clear();
        foreach (var structure in World.GetPlayerUnits(team)) structure.Object.GetAll(collectors);
    }

    protected override void OnEnable() => RefreshCollectors();

    protected override void Count() => RefreshCollectors();

    protected override object[] GetValues() => [collectors.Sum(static collector => collector == null ? 0 : collector.TotalEnergyCollectionAmount)];
}
