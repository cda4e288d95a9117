using System.Diagnostics;

namespace Quellmarch.Benchmarks;

/// <summary>Runs something in a process of its own, because players do it once after starting the game.</summary>
internal static class OtherProcess
{
    /// <summary>Starts this program again.</summary>
    /// <returns>What follows this beginning in the lines that have it.</returns>
    public static List<string> Run(string beginning, params string[] arguments) =>
        Run(beginning, new ProcessStartInfo(Environment.ProcessPath!, [typeof(OtherProcess).Assembly.Location, .. arguments]));

    public static List<string> Run(string beginning, ProcessStartInfo start)
    {
        start.RedirectStandardOutput = true;
        using var program = Process.Start(start)!;
        var text = program.StandardOutput.ReadToEnd();
        program.WaitForExit();
        var lines = text.Split('\n').Where(line => line.StartsWith(beginning, StringComparison.Ordinal)).Select(line => line[beginning.Length..]).ToList();
        return lines.Count > 0 ? lines : throw new InvalidOperationException($"{string.Join(' ', start.ArgumentList)} ended early:\n{text}");
    }
}
