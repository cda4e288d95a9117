using System.Diagnostics;

namespace Quellmarch.Benchmarks;

/// <summary>Runs something in a process of its own, because players do it once after starting the game.</summary>
internal static class OtherProcess
{
    /// <summary>Starts this program again.</summary>
    /// <returns>What follows this beginning in the lines that have it.</returns>
    public static List<string> Run(string beginning, params string[] arguments) => Run(beginning, Start(arguments));

    /// <summary>The same for a window that uses <see cref="UndrawnPicture"/>.</summary>
    public static List<string> RunUndrawn(string beginning, params string[] arguments)
    {
        var start = Start(arguments);
        start.Environment[UndrawnPicture.Pretence.Name] = UndrawnPicture.Pretence.Value;
        return Run(beginning, start);
    }

    public static List<string> Run(string beginning, ProcessStartInfo start)
    {
        start.RedirectStandardOutput = true;
        start.Environment["DOTNET_TieredCompilation"] = "1"; // as in the game, where nobody waits until everything is compiled as well as possible
        using var program = Process.Start(start)!;
        var text = program.StandardOutput.ReadToEnd();
        program.WaitForExit();
        var lines = text.Split('\n').Where(line => line.StartsWith(beginning, StringComparison.Ordinal)).Select(line => line[beginning.Length..]).ToList();
        return lines.Count > 0 ? lines : throw new InvalidOperationException($"{string.Join(' ', start.ArgumentList)} ended early:\n{text}");
    }

    private static ProcessStartInfo Start(string[] arguments) => new(Environment.ProcessPath!, [typeof(OtherProcess).Assembly.Location, .. arguments]);
}
