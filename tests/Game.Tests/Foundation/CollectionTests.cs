using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Foundation;

public sealed class CollectionTests
{
    [Fact]
    public void A_level_past_the_end_takes_the_last_value()
    {
        int[] levels = [5, 7, 9];
        Assert.Equal((7, 9, 9, 0), (levels.GetItemOrLast(1), levels.GetItemOrLast(3), levels.GetItemOrLast(100), Array.Empty<int>().GetItemOrLast(0)));
    }

    [Fact]
    public void Removing_as_from_a_bag_moves_the_last_item_into_the_gap()
    {
        List<string> list = ["A", "B", "C", "D"];
        list.RemoveAsBag("B");
        list.RemoveAsBag("absent");
        Assert.Equal(["A", "D", "C"], list);
        Assert.Equal("C", list.RemoveAsBagWithIndex(2));
        list.Shift();
        Assert.Equal(["D", "A"], list);
    }

    [Fact]
    public void A_multimap_counts_values_not_keys()
    {
        var map = new MultimapList<string, int>();
        map.Add("a", 1);
        map.Add("a", 2);
        Assert.Equal((0, 2), (map.Count("b"), map.CountAll()));
        Assert.True(map.Remove("a", 1));
        Assert.Empty(map.dict["b"]);
    }

    [Fact]
    public void A_dotted_key_builds_nested_dictionaries()
    {
        Dictionary<string, object> tree = [];
        tree.SetValue("a.b.c", 1.5);
        Assert.Equal("1.5", ((Dictionary<string, object>)((Dictionary<string, object>)tree["a"])["b"])["c"]);
        Assert.Throws<InvalidOperationException>(() => tree.SetValue("a.b.c.d", 1));
        Assert.Throws<InvalidOperationException>(() => new Dictionary<string, string>().SetValue("a.b", 1));
    }

    [Fact]
    public void An_interval_stays_within_its_bounds()
    {
        var interval = new Interval(2, 6);
        Assert.Equal((3f, 2f, 6f), (interval.Lerp(0.25f), interval.Lerp(-0.5f), interval.Lerp(1.5f)));
        Assert.Equal((0.25f, 1.5f), (interval.GetFactor(3), interval.GetFactor(8)));
    }

    [Theory]
    [InlineData(5, 1)]
    [InlineData(10, 2)]
    [InlineData(30, 3)]
    [InlineData(100, 3)]
    public void A_distance_on_a_bound_belongs_to_the_next_step(float distance, float accuracy)
    {
        var table = new RangeIntervals { ranges = [new() { range = 10, accuracy = 1 },
            new() { range = 20, accuracy = 2 }, new() { range = 30, accuracy = 3 }] };
        Assert.Equal(accuracy, table.GetAccuracy(distance)!.accuracy);
        Assert.Null(new RangeIntervals().GetAccuracy(distance));
    }
}
