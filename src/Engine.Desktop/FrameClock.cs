using System.Diagnostics;

namespace Quellmarch.Engine.Desktop;

/// <summary>
/// Measures frames. The display shows them evenly, but the measured times jitter. A time close to the display's own is treated as
/// exactly that, and the difference is paid back little by little, so that movement looks smooth and the clock stays right.
/// </summary>
internal sealed class FrameClock
{
    public const double Standard = 1.0 / 60;

    /// <summary>The share of the debt that each frame pays back.</summary>
    private const double Payback = 0.1;

    private readonly Stopwatch watch = Stopwatch.StartNew();
    private double last;
    private double debt;

    /// <summary>How many frames the display shows in a second.</summary>
    public int RefreshRate { get; set; } = 60;

    public double NextFrame()
    {
        var now = watch.Elapsed.TotalSeconds;
        var measured = now - last;
        last = now;
        return Smooth(measured);
    }

    /// <summary>Call this after a wait that wasn't a frame.</summary>
    public void Restart()
    {
        last = watch.Elapsed.TotalSeconds;
        debt = 0;
    }

    internal double Smooth(double measured)
    {
        var even = 1.0 / RefreshRate;
        var due = measured + debt;
        var frames = Math.Round(measured / even);
        var isEven = frames >= 1 && Math.Abs(measured - frames * even) < even / 4;
        var length = isEven ? frames * even + (due - frames * even) * Payback : due;
        debt = due - length;
        return Math.Max(length, 0);
    }
}
