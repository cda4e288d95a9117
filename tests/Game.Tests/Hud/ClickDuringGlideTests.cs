using Quellmarch.Engine.Drawing;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>The hero is selected out of sight. The view glides to him, and the player clicks on something that he saw before.</summary>
public sealed class ClickDuringGlideTests : HudTest
{
    private static readonly Vector2 away = new(260, 100);

    private readonly Camera camera;
    private readonly ArmyPlayerController army;
    private readonly HeroSquadBehaviour hero;
    private readonly Vector2 home;

    public ClickDuringGlideTests()
    {
        (camera, army) = (UniqueGameObjects.GetWorldCamera()!, (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!);
        hero = army.GetMainHeroSquad()!;
        home = hero.Transform.Position.ToVector2();
        var view = UniqueGameObjects.GetScrollManager()!;
        view.SetCameraBounds(new Bounds(new Vector3(home, 0), new Vector3(4000, 4000, 0)), updateZoom: false);
        view.ChangeCameraPosition(home + away);
        GameLoop.Run(2);
    }

    [Theory]
    [InlineData(0.05, true)]
    [InlineData(0.2, true)]
    [InlineData(0.42, true)]
    [InlineData(0.58, true)]
    [InlineData(0.75, false)]
    public void An_order_is_for_what_the_player_saw(double after, bool before)
    {
        var place = home + new Vector2(60, 20);
        var pointer = PointAt(before ? place : place + away);
        SelectHero(after);
        Press(pointer, Key.Mouse1);
        Assert.InRange(Vector2.Distance(hero.rallyPoint, place), 0, 5);
        Assert.Empty(complaints);
    }

    /// <summary>The second press begins another glide.</summary>
    [Fact]
    public void So_is_one_after_two_presses_of_the_hero_s_key()
    {
        var place = home + new Vector2(60, 20);
        var pointer = PointAt(place);
        SelectHero(0.15);
        SelectHero(0.2);
        Press(pointer, Key.Mouse1);
        Assert.InRange(Vector2.Distance(hero.rallyPoint, place), 0, 5);
    }

    [Fact]
    public void So_is_a_selection()
    {
        var place = home + new Vector2(60, 60);
        var rangers = army.SpawnSquad(SquadType.ARMY_RANGER, place)!;
        GameLoop.RunSeconds(3); // it lands
        var pointer = PointAt(rangers.squadSlots[0].unit!.Transform.Position.ToVector2() + new Vector2(0, 8));
        SelectHero(0.1);
        Press(pointer, Key.Mouse0);
        Assert.Equal((false, true), (hero.isSelected, rangers.isSelected));
    }

    [Fact]
    public void So_is_a_power()
    {
        var gun = UniqueGameObjects.GetPowersUI()!.GetDropgunPower();
        var place = home + new Vector2(80, 0);
        var pointer = PointAt(place);
        SelectHero(0.05);
        gun.OnButtonPressed();
        Press(pointer, Key.Mouse0);
        GameLoop.RunSeconds(2);
        Assert.InRange(Vector2.Distance(SceneObject.FindFirst<PowerDropgunScript>()!.Transform.Position.ToVector2(), place), 0, 5);
    }

    [Fact]
    public void A_box_is_drawn_around_what_he_sees_now()
    {
        var rangers = army.SpawnSquad(SquadType.ARMY_RANGER, home + new Vector2(60, 60))!;
        GameLoop.RunSeconds(3); // it lands
        var (middle, half) = (rangers.Transform.Position.ToVector2() + away, new Vector2(60, 60));
        var (low, high) = (PointAt(middle - half), PointAt(middle + half));
        SelectHero(0.3);
        InputFeed.MovePointer(low);
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(3);
        InputFeed.MovePointer(high);
        GameLoop.Run(3);
        InputFeed.Release(Key.Mouse0);
        GameLoop.Run(3);
        Assert.True(rangers.isSelected);
    }

    [Fact]
    public void The_middle_button_holds_the_view_and_nothing_else()
    {
        SelectHero(0.1);
        InputFeed.Press(Key.Mouse2);
        GameLoop.RunSeconds(0.6);
        var view = UniqueGameObjects.GetScrollManager()!.LastCameraPosition;
        InputFeed.Release(Key.Mouse2);
        Assert.InRange(Vector2.Distance(view, home), 0, away.Length()); // it would race on, past the hero
    }

    private static void Press(Vector2 pointer, Key button)
    {
        InputFeed.MovePointer(pointer);
        InputFeed.Press(button);
        GameLoop.Run(3);
        InputFeed.Release(button);
        GameLoop.Run(3);
    }

    private static void SelectHero(double secondsAgo)
    {
        InputFeed.Tap(Key.Space);
        GameLoop.RunSeconds(secondsAgo);
    }

    /// <summary>Where on the screen the player sees this place before the view moves.</summary>
    private Vector2 PointAt(Vector2 place) => camera.WorldToScreen(place);
}
