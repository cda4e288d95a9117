using System.Diagnostics;
using System.Globalization;

namespace Quellmarch.Developer;

/// <summary>
/// The seconds that this program has worked, in all its threads together and in the busiest one. Unlike real time, they are hardly more
/// while the machine is busy with other programs.
/// </summary>
public readonly record struct ProcessorTime(double All, double Busiest)
{
    private const double Processors = 4; // in a player's machine

    public static ProcessorTime Now
    {
        get
        {
            using var program = Process.GetCurrentProcess();
            return new ProcessorTime(program.TotalProcessorTime.TotalSeconds,
                program.Threads.Cast<ProcessThread>().Max(static thread => thread.TotalProcessorTime.TotalSeconds));
        }
    }

    /// <summary>How long a player waits for this work.</summary>
    public double Wait => Math.Max(Busiest, All / Processors);

    public static ProcessorTime operator -(ProcessorTime a, ProcessorTime b) => new(a.All - b.All, a.Busiest - b.Busiest);

    /// <summary>Reads what <see cref="ToString"/> wrote.</summary>
    public static ProcessorTime Parse(string text)
    {
        var numbers = text.Split(' ');
        return new ProcessorTime(double.Parse(numbers[0], CultureInfo.InvariantCulture), double.Parse(numbers[^1], CultureInfo.InvariantCulture));
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{All:0.000} s of work, in the busiest thread {Busiest:0.000}");
}
