namespace Quellmarch.Engine;

/// <summary>The two clocks of tweens, calls and waits. The unscaled one leaves out what a very long frame lost.</summary>
internal static class WorkClock
{
    private static double unscaled;

    public static void Reset() => unscaled = 0;

    public static void BeginFrame() => unscaled += Time.UnscaledDelta;

    public static double Now(bool unscaledTime) => unscaledTime ? unscaled : Time.Now;

    /// <summary>In a pause game time stands still, and what waits for it does too, even for no seconds at all.</summary>
    public static bool Runs(bool unscaledTime) => unscaledTime || Time.Delta > 0;
}
