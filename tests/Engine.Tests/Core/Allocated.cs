namespace Quellmarch.Engine.Tests;

internal static class Allocated
{
    /// <summary>Bytes that the action allocates each time it runs. The compiler at work beside it may add some now and then.</summary>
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
