using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Measures how long the player has done nothing new on a step of the stairs. When the time is up, more machines come.</summary>
internal sealed class StepClock(TimeTrigger clock, params float[] warnings)
{
    private int warned;

    /// <summary>True once for each warning, at the first call after its time has passed.</summary>
    public bool IsWarningDue()
    {
        if (warned > 0 && clock.cooldown.current < warnings[0]) warned = 0; // the clock was full and has restarted
        if (!clock.Object.ActiveInScene || warned == warnings.Length || clock.cooldown.current < warnings[warned]) return false;
        warned++;
        return true;
    }

    public void Begin()
    {
        clock.triggerEvent!.EnableTrigger();
        Restart();
    }

    public void End() => clock.triggerEvent!.DisableTrigger();

    public void Restart()
    {
        clock.cooldown.Reset();
        warned = 0;
    }
}
