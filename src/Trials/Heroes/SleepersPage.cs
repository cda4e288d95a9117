using Quellmarch.Enemies;
using Quellmarch.Engine.Interface;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Wakes the enemies that lie around as boulders.</summary>
internal sealed class SleepersPage : TrialPage
{
    private const float Interval = 0.1f;

    public List<FellwrightGrimcrusherStoneActionScript> sleepers = [];
    public PatrolZoneBehaviourBase zone = null!;

    public override string Title => "Sleepers";

    public override IEnumerable<Trial> GetTrials()
    {
        foreach (var sleeper in sleepers) yield return new Trial(sleeper.Object.Name, Tone.Red, () => Wake(sleeper, 0));
        yield return new Trial("Wake all", Tone.Gold, () =>
        {
            for (var i = 0; i < sleepers.Count; i++) Wake(sleepers[i], i * Interval);
        });
    }

    private void Wake(FellwrightGrimcrusherStoneActionScript sleeper, float delay)
    {
        if (sleeper != null) sleeper.WakeUp(zone.Object.Name, delay);
    }
}
