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
        Assert.Equal(0, Allocated.By(() =>
        {
            happened.Raise(1);
            happened.Remove(cached);
            happened.Add(cached);
        }));
    }

    private void First(int n) => heard.Add("first" + n);
}
