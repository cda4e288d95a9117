using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Sheets;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class ClipListMakerTests
{
    [Fact]
    public void Clips_are_written_as_the_game_reads_them()
    {
        var list = new PListParser(ClipListMaker.Make([
            new Clip("hit", ["hit_0009", "hit_0010", "hit_0011"], 30, ClipWrap.Once, [new ClipEvent(1, "damage", 3, 0.5f)]),
            new Clip("back", ["v20002", "v20001", "v20000"], 30, ClipWrap.Loop, []),
            new Clip("moody", ["moody_layer1_0001", "moody_layer1_0002"], 30, ClipWrap.Loop, []) { Layers = 3 }
        ])).GetPList()!;

        Assert.Empty(list["includes"].DictValue!.AsDictionary);
        var hit = list["animations"].DictValue!["hit"].DictValue!;
        Assert.Equal(("hit_", 9, 11, "Once"), (hit["prefix"].StringValue, hit["fromIndex"].IntValue, hit["toIndex"].IntValue, hit["wrapMode"].StringValue));
        var damage = hit["triggers"].DictValue!["1"].DictValue!;
        Assert.Equal(("damage", 3, 0.5f), (damage["eventInfo"].StringValue, damage["eventInt"].IntValue, damage["eventFloat"].FloatValue));
        var back = list["animations"].DictValue!["back"].DictValue!;
        Assert.Equal(("v", 20002, 20000), (back["prefix"].StringValue, back["fromIndex"].IntValue, back["toIndex"].IntValue));
        var moody = list["animations"].DictValue!["moody"].DictValue!;
        Assert.Equal(("moody_", 3), (moody["prefix"].StringValue, moody["layers"].IntValue));
    }

    [Theory]
    [InlineData("a_0001 a_0003", 0, "frame 1 is a_0003 instead of a_0002")]
    [InlineData("a_0001 b_0002", 0, "frame 1 is b_0002 instead of a_0002")]
    [InlineData("a_1", 0, "a_1 does not end in a number")]
    [InlineData("a_0001", 1, "event go is on frame 1 of 1")]
    public void A_clip_that_the_list_cannot_hold_is_refused_by_name(string frames, int eventFrame, string why)
    {
        var clip = new Clip("odd", frames.Split(' '), 30, ClipWrap.Once, [new ClipEvent(eventFrame, "go")]);

        var message = Assert.Throws<InvalidOperationException>(() => ClipListMaker.Make([clip])).Message;
        Assert.Contains("odd", message);
        Assert.Contains(why, message);
    }
}
