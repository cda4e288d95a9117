using Quellmarch.Enemies;

namespace Quellmarch.Scripting;

// Who lies about as a boulder until the stage needs him.
public partial class TriggerLogicCampaign
{
    private const float WakingInterval = 0.1f;

    /// <summary>By the names of their objects.</summary>
    protected readonly Dictionary<string, FellwrightGrimcrusherStoneActionScript> idleStoneDictionary = [];

    /// <summary>One after another, to guard the zone. Names that nobody has are skipped.</summary>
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

    /// <summary>Only their boulders stay.</summary>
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
