namespace Quellmarch.Game.Tests.Settings;

public sealed class ConfigurationTests
{
    private static Configuration New() => ConfigurationFactory.createConfiguration();

    [Fact]
    public void Numbers_and_switches_convert_into_each_other_but_texts_do_not()
    {
        var c = New().f("f", 2.9f).i("i", -3).b("b", true).s("s", "text");
        Assert.Equal((2, -3, 1), (c.GetInt("f"), c.GetInt("i"), c.GetInt("b", 5)));
        Assert.Equal((2.9f, -3f, 1f), (c.GetFloat("f"), c.GetFloat("i"), c.GetFloat("b")));
        Assert.Equal((true, false, true), (c.GetBool("f", false), c.GetBool("i", true), c.GetBool("b", false)));
        Assert.Null(c.GetString("i", "default"));
        Assert.Throws<InvalidCastException>(() => c.GetFloat("s", 1));
        Assert.Equal(5, c.GetInt("absent", 5));
    }

    [Fact]
    public void A_missing_key_is_named()
    {
        var c = New();
        Assert.Equal("Couldnt find key hp for Int in configuration", Assert.Throws<KeyNotFoundException>(() => c.GetInt("hp")).Message);
        Assert.Equal("Couldn't find key hp for Int in configuration", Assert.Throws<KeyNotFoundException>(() => c.GetIntFromArray("hp", 0)).Message);
        Assert.Equal("Couldn't find key hp in configuration when getting a configuration.",
            Assert.Throws<KeyNotFoundException>(() => c.SetConfiguration("new", "hp", null)).Message);
    }

    [Fact]
    public void A_level_past_the_list_takes_its_last_value_and_a_single_value_serves_all()
    {
        var c = New().farray("list", 1.25f, 1.5f, 1.75f).f("single", 2).farray("empty");
        Assert.Equal([1.25f, 1.75f, 1.75f], new[] { 0, 2, 7 }.Select(level => c.GetFloatFromArray("list", level)));
        Assert.Equal(2, c.GetFloatFromArray("single", 3));
        Assert.Equal(0, c.GetFloatFromArray("empty", 3));
        Assert.Throws<InvalidCastException>(() => c.GetIntFromArray("list", 0));
        Assert.Equal((3, 1), (c.GetItemsCount<float>("list"), c.GetItemsCount<int>("single")));
    }

    [Fact]
    public void Paths_reach_blocks_and_create_them_when_written()
    {
        var c = New();
        c.SetValue("player.energy.startEnergy", 170f);
        var fallback = New();
        Assert.Equal(170, c.GetConfigurationFromPath("player.energy", fallback).GetFloat("startEnergy"));
        foreach (var path in new[] { "player.nothing", "player.energy.startEnergy", "", "player..energy" })
            Assert.Same(fallback, c.GetConfigurationFromPath(path, fallback));
        Assert.Throws<InvalidCastException>(() => c.SetValue("player.energy.startEnergy.deeper", 1));
    }

    [Fact]
    public void Every_plain_value_is_stored_or_refused()
    {
        var c = New();
        c.SetValue("enum", DayOfWeek.Friday);
        c.SetValue("double", 1.5);
        Assert.Equal((5, 1.5f), (c.GetInt("enum"), c.GetFloat("double")));
        Assert.Throws<ArgumentException>(() => c.SetValue("date", DateTime.UnixEpoch));
        Assert.False(c.HasValue("date"));
    }

    [Fact]
    public void A_clone_merges_deeply_and_owns_its_lists()
    {
        var tree = New();
        var tags = new[] { "a" };
        var numbers = Enumerable.Range(0, 11).ToArray();
        tree.SetConfiguration("base", New().f("hp", 10).dict("armor", New().f("value", 5).i("type", 1)).sarray("tags", tags).iarray("many", numbers));
        tree.GetConfiguration("base").SetValue("flags", new[] { true, false });
        tree.SetConfiguration("clone", "base", New().dict("armor", New().i("value", 8)).i("extra", 3).i("tags2", 1));

        var clone = tree.GetConfiguration("clone");
        Assert.Equal(["hp", "armor", "tags", "many", "flags", "extra", "tags2"], clone.GetKeys()!);
        Assert.Equal((10f, 3), (clone.GetFloat("hp"), clone.GetInt("extra")));
        var armor = clone.GetConfiguration("armor");
        Assert.Equal((8f, 1), (armor.GetFloat("value"), armor.GetInt("type")));

        tags[0] = "changed";
        Assert.Equal("a", clone.GetStringFromArray("tags", 0));
        var buffer = new int[11];
        Assert.Equal(11, clone.GetIntArray("many", buffer));
        Assert.Equal(numbers, buffer);
        Assert.Equal(2, clone.GetBoolArray("flags", new bool[2]));
    }
}
