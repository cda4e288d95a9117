using System.Text;

namespace Quellmarch.Game.Tests.Settings;

public sealed class SettingsTableTests
{
    private static SettingsTable Parse(string text) => SettingsTable.Parse("test.json", Encoding.UTF8.GetBytes(text));

    private static Configuration Build(SettingsTable table)
    {
        var tree = ConfigurationFactory.createConfiguration();
        table.LoadInto(tree);
        return tree;
    }

    [Fact]
    public void The_way_a_number_is_written_says_its_kind()
    {
        var entry = Build(Parse("""
            {
              "unit": { // a comment
                "int": 2, "float": 2.0, "largest": 3.4028235e38, "bool": true, "text": "x",
                "ints": [1, 2], "floats": [1, 2.5], "texts": ["Enemies"], "bools": [true], "empty": [],
                "interval": { "a": 4, "b": 6.5 }, "block": { "a": 1 },
              },
            }
            """)).GetConfiguration("unit");
        Assert.Equal(
            "int Int, float Float, largest Float, bool Bool, text String, ints IntArray, floats FloatArray, texts StringArray, " +
            "bools BoolArray, empty StringArray, interval Interval, block Configuration",
            string.Join(", ", entry.GetKeys()!.Select(key => $"{key} {entry.GetValueType(key)}")));
        Assert.Equal((float.MaxValue, 6.5f), (entry.GetFloat("largest"), entry.GetInterval("interval").b));
        Assert.Equal((0, 0f), (entry.GetIntArray("empty", []), entry.GetFloatFromArray("empty", 2)));
    }

    [Theory]
    [InlineData("{\n \"a\": {},\n \"a\": {}\n}", "test.json(3)")]
    [InlineData("{ \"a\": {\n \"x\": 1,\n \"x\": 2 } }", "test.json(3)")]
    [InlineData("{ \"a\": {\n \"x\": [1, \"2\"] } }", "test.json(2)")]
    [InlineData("{ \"a\": {\n \"x\": null } }", "test.json(2)")]
    [InlineData("{ \"a\":\n 5 }", "test.json(2)")]
    [InlineData("{ \"a\": {\n \"x\" 1 } }", "test.json(2)")]
    [InlineData("{\n \"b\": { \"extends\": \"a\" } }", "test.json(2)")]
    [InlineData("{ \"a\": {}", "test.json(1)")]
    public void A_mistake_is_reported_with_file_and_line(string text, string place) =>
        Assert.StartsWith(place, Assert.Throws<InvalidDataException>(() => Parse(text)).Message);

    [Fact]
    public void An_entry_can_extend_an_earlier_one()
    {
        var tree = Build(Parse("""
            {
              "boss": { "health": { "health": 100.0, "healthMultiplier": 2.0 } },
              "boss_2": { "extends": "boss", "health": { "health": 250.0 }, "new": 1 },
            }
            """));
        var health = tree.GetConfiguration("boss_2").GetConfiguration("health");
        Assert.Equal((250f, 2f), (health.GetFloat("health"), health.GetFloat("healthMultiplier")));
        Assert.Equal(["health", "new"], tree.GetConfiguration("boss_2").GetKeys()!);
    }

    [Fact]
    public void Every_tree_is_independent()
    {
        var table = Parse("""{ "unit": { "list": [1, 2], "interval": { "a": 1, "b": 2 }, "block": { "x": 1 } } }""");
        var first = Build(table).GetConfiguration("unit");
        first.GetConfiguration("block").SetInt("x", 9);
        first.GetInterval("interval").a = 9;

        var second = Build(table).GetConfiguration("unit");
        Assert.Equal((1, 1f), (second.GetConfiguration("block").GetInt("x"), second.GetInterval("interval").a));
    }
}
