using Quellmarch.Engine.Content;

namespace Quellmarch.Game.Tests.Settings;

public sealed class JsonConfigurationTests
{
    public JsonConfigurationTests() => GameLoop.Reset();

    private static Configuration Read(string text) => new ConfigurationJSONImpl(text.ToObject());

    [Fact]
    public void A_document_keeps_its_kinds_strictly()
    {
        var c = Read("""{ "int": 2, "float": 2.0, "long": 5000000000, "mixed": [1, 2.5], "block": { "x": 1 } }""");
        Assert.Equal((2, 2f, 7), (c.GetInt("int"), c.GetFloat("int"), c.GetInt("absent", 7)));
        Assert.Throws<InvalidCastException>(() => c.GetInt("float", 0));
        Assert.Throws<InvalidCastException>(() => c.GetFloat("long"));
        Assert.Null(c.GetString("int", "default"));
        Assert.Equal(ConfigurationValueType.Float, c.GetValueType("mixed"));
        Assert.Same(c.GetConfiguration("block"), c.GetConfiguration("block", null));
        Assert.Null(c.GetConfiguration("int").GetKeys());
        Assert.Throws<NotImplementedException>(() => c.SetInt("int", 1));
    }

    [Fact]
    public void A_damaged_document_names_its_file_and_line()
    {
        Assert.Equal(2, ConfigurationFactory.getJsonData(new TextAsset("formations", "{ \"a\": 2 }")).GetProperty("a").GetInt32());
        var mistake = Assert.Throws<System.IO.InvalidDataException>(() => ConfigurationFactory.getJsonData(new TextAsset("formations", "{\n \"a\": }")));
        Assert.StartsWith("formations(2)", mistake.Message);
    }

    [Theory]
    [InlineData(0, 1000)]
    [InlineData(1, 2000)]
    [InlineData(2, 2200.5)]
    [InlineData(9, 2200.5)]
    public void A_level_writes_its_values_into_the_tree(int level, float expected)
    {
        var tree = ConfigurationFactory.createConfiguration();
        tree.SetValue("army_marine.health.health", 1000f);
        tree.SetValue("army_marine.enabled", false);
        var document = Read("""
            {
              "raad_wolf": { "health": { "health": [1] } }, // not in this battle
              "army_marine": { "names": ["a", "b"], "health": { "health": [2000, 2200.5] }, "enabled": [true] },
            }
            """);
        ConfigurationUtils.OverrideConfiguration(tree, document, level);

        var marine = tree.GetConfiguration("army_marine");
        Assert.Equal(expected, marine.GetConfiguration("health").GetFloat("health"));
        Assert.Equal(level > 0, marine.GetBool("enabled", false));
        Assert.False(marine.HasValue("names") || tree.HasValue("raad_wolf"));
    }
}
