using System.Diagnostics;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Desktop;

namespace Quellmarch.Benchmarks;

/// <summary>
/// The wait from the start of a process to its first frame, with 500 templates in its content, of which the first scene uses 100.
/// The process is this program, started again.
/// </summary>
internal static class StartBenchmark
{
    private const int Templates = 500, Placed = 100;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("start-benchmark-").FullName;
        try
        {
            WriteContent(folder);
            Time(folder); // the first start loads the files into memory
            var seconds = Figures.Median(Enumerable.Range(0, Figures.Full(5)).Select(_ => Time(folder)));
            Console.WriteLine(FormattableString.Invariant(
                $"Program start to first frame with {Templates} templates: {seconds:0.00} s, {Figures.Judge($"Program start with {Templates} templates", seconds, 1.5, " s")} s"));

            var clock = Stopwatch.StartNew();
            var problems = ContentCheck.Run(folder).Count;
            Console.WriteLine(FormattableString.Invariant($"Checking all of it: {clock.Elapsed.TotalMilliseconds:0} ms, {problems} problems"));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Runs in the new process.</summary>
    public static void ShowFirstFrame(string folder)
    {
        GameLoop.Reset();
        Assets.OpenContent(folder);
        Scenes.Load("first");
        using var window = new GameWindow("Start", 1280, 800);
        window.Run(double.PositiveInfinity);
    }

    private static double Time(string folder) =>
        ProcessorTime.Parse(OtherProcess.Run(FirstFrame.Says, "first-frame", folder)[0]).Wait / BareBattle.Slowness;

    private static void WriteContent(string folder)
    {
        Directory.CreateDirectory(Path.Combine(folder, "templates"));
        Directory.CreateDirectory(Path.Combine(folder, "scenes"));
        var part = """{ "type": "Part", "speed": 3, "label": "soldier", "offset": [1, 2, 3], "range": { "minRange": 4 }, "damage": [1, 2] }""";
        var child = $$"""{ "components": [ {{part}}, {{part.Replace("\"Part\"", "\"Part\", \"id\": \"b\"")}} ], "name": """;
        for (var i = 0; i < Templates; i++)
            File.WriteAllText(Path.Combine(folder, "templates", $"t{i}.json"), $$"""
                { "components": [ {{part}} ], "children": [ {{child}} "model" }, {{child}} "shadow" } ] }
                """);
        var placed = Enumerable.Range(0, Placed).Select(i => $$"""{ "extends": "t{{i}}" }""");
        File.WriteAllText(Path.Combine(folder, "scenes", "first.json"),
            $$"""[ {{string.Join(",", placed)}}, { "name": "end", "components": [ { "type": "FirstFrame" } ] } ]""");
    }
}

/// <summary>Prints how much the process has worked when its first frame is visible, which is when the second one begins.</summary>
public sealed class FirstFrame : Component
{
    public const string Says = "first frame: ";

    private bool isSeen;

    protected override void OnFrame()
    {
        if (!isSeen)
        {
            isSeen = true;
            return;
        }
        Console.WriteLine($"{Says}{ProcessorTime.Now}");
        GameLoop.RequestQuit();
    }
}
