namespace Quellmarch.Toolbox;

public sealed class MockDeltaTimeProvider : DeltaTimeProvider
{
    public float deltaTime;
    public float realTimeSinceStartup;

    public float GetDeltaTime() => deltaTime;
    public float GetRealTimeSinceStartup() => realTimeSinceStartup;
}
