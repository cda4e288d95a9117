using Quellmarch.App;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Desktop;

namespace Quellmarch.Program;

/// <summary>Plays the start of the game like someone who has never played, and keeps pictures of what they are shown.</summary>
internal static class NewcomerRun
{
    private const double UsualSpeed = 8, BetweenPictures = 0.5; // BetweenPictures is in seconds

    /// <summary>Where this player's game keeps its data.</summary>
    public static string DataOf(string folder) => Path.Combine(folder, "data");

    /// <summary>True when the player has won or, in a later run, found everything that was won before.</summary>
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
