using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>How long the player has done nothing new on a step of the stairs. When it is full, more machines come.</summary>
internal sealed class StepClock(TimeTrigger clock, params float[] warnings)
{
    private int warned;

    /// <summary>From the first time that it is asked after one of its seconds has passed.</summary>
    public bool IsWarningDue()
    {
        if (warned > 0 && clock.cooldown.current < warnings[0]) warned = 0; // it has been full, and runs again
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
