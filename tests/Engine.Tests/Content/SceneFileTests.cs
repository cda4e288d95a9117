using Quellmarch.Engine.Content;

namespace Quellmarch.Engine.Tests.Content;

public sealed class SceneFileTests
{
    private const string Scene = """
        [
          { "name": "Camp", "components": [ { "type": "Soldier", "weapon": "Yard/Gun", "model": "Yard" } ] },
          { "name": "Yard", "position": [5, 6], "children": [ { "name": "Gun", "components": [ { "type": "Weapon", "shots": 2 } ] } ] },
          { "extends": "guard", "active": false }
        ]
        """;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_scene_loads_with_references_between_its_trees(bool overFrames)
    {
        using var content = new ContentFolder(("scenes/camp", Scene), ("templates/guard", """{ "components": [ { "type": "Weapon" } ] }"""));
        Assert.Empty(content.Problems());

        var load = overFrames ? Scenes.LoadOverFrames("camp") : Scenes.Load("camp");
        for (var i = 0; i < 100 && !load.IsDone; i++) GameLoop.Run(1);

        var soldier = SceneObject.FindFirst<Soldier>()!;
        Assert.Equal(("camp", 1), (Scenes.ActiveName, load.Progress));
        Assert.Same(SceneObject.Find("Yard"), soldier.model);
        Assert.Equal(2, soldier.weapon!.shots);
        Assert.Null(SceneObject.Find("guard"));
    }

    [Fact]
    public void Another_file_says_more_about_a_scene()
    {
        SceneParts.Add("notes", (notes, _, _) => notes);
        using var content = new ContentFolder(("scenes/camp", Scene), ("notes/camp", """
            [ { "name": "Yard", "children": [ { "name": "Tent", "components": [
              { "type": "Soldier", "damage": 5, "weapon": "Gun", "onHit": ["Yard/Gun:Weapon.Fire", 3] },
              { "type": "Soldier", "id": "second", "onHit": "Gun:Weapon.IsEmpty", "model": "Camp" } ] } ] } ]
            """), ("templates/guard", "{}"), ("notes/lost", "[]"));
        Assert.Equal(["notes/lost.json: there is no scene \"lost\""], content.Problems());

        Scenes.Load("camp");
        GameLoop.Run(1);
        var soldier = SceneObject.Find("Tent")!.Get<Soldier>()!;
        soldier.onHit!.Call();
        Assert.Equal((5, 2, 5), (soldier.damage.least, soldier.damage.most, soldier.weapon!.shots));
        Assert.Equal(new(5, 6, 0), SceneObject.Find("Yard")!.Transform.Position);
    }

    [Fact]
    public void A_name_that_several_objects_have_needs_a_path()
    {
        using var content = new ContentFolder(("scenes/camp", """
            [ { "name": "A", "children": [ { "name": "Gun" } ] }, { "name": "B", "children": [ { "name": "Gun" } ] },
            { "name": "C", "components": [ { "type": "Soldier", "model": "Gun" } ] } ]
            """));
        Assert.Equal(["scenes/camp.json(2): C (Soldier): model: several objects are called \"Gun\": say which by its path"], content.Problems());
    }

    [Fact]
    public void A_large_scene_takes_the_same_frames_on_every_machine()
    {
        var trees = string.Join(',', Enumerable.Repeat("""{ "name": "Tent", "components": [ { "type": "Weapon" } ] }""", 150));
        using var content = new ContentFolder(("scenes/town", $"[{trees}]"));
        var load = Scenes.LoadOverFrames("town");
        GameLoop.Run(2);
        Assert.Equal((false, 2 / 3f), (load.IsDone, load.Progress));
        GameLoop.Run(1);
        Assert.True(load.IsDone);
    }

    [Fact]
    public void Assets_load_over_frames_with_progress()
    {
        using var content = new ContentFolder(Enumerable.Range(0, 9).Select(i => ($"data/r{i}", $$"""{ "type": "Rank", "stars": {{i}} }""")).ToArray());
        var load = Assets.LoadOverFrames<Rank>("", [.. Enumerable.Range(0, 9).Select(i => $"r{i}"), "missing"]);
        Assert.Equal(0, load.Progress);
        GameLoop.Run(1);
        Assert.InRange(load.Progress, 0.1f, 0.9f);
        GameLoop.Run(5);
        Assert.True(load.IsDone);
        Assert.Equal([0, 1, 2, 3, 4, 5, 6, 7, 8, null], load.Loaded.Select(r => r?.stars));
    }

    [Fact]
    public void Texts_are_found_by_path_and_by_folder()
    {
        using var content = new ContentFolder(("texts/languages/en", "Hello"), ("texts/languages/de", "Hallo"), ("texts/other", ""));
        Assets.TextFolders.Insert(0, Path.Combine(content.Root, "texts"));
        try
        {
            Assert.Equal("Hello", Assets.LoadText("languages/en")!.Text);
            Assert.Null(Assets.LoadText("languages/fr"));
            Assert.Equal(["Hallo", "Hello"], Assets.LoadTexts("languages").Select(t => t.Text));
            Assert.Empty(Assets.LoadTexts("nowhere"));
        }
        finally { Assets.TextFolders.RemoveAt(0); }
    }
}
