namespace Quellmarch.Toolbox;

public class MockDeltaTimeProvider : DeltaTimeProvider
{
    public float deltaTime;
    public float realTimeSinceStartup;

    public float GetDeltaTime() => deltaTime;
    public float GetRealTimeSinceStartup() => realTimeSinceStartup;
}
