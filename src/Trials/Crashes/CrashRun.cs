using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Threading.Tasks;

namespace Quellmarch.Developer;

/// <summary>
/// Kills a game that saves all the time, again and again. After each kill, the next game must be able to read the savegame and find
/// everything that was safely stored. Only the save in progress may be missing.
/// </summary>
public static class CrashRun
{
    private const int LongestLife = 120; // milliseconds after the beginning of the first save

    /// <summary>
    /// True if nothing was lost, although most kills happened during a save. The function starts a <see cref="SavingGame"/> in a folder.
    /// </summary>
    public static bool Run(int kills, Func<string, ProcessStartInfo> game, TextWriter report)
    {
        var folder = Directory.CreateTempSubdirectory("crash-run-").FullName;
        var (safe, saves, met, faults) = (0, 0, 0, 0);
        for (var kill = 1; kill <= kills; kill++)
        {
            var (said, metSave) = LiveAndDie(game(folder), Random.Shared.Next(LongestLife));
            if (said.Count == 0 || said[0] < safe || said[0] > safe + 1)
            {
                report.WriteLine($"Kill {kill}: {safe} was safe, {(said.Count == 0 ? "nothing" : said[0])} was read");
                faults++;
            }
            if (said.Count > 0) safe = said[^1];
            saves += Math.Max(0, said.Count - 1);
            if (metSave) met++;
        }
        var damaged = Directory.GetFiles(folder, "*damaged*").Length;
        report.WriteLine($"{kills} kills between {saves} saves, {met} of them in the middle of one: "
            + $"{faults} times something was lost, {damaged} damaged files");
        if (2 * met <= kills) report.WriteLine("Too few met a save to prove anything");
        Directory.Delete(folder, recursive: true);
        return faults + damaged == 0 && 2 * met > kills;
    }

    /// <summary>
    /// The number that the game read, the numbers that it then stored, and whether it was killed before the last one was safely stored.
    /// </summary>
    private static (List<int> Said, bool MetSave) LiveAndDie(ProcessStartInfo game, int milliseconds)
    {
        game.RedirectStandardInput = game.RedirectStandardOutput = true;
        using var victim = Process.Start(game)!;
        var said = new List<int>();
        var (isDoomed, isSaving) = (false, false);
        while (victim.StandardOutput.ReadLine() is { } line)
        {
            isSaving = line.StartsWith(SavingGame.Begins, StringComparison.Ordinal);
            if (isSaving && !isDoomed) _ = Task.Delay(milliseconds).ContinueWith(_ => victim.Kill());
            isDoomed |= isSaving;
            if (line.StartsWith(SavingGame.Read, StringComparison.Ordinal) || line.StartsWith(SavingGame.Safe, StringComparison.Ordinal))
                said.Add(int.Parse(line.AsSpan(SavingGame.Read.Length), CultureInfo.InvariantCulture));
        }
        victim.WaitForExit();
        return (said, isSaving);
    }
}
