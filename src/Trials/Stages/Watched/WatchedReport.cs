using System.IO;
using System.Threading.Tasks;

namespace Quellmarch.Developer;

/// <summary>Prints what it costs to give no orders for a while, from each moment of a battle on.</summary>
/// <param name="play">Plays one battle with these options. Null if that failed.</param>
public sealed class WatchedReport(Func<string[], Task<StageResult?>> play)
{
    public async Task Write(IEnumerable<string> battles, int processes, TextWriter report)
    {
        foreach (var battle in battles)
        {
            var results = new StageResult?[BalanceColumn.UsualRuns];
            await Parallel.ForAsync(0, results.Length, new ParallelOptions { MaxDegreeOfParallelism = processes }, async (run, _) =>
                results[run] = await play(["--stage", battle, "--seed", $"{run + 1}", .. BalanceColumn.Watched]));
            report.WriteLine(battle);
            new WatchedBattle([.. results.OfType<StageResult>().Select(static result => result.Watched)]).Write(report);
        }
    }
}
