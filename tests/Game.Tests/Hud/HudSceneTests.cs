using System.Numerics;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Hud;
using Quellmarch.Squads;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>Uses the HUD over a battle with mouse and keys.</summary>
public sealed class HudSceneTests : SceneTest
{
    private static readonly string[] panels =
    [
        "ResourcesView/Model/Energy", "ResourcesView/Model/CommandPoints",
        "TimerView/Model/Plate", "NotificationsView/Model/Banner", "PauseView/Model/PauseButton",
        "HeroPortrait/Model/Portrait", "HeroPortrait/Model/Life", "HeroPortrait/Model/Power 1", "HeroPortrait/Model/Power 2",
        "HudInapps/Model/Power 1", "HudInapps/Model/Power 2", "HudInapps/Model/Power 3", "HudInapps/Model/Dropgun",
    ];

    private readonly SceneObject canvas;

    public HudSceneTests()
    {
        Play("hud");
        GameLoop.RunSeconds(1.5);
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
        var areas = panels.Select(path => (Path: path, Area: AreaOf(canvas.Child(path)!.Get<RectTransform>()!))).ToList();
        Assert.All(areas, panel => Assert.True(panel.Area is { X: >= 0, Y: >= 0 } && panel.Area.Right <= Screen.Width && panel.Area.Top <= Screen.Height));
        foreach (var (path, area) in areas)
            Assert.All(areas.Where(other => other.Path != path), other => Assert.False(area.Overlaps(other.Area), $"{path} and {other.Path}"));
    }

    [Fact]
    public void An_armed_power_is_cast_where_one_clicks_but_not_into_the_dark()
    {
        var camera = UniqueGameObjects.GetWorldCamera()!;
        var power = canvas.Child("HudInapps/Model/Power 1")!.Get<PowerViewScript>()!;
        Click(AreaOf(power.Get<RectTransform>()!).Center);
        Assert.True(power.IsSelected);
        Click(camera.WorldToScreen(new Vector2(1250, 650)));
        Assert.Equal((true, true), (power.IsSelected, power.GetPower()!.IsReady()));
        Click(camera.WorldToScreen(new Vector2(860, 420)));
        Assert.Equal((false, false), (power.IsSelected, power.GetPower()!.IsReady()));
        Click(AreaOf(power.Get<RectTransform>()!).Center);
        Assert.False(power.IsSelected);

        // The HUD slides away in a pause, and the power cools down behind it afterwards.
        var hud = UniqueGameObjects.GetGameHud()!;
        Click(AreaOf(canvas.Child("PauseView/Model/PauseButton")!.Get<RectTransform>()!).Center);
        Assert.True(GamePause.Instance.IsPaused());
        hud.Hide(true);
        GameLoop.RunSeconds(0.3);
        Assert.True(AreaOf(power.Get<RectTransform>()!).Top < 0);
        InputFeed.Tap(Key.Escape); // closes the options
        GameLoop.RunSeconds(12);
        hud.Show();
        GameLoop.RunSeconds(1);
        Click(AreaOf(power.Get<RectTransform>()!).Center);
        Assert.True(power.IsSelected);
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_fallen_hero_has_no_powers_until_he_is_back()
    {
        var trial = SceneObject.FindFirst<HeroTrial>()!;
        var power = canvas.Child("HeroPortrait/Model/Power 1")!.Get<HeroPortraitUIPowerScript>()!;
        var dead = canvas.Child("HeroPortrait/Model/Portrait/Dead")!;
        trial.Health.Kill();
        GameLoop.RunSeconds(1);
        Assert.Equal((false, true), (power.CanInvoke(), dead.ActiveSelf));
        GameLoop.RunSeconds(trial.pause);
        Assert.Equal((true, false), (power.CanInvoke(), dead.ActiveSelf));
        Assert.Empty(complaints);
    }

    private static void Click(Vector2 at)
    {
        InputFeed.MovePointer(at);
        GameLoop.Run(1);
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(3);
        InputFeed.Release(Key.Mouse0);
        GameLoop.Run(3);
    }

    private static Rect AreaOf(RectTransform rect)
    {
        var (place, scale, area) = (rect.Transform.Position, rect.Transform.WorldScale, rect.Area);
        return new Rect(place.X + area.X * scale.X, place.Y + area.Y * scale.Y, area.Width * scale.X, area.Height * scale.Y);
    }
}
