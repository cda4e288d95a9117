using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>A countdown whose text changes every second.</summary>
internal sealed class TestTimerPerformance : Component
{
    public TimerViewScript timerViewScript = null!;
    public Accumulator timerAccumulator = new() { total = 90 };

    protected override void OnStart()
    {
        timerViewScript.StartTimer(timerAccumulator);
        TrialKeys.Of(this).Released(Key.Alpha1, "it glows as in the last seconds", timerViewScript.StartGlowing);
    }

    protected override void OnFrame() => timerAccumulator.Increase(Time.Delta);
}
