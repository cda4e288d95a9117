namespace Quellmarch.Foundation;

/// <summary>Limits damage feedback to twice per second of real time, including pauses.</summary>
public sealed class TimeFrequency
{
    private readonly float damageFeedbackRate = Utils.RATE_HEALTH_DAMAGE_FEEDBACK;
    private double lastUpdateTime;

    public TimeFrequency() => Update();

    /// <summary>True if enough time has passed since the last update that returned true.</summary>
    public bool Update()
    {
        if (Time.RealTime - lastUpdateTime <= damageFeedbackRate) return false;
        lastUpdateTime = Time.RealTime;
        return true;
    }
}
