using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>Lets damage feedback through at most twice a second of real time, pauses included.</summary>
public class TimeFrequency
{
    private readonly float damageFeedbackRate = Utils.RATE_HEALTH_DAMAGE_FEEDBACK;
    private double lastUpdateTime;

    public TimeFrequency() => Update();

    /// <summary>True when enough time has passed since the last update that was let through.</summary>
    public bool Update()
    {
        if (Time.RealTime - lastUpdateTime <= damageFeedbackRate) return false;
        lastUpdateTime = Time.RealTime;
        return true;
    }
}
