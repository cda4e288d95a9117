namespace Quellmarch.Engine.Tests;

public sealed class LifecycleTests : EngineTest
{
    public LifecycleTests() => Probe.Take();

    [Fact]
    public void A_scene_is_created_pass_by_pass_in_order_of_the_numbers()
    {
        SceneObject? seen = null;
        Scenes.Register("two", () =>
        {
            new SceneObject("a").Add<Probe>().During = call => { if (call == "create") seen = SceneObject.Find("b"); };
            new SceneObject("b").Add<EarlyProbe>();
        });
        Scenes.Load("two");
        GameLoop.Run(1);

        Assert.Equal("b:create a:create b:assembled a:assembled b:enable a:enable b:start a:start", Probe.Take());
        Assert.Equal("b", seen!.Name);
        GameLoop.Run(2);
        Assert.Equal("b:physics a:physics b:frame a:frame b:late a:late b:frame a:frame b:late a:late", Probe.Take());
    }

    [Fact]
    public void An_inactive_object_is_created_at_its_first_activation()
    {
        var template = Template.Build("t", o =>
        {
            o.Add<Probe>();
            new SceneObject("child", o).Add<Probe>();
            o.SetActive(false);
        });
        var copy = template.Instantiate();
        Assert.Equal("", Probe.Take());
        copy.SetActive(true);
        Assert.Equal("t:create child:create t:assembled child:assembled t:enable child:enable", Probe.Take());
        copy.SetActive(false);
        copy.SetActive(true);
        Assert.Equal("t:disable child:disable t:enable child:enable", Probe.Take());
    }

    [Fact]
    public void A_component_added_during_creation_is_carried_along()
    {
        var template = Template.Build("t", o =>
        {
            o.Add<Probe>().label = "first";
            o.Add<Adder>();
        });
        template.Instantiate();
        Assert.Equal("first:create t:create first:assembled t:assembled first:enable t:enable", Probe.Take());
    }

    [Fact]
    public void What_switches_itself_off_while_created_is_not_enabled()
    {
        var o = new SceneObject("o");
        o.SetActive(false);
        o.Add<Probe>().During = call => { if (call == "create") o.SetActive(false); };
        o.SetActive(true);
        GameLoop.Run(3);
        Assert.Equal("o:create o:assembled", Probe.Take());
    }

    [Fact]
    public void Destroyed_objects_are_found_until_the_end_of_the_frame_but_get_no_steps()
    {
        var o = new SceneObject("o");
        var probe = o.Add<Probe>();
        Scene("killer").Add<Probe>().During = call =>
        {
            if (call != "frame" || o == null) return;
            o.Destroy();
            Assert.Same(o, SceneObject.Find("o"));
        };
        GameLoop.Run(1);
        Assert.True(o == null && probe == null && SceneObject.Find("o") == null);
        Assert.DoesNotContain("o:late", Probe.Calls);
        Assert.Equal(["o:disable", "o:destroy"], Probe.Calls[^2..]);
    }

    [Fact]
    public void A_step_joins_the_next_pass_and_ends_at_once()
    {
        Probe? late = null;
        var first = Scene("first").Add<Probe>();
        var second = Scene("second").Add<Probe>();
        first.During = call =>
        {
            if (call != "frame" || late != null) return;
            late = Scene("third").Add<Probe>();
            second.Enabled = false;
        };
        GameLoop.Run(1);
        Assert.Equal("first:create first:assembled first:enable second:create second:assembled second:enable first:start second:start " +
            "first:frame third:create third:assembled third:enable second:disable third:start first:late third:late", Probe.Take());
    }

    [Fact]
    public void A_failing_callback_is_logged_with_its_object_and_the_others_go_on()
    {
        Log.ErrorsAreFatal = false;
        Log.ConsoleLevel = (LogLevel)9;
        var bad = Scene("bad").Add<Probe>();
        bad.During = call => { if (call == "frame") throw new InvalidOperationException("broken"); };
        Scene("good").Add<Probe>();
        GameLoop.Run(1);
        Log.ConsoleLevel = LogLevel.Warning;
        Assert.Contains("good:frame", Probe.Calls);
        Assert.Equal(("broken", "bad (Probe)"), (Logged.Single().Message, Logged.Single().Where));
        Assert.True(bad.Enabled);
    }

    [Fact]
    public void A_start_comes_before_calls_and_tweens_of_the_same_frame()
    {
        Scene("maker").Add<Probe>().During = call =>
        {
            if (call != "frame" || SceneObject.Find("made") != null) return;
            var made = Scene("made").Add<Probe>();
            Work.Call(made, 0, Probe.Calls.Add, "call");
        };
        GameLoop.Run(1);
        Assert.EndsWith("made:enable made:start call maker:late made:late", Probe.Take());
    }

    [Fact]
    public void A_scene_that_fails_half_way_shows_what_stands()
    {
        Log.ErrorsAreFatal = false;
        Log.ConsoleLevel = (LogLevel)9;
        Scenes.Register("half", () =>
        {
            Scene("made");
            throw new InvalidOperationException("broken");
        });
        var load = Scenes.LoadOverFrames("half");
        GameLoop.Run(2);
        Log.ConsoleLevel = LogLevel.Warning;
        Assert.Equal("broken", Logged.Single().Message);
        Assert.True(load.IsDone && SceneObject.Find("made") != null);
    }

    [Fact]
    public void A_scene_can_be_added_to_the_running_one()
    {
        Scenes.Register("stage", () => Scene("stage"));
        Scenes.Register("hud", () => Scene("hud").Add<Probe>());
        Scenes.Load("stage");
        Scenes.Load("hud", add: true);
        var hear = (string name) => Probe.Calls.Add("loaded " + name);
        Scenes.Loaded.Add(hear);
        GameLoop.Run(1);
        Scenes.Loaded.Remove(hear);
        Assert.Equal("loaded stage hud:create hud:assembled hud:enable loaded hud hud:start", Probe.Take());
        Assert.True(SceneObject.Find("stage") != null && Scenes.ActiveName == "stage");
    }

    [Fact]
    public void A_scene_change_leaves_kept_objects_alone()
    {
        Scene("kept").KeepAcrossScenes();
        Scene("lost");
        Scenes.Register("empty", () => { });
        Scenes.Load("empty");
        GameLoop.Run(1);
        Assert.True(SceneObject.Find("kept") != null && SceneObject.Find("lost") == null);
    }

    private static SceneObject Scene(string name) => new(name);

    internal sealed class Adder : Component
    {
        protected override void OnCreate() => Object.Add<Probe>();
    }
}
