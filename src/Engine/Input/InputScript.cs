namespace Quellmarch.Engine;

/// <summary>Input planned in advance, for runs without a window: <c>InputScript.At(2.5, () => InputFeed.Tap(Key.Escape))</c>.</summary>
public static class InputScript
{
    private static readonly PriorityQueue<Action, (double Time, int Number)> planned = new();
    private static int number;

    /// <summary>Reports the input in the first frame at or after that many real seconds.</summary>
    public static void At(double realSeconds, Action report) => planned.Enqueue(report, (realSeconds, number++));

    internal static void Play()
    {
        while (planned.TryPeek(out var report, out var when) && when.Time <= Time.RealTime + 1e-6)
        {
            planned.Dequeue();
            report();
        }
    }

    internal static void Clear() => planned.Clear();
}
