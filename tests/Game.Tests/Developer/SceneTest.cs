using Quellmarch.Developer;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Plays one of the scenes with its real pictures, settings and sounds, and collects complaints.</summary>
public abstract class SceneTest : IDisposable
{
    private static readonly Lazy<object> packs = new(static () => new PackBuilder(GameFolders.Packs, PackMakers.All).Build());

    protected readonly List<string> complaints = [];

    public virtual void Dispose()
    {
        Log.Written.Remove(Hear);
        GameLoop.Reset();
        Sightings.Rest(); // other tests measure memory
        GC.SuppressFinalize(this);
    }

    protected void Play(string scene)
    {
        _ = packs.Value; // once for all tests
        Sightings.Begin();
        GameLoop.Reset();
        Log.ConsoleLevel = LogLevel.Warning;
        Log.ErrorsAreFatal = false; // other tests may have changed this
        Log.Written.Add(Hear);
        Screen.Resize(1280, 800);
        Assets.OpenContent(GameFolders.Content);
        StoryFile.Register();
        TestScenes.Register();
        Scenes.Load(scene);
    }

    /// <summary>Plays on until this happens, at most for so many seconds of game time, and returns whether it did.</summary>
    protected static bool WaitFor(float seconds, Func<bool> happened)
    {
        for (var end = Time.Now + seconds; Time.Now < end && !happened();) GameLoop.Run(1);
        return happened();
    }

    private void Hear(LogEntry entry)
    {
        if (entry.Level >= LogLevel.Warning) complaints.Add(entry.Message);
    }
}
