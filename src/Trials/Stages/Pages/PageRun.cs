using System.Diagnostics;
using System.IO;
using System.Threading.Tasks;

namespace Quellmarch.Developer;

/// <summary>Plays battles in every way that a page asks for.</summary>
/// <param name="play">Plays one battle with these options. Null if that failed.</param>
public sealed class PageRun(BattlePage page, Func<string[], Task<StageResult?>> play)
{
    /// <summary>These only pay in programs that run for longer. Without them, a battle takes a fifth less time.</summary>
    private static readonly string[] slowStarters = ["DOTNET_TieredPGO", "DOTNET_EnableWriteXorExecute"];

    /// <summary>There can only be one game in a process, so each run is a process of its own.</summary>
    public static async Task<StageResult?> Play(ProcessStartInfo program)
    {
        program.RedirectStandardOutput = true;
        foreach (var setting in slowStarters) program.Environment[setting] = "0";
        using var game = Process.Start(program)!;
        return StageResult.Find(await game.StandardOutput.ReadToEndAsync());
    }

    /// <summary>Renews the lines of these battles, each as soon as all its runs are over.</summary>
    public async Task Renew(IEnumerable<string> battles, int processes, TextWriter report)
    {
        var results = battles.ToDictionary(static battle => battle,
            _ => page.Columns.Select(static column => new StageResult?[column.Runs]).ToArray());
        var left = results.ToDictionary(static battle => battle.Key, static battle => battle.Value.Sum(static column => column.Length));
        var runs = from battle in results.Keys
                   from column in Enumerable.Range(0, page.Columns.Count)
                   from run in Enumerable.Range(0, page.Columns[column].Runs)
                   select (battle, column, run);
        await Parallel.ForEachAsync(runs, new ParallelOptions { MaxDegreeOfParallelism = processes }, async (next, _) =>
        {
            var (battle, column, run) = next;
            var result = await play(["--stage", battle, "--seed", $"{run + 1}", .. page.Columns[column].GetOptions(battle)]);
            lock (results)
            {
                results[battle][column][run] = result;
                if (--left[battle] > 0) return;
                page.Set(battle, page.Columns.Zip(results[battle], (column, results) => column.Describe(battle, results)));
                report.WriteLine(page[battle]);
            }
        });
        report.WriteLine($"The page misses {page.Misses} demands.");
    }
}
