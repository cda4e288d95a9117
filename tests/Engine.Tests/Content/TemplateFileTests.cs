using System.Numerics;
using Quellmarch.Engine.Content;

namespace Quellmarch.Engine.Tests.Content;

public sealed class TemplateFileTests
{
    private const string Base = """
        { // a soldier with two weapons
          "tag": "unit", "position": [1, 2],
          "components": [
            { "type": "Soldier", "hits": 5, "damage": { "most": 9 }, "weapon": "Model/Gun", "model": "Model", "weapons": [".:Weapon#left", ".:Weapon#right"] },
            { "type": "Weapon", "id": "left", "shots": 1 },
            { "type": "Weapon", "id": "right", "shots": 2 },
          ],
          "children": [ { "name": "Model", "children": [ { "name": "Gun", "components": [ { "type": "Weapon", "shots": 3 } ] } ] }, { "name": "Shadow" } ],
        }
        """;

    [Fact]
    public void Every_kind_of_field_is_read()
    {
        using var content = new ContentFolder(
            ("templates/bullet", "{}"),
            ("data/ranks/major", """{ "type": "Rank", "stars": 4 }"""),
            ("templates/one", """
            { "components": [ { "type": "Soldier",
              "hits": 7, "speed": 1.5, "label": "a", "brave": true, "day": "Friday", "reach": "Ground, Air", "foot": [1, 2], "aim": [3, 4, 5], "body": [0, 1, 0, 4, 5, 0],
              "color": "#ff0000", "recoil": [[0, 0], [2, 1]], "extra": [ { "least": 3 }, { "most": 4 } ], "grid": [[1], [2, 3]],
              "effect": { "type": "Burn", "seconds": 2 }, "bullet": "bullet", "rank": "ranks/major", "named": "major", "secret": 8 } ] }
            """));
        Assert.Empty(content.Problems());

        var s = Assets.LoadTemplate("one")!.Get<Soldier>()!;

        Assert.Equal((7, 1.5f, "a", true, DayOfWeek.Friday, Reach.Ground | Reach.Air), (s.hits, s.Speed, s.label, s.brave, s.day, s.reach));
        Assert.Equal((new Vector2(1, 2), new Vector3(3, 4, 5), new Color(1, 0, 0)), (s.foot, s.aim, s.color));
        Assert.Equal((new Vector3(-4, -4, 0), new Vector3(4, 6, 0)), (s.body.Min, s.body.Max));
        Assert.Equal(0.5f, s.recoil!.Evaluate(1));
        Assert.Equal([(3, 0), (0, 4)], s.extra.Select(d => (d.least, d.most)));
        Assert.Equal([[1], [2, 3]], s.grid);
        Assert.Equal(2, Assert.IsType<Burn>(s.effect).seconds);
        Assert.Same(Assets.LoadTemplate("bullet"), s.bullet);
        Assert.Equal((4, true, 8), (s.rank!.stars, s.rank.Ready, s.Secret));
        Assert.Same(s.rank, s.named);
    }

    [Fact]
    public void An_extending_template_overrides_what_differs()
    {
        using var content = new ContentFolder(("templates/army/soldier", Base), ("templates/army/ranger", """
            {
              "extends": "army/soldier",
              "components": [
                { "type": "Soldier", "label": "ranger", "damage": { "least": 4 } },
                { "type": "Weapon", "id": "left", "remove": true },
                { "type": "Weapon", "id": "third", "before": "Weapon#right" },
                { "type": "Soldier", "id": "second", "weapons": [".:Weapon#third"] }
              ],
              "children": [ { "name": "Model", "children": [ { "name": "Gun", "remove": true }, { "name": "Gun", "components": [ { "type": "Weapon", "shots": 30 } ] } ] }, { "name": "Hat", "before": "Shadow" } ]
            }
            """));

        var root = Assets.LoadTemplate("army/ranger")!.Root;

        var soldier = root.Get<Soldier>()!;
        Assert.Equal((5, "ranger", 4, 9), (soldier.hits, soldier.label, soldier.damage.least, soldier.damage.most));
        Assert.Equal(30, soldier.weapon!.shots); // paths are followed after all overrides
        Assert.Equal(["Soldier", "Weapon", "Weapon", "Soldier"], Enumerable.Range(0, 4).Select(i => root.Components[i].GetType().Name));
        Assert.Equal(["Model", "Hat", "Shadow"], Enumerable.Range(0, 3).Select(i => root.Transform.Child(i).Object.Name));
        Assert.Equal(("ranger", "unit", new Vector3(1, 2, 0)), (root.Name, root.Tag, root.Transform.LocalPosition));
        Assert.Equal(["templates/army/soldier.json(4): ranger (Soldier): weapons[0]: \"ranger\" has no Weapon#left that is a Weapon (in templates/army/ranger.json)"], content.Problems());
    }

