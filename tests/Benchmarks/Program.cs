using Quellmarch.Benchmarks;

if (args is ["first-frame", var folder])
{
    StartBenchmark.ShowFirstFrame(folder);
    return 0;
}
if (args is ["to-the-map", var content, var first])
{
    MapBenchmark.GoToMap(content, int.Parse(first, System.Globalization.CultureInfo.InvariantCulture));
    return 0;
}

// If names follow it, ./bench only runs these.
foreach (var (name, run) in new (string, Action)[]
{
    ("start", StartBenchmark.Run),
    ("start", TitleBenchmark.Run),
    ("start", MapBenchmark.Run),
    ("map", MapBenchmark.Run),
    ("memory", MemoryBenchmark.Run),
    ("settings", SettingsBenchmark.Run),
    ("copy", CopyBenchmark.Run),
    ("pool", PoolBenchmark.Run),
    ("sprites", SpriteBenchmark.Run),
    ("load", LoadBenchmark.Run),
    ("ground", GroundBenchmark.Run),
    ("battle", BattleBenchmark.Run),
    ("war", WarBenchmark.Run),
    ("heroes", WarBenchmark.RunHeroes),
    ("bosses", WarBenchmark.RunBosses),
    ("stage", StageBenchmark.Run),
    ("climax", ClimaxBenchmark.Run),
    ("progress", ProgressBenchmark.Run),
})
    if (args.Length == 0 || args.Contains(name)) run();
return Figures.HasMissed ? 1 : 0;
