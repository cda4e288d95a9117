namespace Quellmarch.Engine.Tests;

/// <summary>Begins each test with an empty world. An unexpected error ends the test.</summary>
public abstract class EngineTest
{
    protected readonly List<LogEntry> Logged = [];

    protected EngineTest()
    {
        Log.Written.Clear();
        Log.ErrorsAreFatal = true;
        GameLoop.Reset();
        Log.Written.Add(Logged.Add);
    }
}
