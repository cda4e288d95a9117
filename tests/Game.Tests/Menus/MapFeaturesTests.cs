namespace Quellmarch.Game.Tests.Menus;

/// <summary>The map's features, without its scene.</summary>
public sealed class MapFeaturesTests : IDisposable
{
    private readonly List<string> heard = [];
    private readonly SceneObject panels;
    private readonly LevelSelectionFeaturesController controller;

    public MapFeaturesTests()
    {
        GameLoop.Reset();
        panels = new SceneObject("Panels");
        controller = new SceneObject("Map").Add<LevelSelectionFeaturesController>();
        controller.featuresContainers.Add(panels.Transform);
    }

    public void Dispose() => GameLoop.Reset();

    [Fact]
    public void The_map_goes_on_once_when_all_that_applies_is_seen()
    {
        var (slow, quick) = (Add("slow"), Add("quick"));
        Add("later");
        Feature("later").showBeforeCompleteStageAnimations = false;
        controller.Init(isFirstTimeStageCompleted: true);
        controller.OnLevelSelection(isBeforeCompleteStageAnimation: true, () => heard.Add("free"));
        quick.Completed!();
        quick.Completed(); // an event that is raised twice
        Assert.Equal(["show slow", "show quick"], heard);
        slow.Completed!();
        Assert.Equal("free", heard[^1]);

        controller.OnLevelSelection(isBeforeCompleteStageAnimation: true, () => heard.Add("free again")); // all of them have been seen already
        Assert.Equal(["free", "free again"], heard[^2..]);
        controller.isActive = false;
        controller.OnLevelSelection(isBeforeCompleteStageAnimation: false, () => heard.Add("at once"));
        Assert.Equal("at once", heard[^1]);
    }

    [Fact]
    public void Of_a_group_the_first_that_applies_is_shown_and_others_wait_for_it()
    {
        var group = new SceneObject("Group", panels).Add<LevelSelectionFeatureGroup>();
        foreach (var name in new[] { "first", "second" })
        {
            Add(name);
            Feature(name).isChildFeature = true;
            group.features.Add(Feature(name));
        }
        Feature("first").showOnlyOnFirstTimeStageCompleted = true;
        Add("waiting");
        Feature("waiting").dependsOnNotCheckThese.Add(Feature("second"));
        controller.Init(isFirstTimeStageCompleted: false);
        controller.OnLevelSelection(isBeforeCompleteStageAnimation: true, null);
        Assert.Equal(["show second"], heard);
    }

    private static LevelSelectionFeature Feature(string name) => SceneObject.Find(name)!.Get<LevelSelectionFeature>()!;

    private FeatureLook Add(string name)
    {
        var o = new SceneObject(name, panels);
        var look = o.Add<FeatureLook>();
        look.Heard = heard;
        o.Add<LevelSelectionFeature>().showBeforeCompleteStageAnimations = true;
        return look;
    }
}

internal sealed class FeatureLook : LevelSelectionFeatureActionDelegate
{
    public List<string> Heard { get; set; } = [];
    public Action? Completed { get; private set; }

    public override void PlayInit() { }

    public override void PlayShow(Action completed)
    {
        Heard.Add($"show {Object.Name}");
        Completed = completed;
    }

    public override void PlayHide(bool animate) { }
}