    [Fact]
    public void A_placed_template_keeps_its_own_paths()
    {
        using var content = new ContentFolder(("templates/soldier", Base), ("templates/squad", """
            { "components": [ { "type": "Soldier", "weapon": "First/Model/Gun" } ],
              "children": [
                { "name": "First", "extends": "soldier" },
                { "name": "Second", "extends": "soldier", "components": [ { "type": "Soldier", "model": "First" } ] } ] }
            """));
        Assert.Empty(content.Problems());

        var squad = Assets.LoadTemplate("squad")!.Instantiate();

        var (first, second) = (squad.Child("First")!, squad.Child("Second")!);
        Assert.Same(first.Child("Model/Gun")!.Get<Weapon>(), squad.Get<Soldier>()!.weapon);
        Assert.Same(second.Child("Model/Gun")!.Get<Weapon>(), second.Get<Soldier>()!.weapon);
        Assert.Same(first, second.Get<Soldier>()!.model);
        Assert.Same(first.Child("Model"), first.Get<Soldier>()!.model);
    }

    [Fact]
    public void A_method_is_called_on_the_copy_s_own_component()
    {
        using var content = new ContentFolder(("templates/a", """
            { "components": [ { "type": "Soldier", "onHit": { "object": "Gun", "component": "Weapon", "method": "Fire", "argument": 3 } },
                              { "type": "Soldier", "id": "b", "onHit": { "object": "Gun", "component": "Weapon", "method": "IsEmpty" } } ],
              "children": [ { "name": "Gun", "components": [ { "type": "Weapon", "_id": 6 } ] } ] }
            """));
        Assert.Empty(content.Problems());
        var template = Assets.LoadTemplate("a")!;
        var copy = template.Instantiate();
        var weapon = copy.Child("Gun")!.Get<Weapon>()!;
        var isEmpty = ((Soldier)copy.Components[1]).onHit!;

        Assert.True(isEmpty.Call());
        copy.Get<Soldier>()!.onHit!.Call();

        Assert.Equal((3, 6), (weapon.shots, weapon.id));
        Assert.False(isEmpty.Call());
        Assert.Equal(0, template.Root.Child("Gun")!.Get<Weapon>()!.shots);
        weapon.DestroyNow();
        Assert.False(isEmpty.CanCall);
    }

    [Fact]
    public void Content_can_also_name_properties_static_methods_and_those_that_a_static_class_adds()
    {
        string[] calls =
        [
            """["Gun:Weapon.Jammed", true]""", "\"Gun:Weapon.Jammed\"", """["Gun:Weapon.IsQuiet", "street"]""", "\"Gun:Weapon.Unload\"",
            """["Gun:Weapon.Number", 8]""",
        ];
        var components = calls.Select(static (call, i) => $$"""{ "type": "Soldier", "id": "{{i}}", "onHit": {{call}} }""");
        using var content = new ContentFolder(("templates/a", $$"""
            { "components": [ {{string.Join(", ", components)}} ], "children": [ { "name": "Gun", "components": [ { "type": "Weapon", "shots": 3 } ] } ] }
            """));
        Assert.Empty(content.Problems());
        var copy = Assets.LoadTemplate("a")!.Instantiate();

        var soldiers = new List<Soldier>();
        copy.GetAll(soldiers);

        Assert.Equal([true, true, false, true, true], soldiers.Select(static soldier => soldier.onHit!.Call()));
        var weapon = copy.Child("Gun")!.Get<Weapon>()!;
        Assert.Equal((0, 8), (weapon.shots, weapon.id));
    }

    [Fact]
    public void Data_assets_extend_each_other_and_are_copied_before_a_change()
    {
        using var content = new ContentFolder(
            ("data/captain", """{ "type": "Rank", "stars": 3, "next": "major" }"""),
            ("data/major", """{ "extends": "captain", "stars": 4 }"""));
        Assert.Empty(content.Problems());

        var major = Assets.Load<Rank>("any pack", "Some/Folder/major")!;
        var copy = DataAsset.Copy(major);
        copy.stars = 5;

        Assert.Equal((4, "major", true), (major.stars, major.Name, copy.Ready));
        Assert.Same(major, major.next);
        Assert.Null(Assets.Load<Rank>("", "general"));
    }
}
