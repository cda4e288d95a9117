using Quellmarch.Enemies;

namespace Quellmarch.Scripting;

// Enemies that lie around as boulders until the stage needs them.
public partial class TriggerLogicCampaign
{
    private const float WakingInterval = 0.1f;

    /// <summary>The sleepers by the name of their object.</summary>
    protected readonly Dictionary<string, FellwrightGrimcrusherStoneActionScript> idleStoneDictionary = [];

    /// <summary>Wakes them one after the other to guard the zone. Unknown names are skipped.</summary>
    public virtual void WakeUpFromList(IReadOnlyList<string> idleStoneIds, string patrolZoneID)
    {
        var delay = 0f;
        foreach (var id in idleStoneIds)
        {
            if (!idleStoneDictionary.TryGetValue(id, out var sleeper)) continue;
            if (sleeper != null) sleeper.WakeUp(patrolZoneID, delay);
            delay += WakingInterval;
        }
    }

    /// <summary>Only the boulders stay.</summary>
    private void SwitchSleepersOff()
    {
        foreach (var (name, sleeper) in FindByName<FellwrightGrimcrusherStoneActionScript>())
        {
            idleStoneDictionary[name] = sleeper;
            if (!sleeper.Enabled) continue;
            sleeper.FallAsleep();
            sleeper.Object.SetActive(false);
        }
    }
}
