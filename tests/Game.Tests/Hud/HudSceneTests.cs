using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>Uses the HUD over a battle with mouse and keys.</summary>
public sealed class HudSceneTests : HudTest
{
    private static readonly string[] panels =
    [
        "ResourcesView/Model/Energy", "ResourcesView/Model/CommandPoints",
        "TimerView/Model/Plate", "NotificationsView/Model/Banner", "ObjectivesView/Model/Panel", "PauseView/Model/PauseButton",
        "HeroPortrait/Model/Portrait", "HeroPortrait/Model/Life", "HeroPortrait/Model/Power 1", "HeroPortrait/Model/Power 2",
        "HudInapps/Model/Dropgun",
    ];

    private readonly SceneObject canvas;

    public HudSceneTests()
    {
        canvas = UniqueGameObjects.GetGameCanvas()!;
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(1280, 720)]
    [InlineData(1920, 1080)]
    [InlineData(2560, 1080)]
    public void Nothing_overlaps_and_nothing_leaves_the_window(int width, int height)
    {
        Screen.Resize(width, height);
        GameLoop.Run(2);
        var areas = panels.Select(path => (Path: path, Area: AreaOf(canvas.Child(path)!.Get<RectTransform>()!)))
            .Concat(UniqueGameObjects.GetPowersUI()!.PowerupsViews.Select((view, slot) => (Path: $"power {slot}", Area: AreaOf(view.Get<RectTransform>()!))))
            .ToList();
        Assert.All(areas, panel => Assert.True(panel.Area is { X: >= 0, Y: >= 0 } && panel.Area.Right <= Screen.Width && panel.Area.Top <= Screen.Height));
        foreach (var (path, area) in areas)
            Assert.All(areas.Where(other => other.Path != path), other => Assert.False(area.Overlaps(other.Area), $"{path} and {other.Path}"));
    }

    [Theory]
    [InlineData(0, "150/150")]
    [InlineData(20, "170/150")] // from a find
    public void The_panel_tells_energy_and_what_fits(float surplus, string text)
    {
        var energy = UniqueGameObjects.GetMainPlayerEnergy()!;
        energy.SetTotalEnergy(150);
        energy.SetCurrentEnergy(150 + surplus);
        GameLoop.Run(3);
        Assert.Equal(text, canvas.Child("ResourcesView/Model/Energy/Number")!.Get<Label>()!.Text);
    }

    [Fact]
    public void Nothing_is_pressed_by_mistake_while_the_panels_slide()
    {
        var hud = UniqueGameObjects.GetGameHud()!;
        var pause = canvas.Child("PauseView/Model/PauseButton")!.Get<Button>()!;
        hud.Hide(animate: true);
        GameLoop.RunSeconds(1);
        hud.Show();
        GameLoop.RunSeconds(0.35); // almost there
        Click(pause);
        Assert.False(GamePause.Instance.IsPaused());
        GameLoop.RunSeconds(0.5);
        Click(pause);
        Assert.True(GamePause.Instance.IsPaused());
    }

    [Theory]
    [InlineData("TimerView/Model/Plate", Key.Mouse0, true)]
    [InlineData("ResourcesView/Model/CommandPoints", Key.Mouse0, true)] // though it explains itself to the pointer
    [InlineData("HeroPortrait/Model/Life", Key.Mouse0, true)]
    [InlineData("HeroPortrait/Model/Life", Key.Mouse1, true)]
    [InlineData("PauseView/Model/PauseButton", Key.Mouse0, false)]
    [InlineData("PauseView/Model/PauseButton", Key.Mouse1, true)]
    [InlineData("HeroPortrait/Blocker", Key.Mouse0, false)]
    public void What_a_panel_does_not_use_reaches_the_battle_behind_it(string path, Key button, bool reaches)
    {
        var panel = canvas.Child(path)!;
        panel.SetActive(true);
        InputFeed.MovePointer(AreaOf(panel.Get<RectTransform>()!).Center);
        GameLoop.Run(1);
        InputFeed.Press(button);
        GameLoop.Run(1);
        Assert.Equal(reaches, UniqueGameObjects.GetInputManager()!.GetTouchBehavioursForFinger(button - Key.Mouse0)!.Count > 0);
    }

    [Fact]
    public void It_slides_away_in_a_pause_and_everything_goes_on_behind_it()
    {
        var (hud, power) = (UniqueGameObjects.GetGameHud()!, UniqueGameObjects.GetPowersUI()!.GetPowerView(0)!);
        Click(power);
        ClickGround(860, 420);
        Click(canvas.Child("PauseView/Model/PauseButton")!.Get<Button>()!);
        Assert.True(GamePause.Instance.IsPaused());
        hud.Hide(animate: true);
        GameLoop.RunSeconds(0.3);
        Assert.True(AreaOf(power.Get<RectTransform>()!).Top < 0);
        Assert.False(power.GetPower()!.IsReady());
        InputFeed.Tap(Key.Escape); // closes the options
        GameLoop.RunSeconds(3);
        hud.Show();
        GameLoop.RunSeconds(1);
        Click(power);
        Assert.True(power.IsSelected);
        Assert.Empty(complaints);
    }
}
