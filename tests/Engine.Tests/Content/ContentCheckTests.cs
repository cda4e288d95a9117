using Quellmarch.Engine.Content;

namespace Quellmarch.Engine.Tests.Content;

public sealed class ContentCheckTests
{
    // Each is on the second line of templates/x.json, as the only component.
    [Theory]
    [InlineData("\"type\": \"Soldat\"", "x: there is no component \"Soldat\"")]
    [InlineData("\"type\": \"Faulty\"", "x: Faulty can't be made: no luck")]
    [InlineData("\"type\": \"Soldier\", \"effect\": { \"type\": \"Misfire\" }", "x (Soldier): effect: no luck")]
    [InlineData("\"type\": \"Soldier\", \"hit\": 3", "x (Soldier): hit: Soldier has no such field")]
    [InlineData("\"type\": \"Soldier\", \"Hits\": 3", "x (Soldier): Hits: Soldier has no such field; did you mean \"hits\"?")]
    [InlineData("\"type\": \"Soldier\", \"hits\": 3, \"hits\": 4", "hits: this key stands here twice")]
    [InlineData("\"type\": \"Soldier\", \"hits\": 1.5", "x (Soldier): hits: a whole number belongs here, not 1.5")]
    [InlineData("\"type\": \"Soldier\", \"label\": 1", "x (Soldier): label: a text belongs here, not 1")]
    [InlineData("\"type\": \"Soldier\", \"reach\": \"Sea\"", "x (Soldier): reach: one of None, Ground, Air belongs here, not \"Sea\"")]
    [InlineData("\"type\": \"Soldier\", \"damage\": { \"most\": \"a\" }", "x (Soldier): damage.most: a whole number belongs here, not \"a\"")]
    [InlineData("\"type\": \"Soldier\", \"extra\": [ {}, { \"x\": 1 } ]", "x (Soldier): extra[1].x: Damage has no such field")]
    [InlineData("\"type\": \"Soldier\", \"effect\": { \"type\": \"Freeze\" }", "x (Soldier): effect: there is no IEffect \"Freeze\"")]
    [InlineData("\"type\": \"Soldier\", \"model\": \"Model\"", "x (Soldier): model: there is no object \"Model\"")]
    [InlineData("\"type\": \"Soldier\", \"weapon\": \".\"", "x (Soldier): weapon: \"x\" has no Weapon")]
    [InlineData("\"type\": \"Soldier\", \"bullet\": \"none\"", "x (Soldier): bullet: there is no template \"none\"")]
    [InlineData("\"type\": \"Soldier\", \"arms\": [\"x\"]", "x (Soldier): arms: the template \"x\" has no Weapon")]
    [InlineData("\"type\": \"Soldier\", \"rank\": \"none\"", "x (Soldier): rank: there is no Rank \"none\"")]
    [InlineData("\"type\": \"Soldier\", \"clip\": \"dance\"", "x (Soldier): clip: there is no clip \"dance\"")]
    [InlineData("\"type\": \"Soldier\", \"onHit\": { \"component\": \"Soldier\", \"method\": \"Dance\" }",
        "x (Soldier): onHit: Soldier has no public method \"Dance\"")]
    [InlineData("\"type\": \"Gunner\"", "x: Gunner needs a Weapon beside it")]
    [InlineData("\"type\": \"Demanding\"", "x (Demanding): weapon: must be set (Weapon)")]
    [InlineData("\"type\": \"Demanding\", \"weapon\": null", "x (Demanding): weapon: must be set (Weapon)")]
    [InlineData("\"type\": \"Soldier\" }, { \"type\": \"Soldier\"", "x: Soldier stands here twice; two of a type need ids")]
    [InlineData("\"type\": \"Soldier\", \"remove\": true", "x: there is no Soldier to remove")]
    public void A_mistake_is_named_with_its_place(string component, string problem)
    {
        ContentNames.Check("clip", name => name == "walk");
        using var content = new ContentFolder(("templates/x", $"{{ \"components\": [\n{{ {component} }} ] }}"));
        Assert.Equal([$"templates/x.json(2): {problem}"], content.Problems());
    }

    [Fact]
    public void All_mistakes_come_in_one_run_and_the_rest_is_loaded()
    {
        using var content = new ContentFolder(
            ("templates/a",
                "{ \"components\": [ { \"type\": \"Soldier\",\n\"hits\": \"many\",\n\"label\": \"kept\",\n\"speed\": \"fast\" } ], \"colour\": 1 }"),
            ("templates/broken", "{ \"components\":\n\n oops }"),
            ("templates/ring", "{ \"extends\": \"ring\" }"),
            ("data/none", "{ \"type\": \"Soldier\" }"),
            ("scenes/s", "[ { \"extends\": \"missing\" } ]"));

        Assert.Equal(
        [
            "data/none.json(1): none: type: there is no data asset class \"Soldier\"",
            "scenes/s.json(1): missing: extends: there is no template \"missing\"",
            "templates/a.json(2): a (Soldier): hits: a whole number belongs here, not \"many\"",
            "templates/a.json(4): a: colour: unknown key of an object",
            "templates/a.json(4): a (Soldier): speed: a number belongs here, not \"fast\"",
            "templates/broken.json(3): 'o' is an invalid start of a value.",
            "templates/ring.json(1): ring: extends: \"ring\" can't be extended: it is damaged or extends this one",
        ], content.Problems());
        Assert.Equal((10, "kept"), (Assets.LoadTemplate("a")!.Get<Soldier>()!.hits, Assets.LoadTemplate("a")!.Get<Soldier>()!.label));
        Assert.NotNull(Assets.LoadTemplate("broken")!.Instantiate());
    }

    [Fact]
    public void A_mistake_of_a_template_is_told_once_and_not_for_all_who_use_it()
    {
        using var content = new ContentFolder(
            ("templates/a", """{ "components": [ { "type": "Soldier", "hits": "many" } ] }"""),
            ("templates/b", """{ "extends": "a" }"""),
            ("scenes/s", """[ { "extends": "a" }, { "extends": "b" } ]"""));
        Assert.Equal(["templates/a.json(1): a (Soldier): hits: a whole number belongs here, not \"many\""], content.Problems());
    }

    [Fact]
    public void What_is_only_there_to_be_extended_may_lack_what_must_be_set()
    {
        using var content = new ContentFolder(
            ("templates/base", """{ "abstract": true, "components": [ { "type": "Demanding" } ] }"""),
            ("templates/good", """{ "extends": "base", "components": [ { "type": "Demanding", "weapon": "." }, { "type": "Weapon" } ] }"""),
            ("templates/bad", """{ "extends": "base" }"""));
        Assert.Equal(["templates/base.json(1): bad (Demanding): weapon: must be set (Weapon) (in templates/bad.json)"], content.Problems());
    }
}
