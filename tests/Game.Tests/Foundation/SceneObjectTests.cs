using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Foundation;

public sealed class SceneObjectTests
{
    public SceneObjectTests()
    {
        Log.ErrorsAreFatal = true;
        GameLoop.Reset();
    }

    [Fact]
    public void A_well_known_object_is_found_only_while_it_is_active_and_has_its_name()
    {
        Assert.Null(UniqueGameObjects.GetMainPlayer());
        var player = new SceneObject("Player");
        Assert.Null(UniqueGameObjects.GetMainPlayer());
        var controller = player.Add<PlayerControllerBase>();
        Assert.Same(controller, UniqueGameObjects.GetMainPlayer());
        player.SetActive(false);
        Assert.Null(UniqueGameObjects.GetMainPlayer());
        player.SetActive(true);
        player.Name = "Player 2";
        Assert.Null(UniqueGameObjects.GetMainPlayer());
    }

    [Fact]
    public void A_direct_child_comes_before_a_deeper_one_of_the_same_name()
    {
        var root = new SceneObject("root");
        var (first, second) = (new SceneObject("first", root), new SceneObject("second", root));
        var inSecond = new SceneObject("gun", second).Add<Setting>();
        var inFirst = new SceneObject("gun", first).Add<Setting>();
        Assert.Same(inFirst, root.FindComponentByChildNameRecursively<Setting>("gun"));
        var direct = new SceneObject("gun", root).Add<Setting>();
        Assert.Same(direct, root.FindComponentByChildNameRecursively<Setting>("gun"));
        var all = new List<Setting>();
        root.CollectsComponentsByChildNameRecursively("gun", all);
        Assert.Equal([inFirst, inSecond, direct], all);
    }

    [Fact]
    public void A_singleton_is_made_once()
    {
        var made = GameObjectExtensions.GetSceneSingleton<Setting>("~Settings");
        Assert.Same(made, GameObjectExtensions.GetSceneSingleton<Setting>("~Settings"));
        var added = 0;
        made.Object.AddComponentIfNotExist<Setting>(_ => added++);
        made.Object.AddComponentIfNotExist<HealthBehaviour>(_ => added++);
        Assert.Equal(1, added);
    }

    [Fact]
    public void A_layer_change_passes_by_what_it_must_ignore()
    {
        var root = new SceneObject("root") { Layer = 3 };
        var child = new SceneObject("child", root);
        root.SetLayerRecursively(5, ignoreLayer: 3);
        Assert.Equal((3, 5), (root.Layer, child.Layer));
    }

    [Theory]
    [InlineData(false, 105, 107)]
    [InlineData(true, 103, 100)]
    public void A_placeholder_gives_its_place_to_a_copy(bool useTemplatePosition, float x, float y)
    {
        var template = Template.Build("tower", o => o.Transform.LocalPosition = new Vector3(3, 0, 0));
        var placeholder = Template.Build("placeholder", o =>
        {
            var spawner = o.Add<GameObjectSpawnerBehaviour>();
            (spawner.gameObjectTemplate, spawner.gameObjectName, spawner.useTemplatePosition) = (template, "north tower", useTemplatePosition);
            o.Transform.LocalPosition = new Vector3(5, 7, 0);
        });
        var parent = new SceneObject("parent");
        parent.Transform.Position = new Vector3(100, 100, 0);
        _ = new SceneObject("before", parent);
        var holder = new SceneObject("holder", parent);
        holder.SetActive(false);
        placeholder.Instantiate(holder).Transform.SetParent(parent.Transform, keepWorld: false);
        _ = new SceneObject("after", parent);

        // The placeholder was last when it was created.
        var copy = parent.Transform.Child(2).Object;
        Assert.Equal(("north tower", 4), (copy.Name, parent.Transform.ChildCount));
        Assert.Equal(new Vector3(x, y, 0), copy.Transform.Position);
    }

    [Fact]
    public void A_placeholder_without_template_says_so_and_stays()
    {
        Log.ErrorsAreFatal = false;
        var messages = new List<string>();
        void Listen(LogEntry entry) => messages.Add(entry.Where + ": " + entry.Message);
        Log.Written.Add(Listen);
        var placeholder = new SceneObject("placeholder").Add<GameObjectSpawnerBehaviour>();
        Log.Written.Remove(Listen);
        Assert.Equal(["placeholder: gameObjectTemplate is null"], messages);
        Assert.True(placeholder.Exists);
    }

