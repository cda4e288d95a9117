using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Squads;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>Uses the HUD over a battle with mouse and keys.</summary>
public sealed class HudSceneTests : HudTest
{
    private static readonly string[] panels =
    [
        "ResourcesView/Model/Energy", "ResourcesView/Model/CommandPoints",
        "TimerView/Model/Plate", "NotificationsView/Model/Banner", "PauseView/Model/PauseButton",
        "HeroPortrait/Model/Portrait", "HeroPortrait/Model/Life", "HeroPortrait/Model/Power 1", "HeroPortrait/Model/Power 2",
        "HudInapps/Model/Dropgun",
    ];

    private readonly SceneObject canvas;
    private readonly PlayerEnergyScript energy;

    public HudSceneTests()
    {
        canvas = UniqueGameObjects.GetGameCanvas()!;
        energy = UniqueGameObjects.GetMainPlayerEnergy()!;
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
            .Concat(UniqueGameObjects.GetPowersUI()!.PowerupsViews.Select((view, slot) => (Path: $"power {slot}", Area: AreaOf(view.Get<RectTransform>()!)))).ToList();
        Assert.All(areas, panel => Assert.True(panel.Area is { X: >= 0, Y: >= 0 } && panel.Area.Right <= Screen.Width && panel.Area.Top <= Screen.Height));
        foreach (var (path, area) in areas)
            Assert.All(areas.Where(other => other.Path != path), other => Assert.False(area.Overlaps(other.Area), $"{path} and {other.Path}"));
    }

    [Fact]
    public void Two_presses_or_one_key_build_a_tower_and_what_is_too_dear_is_refused()
    {
        var site = SceneObject.Find("West site")!;
        var ring = OpenRing(site);
        energy.SetCurrentEnergy(100);
        ClickButton(ring, "Minigun tower");
        Assert.Equal(100, energy.GetCurrentEnergy());
        ClickButton(ring, "Rocket tower"); // another one: nothing is bought by two first presses
        ClickButton(ring, "Rocket tower");
        Assert.Equal((100, true), (energy.GetCurrentEnergy(), ring.IsShowing()));
        ClickButton(ring, "Minigun tower");
        ClickButton(ring, "Minigun tower");
        Assert.Equal((60, false), (energy.GetCurrentEnergy(), ring.IsShowing()));

        var tower = OpenRing(site);
        Assert.NotSame(ring, tower);
        Assert.Equal(3, tower.GetVisibleButtonCount());
        InputFeed.Tap(Key.Alpha3);
        GameLoop.Run(2);
        Assert.Equal(80, energy.GetCurrentEnergy());
        Assert.Same(ring, OpenRing(site));
        Assert.Empty(complaints);
    }

    [Fact]
    public void It_slides_away_in_a_pause_and_everything_goes_on_behind_it()
    {
        var (hud, power) = (UniqueGameObjects.GetGameHud()!, UniqueGameObjects.GetPowersUI()!.GetPowerView(0)!);
        Click(power);
        ClickGround(860, 420);
        Click(canvas.Child("PauseView/Model/PauseButton")!.Get<Button>()!);
        Assert.True(GamePause.Instance.IsPaused());
        hud.Hide(true);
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

    private QuickMenuBehaviour OpenRing(SceneObject site)
    {
        Click(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(site.Transform.Position.ToVector2()));
        GameLoop.RunSeconds(0.3);
        var menus = new List<QuickMenuManagerBehaviour>();
        site.GetAllInChildren(menus);
        return (QuickMenuBehaviour)Assert.Single(menus, static menu => menu.IsShowing()).QuickMenu;
    }

    private static void ClickButton(QuickMenuBehaviour ring, string title)
    {
        var button = new List<MenuButtonBehaviour>();
        ring.Object.GetAllInChildren(button);
        Click(UniqueGameObjects.GetGuiCamera()!.WorldToScreen(button.Find(b => b.Action.GetTooltipTitle() == title)!.Transform.Position.ToVector2()));
    }
}
