using Quellmarch.Benchmarks;
using Quellmarch.Engine;

if (args is ["first-frame", var folder])
{
    StartBenchmark.ShowFirstFrame(folder);
    return 0;
}
if (args is ["to-the-map", var first])
{
    MapBenchmark.GoToMap(int.Parse(first, System.Globalization.CultureInfo.InvariantCulture));
    return 0;
}
if (args is [FirstMinutesBenchmark.Command, var battle, var frames])
{
    FirstMinutesBenchmark.Play(battle, int.Parse(frames, System.Globalization.CultureInfo.InvariantCulture));
    return 0;
}
if (args is [MemoryBenchmark.Command, .. var scenes])
{
    MemoryBenchmark.VisitAll(scenes);
    return 0;
}

// This comes before everything else, because the benchmarks take their counts from it.
Figures.IsRehearsal = Log.ErrorsAreFatal = args.Contains("--rehearse");
args = [.. args.Where(static arg => arg != "--rehearse")];

// If names follow it, ./bench only runs these.
(string Name, Action Run)[] benchmarks =
[
    ("start", StartBenchmark.Run),
    ("start", TitleBenchmark.Run),
    ("first", FirstMinutesBenchmark.Run),
    ("map", MapBenchmark.Run),
    ("memory", MemoryBenchmark.Run),
    ("settings", SettingsBenchmark.Run),
    ("copy", CopyBenchmark.Run),
    ("pool", PoolBenchmark.Run),
    ("sprites", SpriteBenchmark.Run),
    ("load", LoadBenchmark.Run),
    ("ground", GroundBenchmark.Run),
    ("battle", BattleBenchmark.Run),
    .. WarBenchmark.Parts.Select(static part => (part.Name, (Action)(() => WarBenchmark.Run(part.Run)))),
    ("stage", StageBenchmark.Run),
    ("climax", ClimaxBenchmark.Run),
    ("progress", ProgressBenchmark.Run),
];
// Whatever else the machine does spoils a measurement now and then. So a limit is only missed if it is missed in every try.
benchmarks = [.. benchmarks.Where(benchmark => args.Length == 0 || args.Contains(benchmark.Name))];
for (var tries = 0; tries < Figures.MostTries; tries++)
    benchmarks = [.. benchmarks.Where(static benchmark => Figures.Run(benchmark.Name, benchmark.Run))];
Figures.PrintTable();
return Figures.HasMissed ? 1 : 0;