    [Fact]
    public void A_proxy_hands_its_settings_to_the_copies()
    {
        var template = Template.Build("quad", o => o.Add<Setting>().values.Add(1));
        var proxy = new SceneObject("proxy");
        proxy.Add<GameObjectInstantiatorScript>().originalTemplate = template;
        var setting = proxy.Add<Setting>();
        setting.values.AddRange([7, 8]);
        setting.Enabled = false;
        proxy.Add<HealthBehaviour>();
        proxy.Transform.Position = new Vector3(1, 2, 3);
        proxy.Transform.LocalScale = new Vector3(2);

        var copy = proxy.Instantiate();
        var copied = copy.Get<Setting>()!;
        Assert.Equal(("quad", new Vector3(1, 2, 3), new Vector3(2)), (copy.Name, copy.Transform.Position, copy.Transform.LocalScale));
        Assert.Equal([7, 8], copied.values);
        Assert.NotSame(setting.values, copied.values);
        Assert.Equal((false, 1), (copied.Enabled, copy.Components.Count));
    }

    [Fact]
    public void A_copy_stands_where_the_nested_original_does()
    {
        var parent = new SceneObject("parent");
        parent.Transform.Position = new Vector3(100, 50, 0);
        var child = new SceneObject("child", parent);
        child.Transform.LocalPosition = new Vector3(1, 2, 3);
        Assert.Equal(new Vector3(101, 52, 3), child.Instantiate().Transform.Position);
    }

    [Fact]
    public void Nested_borrowers_get_lists_of_their_own()
    {
        var pool = new TargetListsPool();
        var (a, b) = (pool.GetTemporaryList(), pool.GetTemporaryList());
        Assert.NotSame(a, b);
        a.Add(new SceneObject("target").Add<TargetableBehaviour>());
        pool.ReleaseList(a);
        pool.ReleaseList([]);
        var c = pool.GetTemporaryList();
        Assert.Same(a, c);
        Assert.Empty(c);
        Assert.NotSame(a, pool.GetTemporaryList());
    }

    [Fact]
    public void A_dead_unit_leaves_an_explosion_and_a_wreck()
    {
        var sheet = SpriteCollection.FromSheet("sheet", Texture.White, 1, 1, 1,
            [new SheetEntry("tank", default, default, default, false), new SheetEntry("wreck", default, default, default, false)]);
        var tank = new SceneObject("tank");
        var health = tank.Add<HealthBehaviour>();
        var sprite = new SceneObject("model", tank).Add<Sprite>();
        sprite.SetSprite(sheet, 0);
        var explode = tank.Add<ExplodeWhenDeadBehaviour>();
        (explode.explodeSpriteName, explode.sprite, explode.explosionOffset) = ("wreck", sprite, new Vector3(0, 9, 0));
        explode.explosionTemplate = Template.Build("explosion", _ => { });
        tank.Transform.Position = new Vector3(100, 0, 0);
        GameLoop.Run(1);
        health.EventDeath.Raise(health);
        Assert.Equal((1, new Vector3(100, 9, 0)), (sprite.SpriteIndex, tank.Child("explosion")!.Transform.Position));
    }

    [Fact]
    public void A_memory_warning_is_shown_until_it_is_clicked()
    {
        var panel = Template.Build("toast", o =>
        {
            var toast = o.Add<Toast>();
            (toast.canvasGroup, toast.button, toast.text) = (o.Add<CanvasGroup>(), o.Add<Button>(), o.Add<Label>());
            o.Add<MemoryWarningManager>().toast = toast;
        }).Instantiate();
        var (group, warnings, heard) = (panel.Get<CanvasGroup>()!, panel.Get<MemoryWarningManager>()!, 0);
        warnings.EventMemoryWarning.Add(() => heard++);
        Assert.Equal((0, false), (group.Alpha, group.BlocksPointer));
        warnings.ReceivedMemoryWarning();
        warnings.ReceivedMemoryWarning();
        Assert.Equal(("Received memory warning number 2", 1, 2), (panel.Get<Label>()!.Text, group.Alpha, heard));
        GameLoop.Run(1);
        panel.Get<Button>()!.Click();
        Assert.Equal(0, group.Alpha);
    }

    internal sealed class Setting : Component
    {
        public List<int> values = [];
    }
}
