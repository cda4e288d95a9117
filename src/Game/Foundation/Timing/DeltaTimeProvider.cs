using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>A clock that can be replaced, so that logic driven by time can be tried with any.</summary>
public interface DeltaTimeProvider
{
    /// <summary>Game seconds of the current frame.</summary>
    float GetDeltaTime();

    /// <summary>Seconds since the start, pauses included.</summary>
    float GetRealTimeSinceStartup();
}

public class EngineDeltaTimeProvider : DeltaTimeProvider
{
    public float GetDeltaTime() => Time.Delta;
    public float GetRealTimeSinceStartup() => (float)Time.RealTime;
}

public class MockDeltaTimeProvider : DeltaTimeProvider
{
    public float deltaTime;
    public float realTimeSinceStartup;

    public float GetDeltaTime() => deltaTime;
    public float GetRealTimeSinceStartup() => realTimeSinceStartup;
}
