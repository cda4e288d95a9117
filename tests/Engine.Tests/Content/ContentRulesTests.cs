using Quellmarch.Engine.Content;

namespace Quellmarch.Engine.Tests.Content;

/// <summary>Checks of content that go beyond the types of fields, and what the game does with a damaged component.</summary>
public sealed class ContentRulesTests
{
    private const string Yard = """
        [
          { "name": "Gate" },
          { "name": "Guard", "components": [{ "type": "Watchman",
            "post": "Gate",
            "strength": 3,
            "alarm": ["Guard:Watchman.Call", "Gate"] }] }
        ]
        """;

    [Theory]
    [InlineData("\"post\": \"Gate\"", "\"post\": \"Gaet\"", "(4): Guard (Watchman): post: there is no object \"Gaet\"")]
    [InlineData(", \"Gate\"]", ", \"Gaet\"]", "(6): Guard (Watchman): alarm.argument: there is no object \"Gaet\"")]
    [InlineData("\"name\": \"Gate\"", "\"name\": \"Door\"", "(3): Guard (Watchman): there is no object \"Gate\"")]
    [InlineData("\"strength\": 3", "\"strength\": 9", "(5): Guard (Watchman): strength: too strong for 2 trees")]
    public void Names_in_the_scene_and_rules_of_the_game_are_checked(string right, string wrong, string problem)
    {
        var rules = new ContentRules();
        rules.Add<Watchman>((guard, review) =>
        {
            if (guard.strength > 5) review.Report($"too strong for {review.Trees.Count} trees", "strength");
        });
        using var content = new ContentFolder(("scenes/yard", Yard));
        Assert.Empty(ContentCheck.Run(content.Root, rules));
        using var damaged = new ContentFolder(("scenes/yard", Yard.Replace(right, wrong)));
        Assert.Contains("scenes/yard.json" + problem, ContentCheck.Run(damaged.Root, rules).Select(p => p.ToString()));
    }

    [Fact]
    public void A_damaged_one_that_would_do_harm_is_off()
    {
        using var content = new ContentFolder(("scenes/yard", Yard.Replace("3,", "\"three\",")));
        Scenes.Load("yard");
        GameLoop.Run(1);
        Assert.False(SceneObject.Find("Guard")!.Get<Watchman>()!.Enabled);
    }

    [OffWhenDamaged]
    internal sealed class Watchman : Component
    {
        [NameOf(NameOfAttribute.SceneObject)] private const string Home = "Gate";

        [NameOf(NameOfAttribute.SceneObject)] public string post = "";
        public int strength;
        public MethodReference? alarm;

        public static string Place => Home;

        public void Call([NameOf(NameOfAttribute.SceneObject)] string name) => post = name;
    }
}
