using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Game.Tests.Windows;

public sealed class TooltipTests
{
    private static readonly Vector2 middle = new(512, 384);

    private readonly Canvas canvas;

    public TooltipTests()
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        Screen.Resize(1024, 768);
        Localization.SwitchLanguage("en_US");
        canvas = Widgets.Canvas("Canvas");
    }

    [Fact]
    public void A_tap_elsewhere_sends_it_away_and_one_on_what_it_explains_does_not()
    {
        var upgrade = Widgets.Button(canvas, "Upgrade", Tone.Green, 0, 0, 100, 50);
        var tooltip = Open(new() { title = "Hoorah!", description = "More armor.", extra = "" });
        tooltip.Explain(upgrade.Object);
        Assert.False(tooltip.extraText!.Object.ActiveSelf);
        Click(middle);
        Assert.True(tooltip.Object.ActiveSelf);
        Click(new Vector2(20, 20));
        Assert.False(tooltip.Object.ActiveSelf);
    }

    [Fact]
    public void It_goes_by_itself_when_its_time_is_over()
    {
        var tooltip = Open(new() { description = "Soon gone.", ttl = 1 });
        GameLoop.RunSeconds(0.5);
        Assert.True(tooltip.Object.ActiveSelf);
        GameLoop.RunSeconds(1);
        Assert.False(tooltip.Object.ActiveSelf);
    }

    [Fact]
    public void An_upgrade_is_described_at_its_level_or_the_last_one_with_a_text()
    {
        var shared = new SceneObject(SharedViewDataScript.SharedViewDataId).Add<SharedViewDataScript>();
        shared.upgradesConfiguration = Assets.Load<UpgradesConfigurationDataAsset>("", "UpgradesConfigurationData")!;
        Dictionary<string, string> place = new() { ["relativePosition"] = "left", ["relativeHorizontalPosition"] = "top" };
        var data = TooltipData.GetUpgradesTooltipData("upgrade_army_marine_hoorah", 7, place);
        Assert.Equal(("Hoorah!", "upgrade_hoorah", null), (data.title, data.icon, data.extra));
        Assert.StartsWith("Rangers", data.description);
        Assert.Equal(TooltipData.RelativeHorizontalPosition.top, data.relativeHorizontalPos);
    }

    private static void Click(Vector2 place)
    {
        InputFeed.Click(place);
        GameLoop.RunSeconds(0.3);
    }

    private TooltipScript Open(TooltipData data)
    {
        var tooltip = Assets.LoadTemplate("windows/tooltip")!.Instantiate(canvas.Object).Get<TooltipScript>()!;
        tooltip.Show(data);
        GameLoop.RunSeconds(0.3);
        return tooltip;
    }
}
