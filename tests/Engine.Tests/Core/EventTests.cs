namespace Quellmarch.Engine.Tests;

public sealed class EventTests : EngineTest
{
    private readonly List<string> heard = [];

    [Fact]
    public void Handlers_run_once_each_over_a_snapshot()
    {
        var happened = new Event<int>();
        happened.Add(First);
        happened.Add(First);
        happened.Add(n => { happened.Remove(First); happened.Add(_ => heard.Add("late")); if (n > 0) happened.Raise(n - 1); });
        happened.Raise(1);
        Assert.Equal(["first1", "late"], heard);
    }

    [Fact]
    public void Raising_allocates_nothing()
    {
        var happened = new Event<int>();
        Action<int> cached = _ => { };
        happened.Add(cached);
        happened.Raise(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
        {
            happened.Raise(i);
            happened.Remove(cached);
            happened.Add(cached);
        }
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    private void First(int n) => heard.Add("first" + n);
}
