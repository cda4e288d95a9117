using System.Diagnostics;
using Quellmarch.App;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Desktop;
using Quellmarch.Foundation;

namespace Quellmarch.Program;

/// <summary>
/// Lets a toddler play in a window. When it ends the game, it starts again with the same progress. The file steps.txt has all that it did,
/// and how much memory the game used.
/// </summary>
internal static class ToddlerRun
{
    private const double UsualMinutes = 10, BetweenReports = 60, LongestSlice = 10; // the last two in seconds

    /// <summary>True if nothing went wrong: no error, no warning, no scene without a way out.</summary>
    public static bool Run(Options options)
    {
        var folder = options.Toddler!;
        var data = Path.Combine(folder, "data");
        if (Directory.Exists(data)) Directory.Delete(data, recursive: true);
        Directory.CreateDirectory(folder);
        using var notes = new StreamWriter(Path.Combine(folder, "steps.txt")) { AutoFlush = true };
        var toddler = new Toddler((int)options.Seed, notes);
        var faults = 0;
        Log.Written.Add(entry =>
        {
            if (entry.Level == LogLevel.Info) return;
            faults++;
            toddler.Note($"{entry.Level}: {entry.Message} {entry.Where}");
        });

        using var end = new PeacefulEnd();
        using var window = new GameWindow("Quellmarch", 1280, 800) { Speed = options.Speed, FixedFrames = true, ReadsInput = false };
        var left = options.Seconds ?? UsualMinutes * 60;
        for (var start = 1; left > 0 && !PeacefulEnd.HasCome; start++)
        {
            GameLoop.Reset(options.Seed);
            PlayersData.Open(data, "");
            Localization.ConfigureLocale(new Meta.UserSettingsPrefs().Locale ?? Localization.DefaultLocale);
            if (options.Seed % 2 == 0) Toddler.GiveEverything(); // again, because it may have found the button that clears the progress
            Scenes.LoadOverFrames(LoaderSceneScript.SceneName);
            Play(toddler, window, left, Path.Combine(folder, $"trapped {start}.png"));
            left -= Time.RealTime;
            GameLoop.Quit();
        }
        Console.WriteLine($"{faults} faults");
        return faults == 0;
    }

    private static void Play(Toddler toddler, GameWindow window, double seconds, string picture)
    {
        var report = 0.0;
        while (Time.RealTime < seconds && !GameLoop.QuitRequested)
        {
            var watch = Stopwatch.StartNew();
            window.Run(Time.RealTime + toddler.Act(window.Resize));
            if (watch.Elapsed.TotalSeconds > LongestSlice) toddler.Note($"that took {watch.Elapsed.TotalSeconds:0} s");
            if (Time.RealTime >= report)
            {
                report += BetweenReports;
                toddler.Note($"{GC.GetTotalMemory(true) >> 20} MB of objects, {Environment.WorkingSet >> 20} MB altogether");
            }
            if (!toddler.IsTrapped) continue;
            window.SaveScreenshot(picture);
            Log.Error($"There is no way out of {Scenes.ActiveName}");
            return;
        }
    }
}
