namespace Quellmarch.Engine.Tests;

internal static class Allocated
{
    /// <summary>The bytes that the action allocates each time it runs. The compiler, which works in parallel, may occasionally add some.</summary>
    public static long By(Action action)
    {
        var least = long.MaxValue;
        for (var i = 0; i < 10; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            action();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
