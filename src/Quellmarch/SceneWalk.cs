using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Desktop;
using Quellmarch.Foundation;

namespace Quellmarch.Program;

/// <summary>
/// Shows scenes one after the other and reports for each whether all went well. Anything
/// that one scene leaves behind affects the next.
/// </summary>
internal static class SceneWalk
{
    /// <summary>
    /// False when an error was logged. The list has commas between the scenes; an entry that
    /// ends with a slash means all scenes in that folder.
    /// </summary>
    public static bool Run(string list, double seconds, double speed, string? pictures)
    {
        var scenes = list.Split(',').SelectMany(Find).ToList();
        var errors = 0;
        Log.Written.Add(entry => errors += entry.Level == LogLevel.Error ? 1 : 0);
        if (pictures != null) Directory.CreateDirectory(pictures);
        using var end = new PeacefulEnd();
        using var window = new GameWindow("Quellmarch", 1280, 800) { Speed = speed, FixedFrames = true };
        var shown = new List<(string Scene, string File)>();
        var isFine = true;
        foreach (var scene in scenes)
        {
            errors = 0;
            Scenes.Load(scene);
            window.Run(Time.RealTime + seconds);
            if (pictures != null)
            {
                shown.Add((scene, Path.Combine(pictures, scene.Replace('/', '-') + ".png")));
                window.SaveScreenshot(shown[^1].File);
            }
            Console.WriteLine(errors == 0 ? $"{scene}: fine" : $"{scene}: {errors} errors");
            isFine &= errors == 0;
            if (GameLoop.QuitRequested && scene != scenes[^1])
            {
                Console.WriteLine($"The walk ended in {scene}");
                isFine = false;
                break;
            }
            MakeRoom(window);
        }
        if (pictures != null) SceneSheets.Write(Path.Combine(pictures, "sheets"), shown);
        return isFine;
    }

    private static IEnumerable<string> Find(string entry)
    {
        if (!entry.EndsWith('/')) return [entry];
        var all = Scenes.Names.Where(scene => scene.StartsWith(entry, StringComparison.Ordinal)).ToList();
        return all.Count > 0 ? all : throw new ArgumentException($"There are no scenes in \"{entry}\".");
    }

    /// <summary>Frees memory as the game does between two scenes: the last scene's pictures aren't needed along with the next one's.</summary>
    private static void MakeRoom(GameWindow window)
    {
        Scenes.Load(TestScenes.Empty);
        window.Run(Time.RealTime + 0.01);
        Utils.UnloadUnusedAssets();
    }
}
