namespace Quellmarch.Engine;

/// <summary>The two clocks of tweens, calls and waits. The unscaled one leaves out the time that a very long frame lost.</summary>
internal static class WorkClock
{
    private static double unscaled;

    public static void Reset() => unscaled = 0;

    public static void BeginFrame() => unscaled += Time.UnscaledDelta;

    public static double Now(bool unscaledTime) => unscaledTime ? unscaled : Time.Now;

    /// <summary>During a pause game time stops, and so does everything that waits for it, even for zero seconds.</summary>
    public static bool Runs(bool unscaledTime) => unscaledTime || Time.Delta > 0;
}
