namespace Quellmarch.Foundation;

/// <summary>A replaceable clock, for testing logic that depends on time.</summary>
public interface DeltaTimeProvider
{
    /// <summary>The game time of the current frame, in seconds.</summary>
    float GetDeltaTime();

    /// <summary>Seconds since the start, including pauses.</summary>
    float GetRealTimeSinceStartup();
}

public sealed class EngineDeltaTimeProvider : DeltaTimeProvider
{
    public float GetDeltaTime() => Time.Delta;
    public float GetRealTimeSinceStartup() => (float)Time.RealTime;
}
