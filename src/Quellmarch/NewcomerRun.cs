using Quellmarch.App;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Desktop;

namespace Quellmarch.Program;

/// <summary>Lets somebody who has never played start the game, and keeps pictures of what he is shown.</summary>
internal static class NewcomerRun
{
    private const double UsualSpeed = 8, BetweenPictures = 0.5; // the second in seconds

    /// <summary>Where his game keeps its data.</summary>
    public static string DataOf(string folder) => Path.Combine(folder, "data");

    /// <summary>True when he has won or, the next time, found all that he had won.</summary>
    public static bool Run(Options options)
    {
        var folder = options.Newcomer!;
        Directory.CreateDirectory(folder);
        Scenes.LoadOverFrames(LoaderSceneScript.SceneName);
        var newcomer = Newcomer.Join(folder, Console.Out);
        if (options.Headless)
            while (!newcomer.IsDone && !GameLoop.QuitRequested) GameLoop.Run(1);
        else PlayInWindow(newcomer, folder, options.Speed == 1 ? UsualSpeed : options.Speed);
        return newcomer.IsContent;
    }

    private static void PlayInWindow(Newcomer newcomer, string folder, double speed)
    {
        using var window = new GameWindow("Quellmarch", 1280, 800) { Speed = speed, FixedFrames = true, ReadsInput = false };
        while (!newcomer.IsDone && !GameLoop.QuitRequested)
        {
            window.Run(Time.RealTime + BetweenPictures);
            while (newcomer.TakePicture() is { } name) window.SaveScreenshot(Path.Combine(folder, name));
        }
    }
}
