using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Battlefield;

public sealed class TagTests
{
    private const string Tag = TagsController.TAG_RESOURCE_SPOTS;

    public TagTests() => GameLoop.Reset();

    private static SceneObject Spot(string name) => Template.Build(name, o =>
    {
        o.Tag = Tag;
        o.Add<TagsScript>();
    }).Instantiate();

    private static string Found()
    {
        var (objects, scripts) = (new List<SceneObject>(), new List<TagsScript>());
        TagsController.CollectObjects(Tag, objects);
        TagsController.CollectObjectsComponents(Tag, scripts);
        return $"{string.Join(" ", objects.Select(o => o.Name))} {scripts.Count}";
    }

    [Fact]
    public void Objects_that_came_before_the_register_are_found_too()
    {
        _ = new SceneObject("plain") { Tag = Tag };
        Assert.Equal("plain 0", Found());
        var (first, second) = (Spot("first"), Spot("second"));
        TagsController.Init();
        Assert.Equal("first second 2", Found());
        first.SetActive(false);
        Assert.Equal("second 1", Found());
        first.SetActive(true);
        second.DestroyNow();
        Assert.Equal("first 1", Found());
        GameLoop.Reset();
        Spot("next scene");
        Assert.Equal("next scene 1", Found());
    }
}
