using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Command;

public sealed class KeysTests : SceneTest
{
    private readonly Camera camera;
    private readonly ArmyPlayerController player;
    private readonly SquadBehaviour[] squads;

    public KeysTests()
    {
        new UserSettingsPrefs().HotkeysConfiguration = null;
        Play("command");
        InputFeed.MovePointer(new Vector2(500, 400));
        GameLoop.Run(2);
        camera = UniqueGameObjects.GetWorldCamera()!;
        player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        squads = Array.ConvertAll([new Vector2(600, 600), new Vector2(1300, 700)], place =>
            player.SpawnSquad(place, player.GetSquadTemplate("ArmyMarine")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!);
        GameLoop.RunSeconds(1);
    }

    private Vector2 Place => camera.Transform.Position.ToVector2();

    [Fact]
    public void Keys_walk_through_the_squads_and_move_the_view_but_not_while_the_battle_rests()
    {
        foreach (var next in (int[])[0, 1, 0])
        {
            Tap(Key.Tab);
            Assert.Equal([squads[next]], Selected());
            Assert.Equal(squads[next].Transform.Position.ToVector2().RoundCoordinates(), Place);
        }

        var before = Place;
        foreach (var held in (Key[])[Key.D, Key.RightArrow])
        {
            InputFeed.Press(held);
            GameLoop.Run(30);
            InputFeed.Release(held);
            GameLoop.Run(12);
            Assert.InRange(Place.X - before.X, 480, 600); // half a second, and the time to come to rest
            before = Place;
        }
        GamePause.Instance.Pause();
        InputFeed.Press(Key.A);
        Tap(Key.Tab);
        Assert.Equal((before, squads[0]), (Place, Selected().Single()));
        UniqueGameObjects.GetInputBlocker()!.Block();
        GamePause.Instance.Resume();
        Tap(Key.Tab);
        Assert.Equal(before, Place);
        Assert.Empty(Selected());
    }

    [Fact]
    public void A_squad_is_shown_although_the_pointer_rests_at_the_windows_edge_where_it_scrolls()
    {
        var edge = new Vector2(2, 400);
        InputFeed.MovePointer(edge);
        Tap(Key.Tab);
        var shown = squads[0].Transform.Position.ToVector2().RoundCoordinates();
        Assert.Equal(shown, Place);
        InputFeed.MovePointer(new Vector2(500, 400));
        GameLoop.Run(2);
        InputFeed.MovePointer(edge);
        GameLoop.Run(30);
        Assert.True(Place.X < shown.X);
    }

    [Fact]
    public void One_key_shows_one_base_after_the_other_or_soldiers_if_there_is_none()
    {
        SceneObject.FindFirst<UnitDeployerScript>()!.Object.DestroyNow();
        squads[0].ForceRelocate(new Vector2(1100, 700));
        GameLoop.RunSeconds(0.5);
        Tap(Key.N);
        Assert.InRange(Vector2.Distance(UniqueGameObjects.GetScrollManager()!.BindCameraPositionToBounds(new Vector2(1100, 700)), Place), 0, 30);
        foreach (var (x, owner) in ((float, string)[])[(500, Players.PLAYER_0), (700, ""), (1500, Players.PLAYER_0)])
        {
            var point = Assets.LoadTemplate("structures/checkpoint")!.Instantiate().Get<CheckpointScript>()!;
            point.Transform.Place(new Vector3(x, 700, 0));
            if (owner.Length > 0) point.BuildCheckpointStructure(instantaneous: true, owner);
        }
        Assets.LoadTemplate("structures/deploy_platform")!.Instantiate().Transform.Place(new Vector3(1000, 700, 0));
        GameLoop.RunSeconds(2);
        var view = UniqueGameObjects.GetScrollManager()!;
        foreach (var x in (float[])[500, 1500, 1000, 500])
        {
            Tap(Key.N);
            Assert.InRange(Vector2.Distance(view.BindCameraPositionToBounds(new Vector2(x, 700)), Place), 0, 2);
        }
    }

    /// <summary>Zoomed out as far as possible, it sees both of them wherever it is.</summary>
    [Fact]
    public void The_key_also_shows_the_third_base_if_the_first_two_have_the_same_view()
    {
        SceneObject.FindFirst<UnitDeployerScript>()!.Object.DestroyNow();
        var view = UniqueGameObjects.GetScrollManager()!;
        view.SetCameraBounds(new Bounds(new Vector3(1000, 700, 0), new Vector3(1900, 1000, 0)), updateZoom: false);
        foreach (var x in (float[])[300, 500, 1500])
        {
            var point = Assets.LoadTemplate("structures/checkpoint")!.Instantiate().Get<CheckpointScript>()!;
            point.Transform.Place(new Vector3(x, 700, 0));
            point.BuildCheckpointStructure(instantaneous: true, Players.PLAYER_0);
        }
        GameLoop.RunSeconds(2);
        foreach (var x in (float[])[500, 1500, 300])
        {
            Tap(Key.N);
            Assert.InRange(Vector2.Distance(view.BindCameraPositionToBounds(new Vector2(x, 700)), Place), 0, 2);
        }
    }

    [Fact]
    public void A_dish_that_must_not_fall_comes_first_but_not_while_it_is_broken()
    {
        var (home, dish) = (SceneObject.FindFirst<UnitDeployerScript>()!.Transform.Position.ToVector2(), Assets.LoadTemplate("structures/satcom")!.Instantiate());
        dish.Transform.Place(new Vector3(1400, 700, 0));
        Assets.LoadTemplate("hud/RefineryAlert")!.Instantiate().SetParent(dish, worldPositionStays: false);
        GameLoop.Run(2);
        var view = UniqueGameObjects.GetScrollManager()!;
        foreach (var isBroken in (bool[])[true, false])
        {
            if (isBroken) dish.Get<ArmyStructureSatcomScript>()!.SetBroken();
            else dish.Get<ArmyStructureSatcomScript>()!.Repair();
            Tap(Key.N);
            Assert.InRange(Vector2.Distance(view.BindCameraPositionToBounds(isBroken ? home : new Vector2(1400, 700)), Place), 0, 2);
        }
    }

    [Fact]
    public void Ctrl_and_a_number_store_a_group_and_do_nothing_else()
    {
        var own = SceneObject.FindFirst<StandaloneHotkeysInputController>()!.GetHotkeysConfiguration();
        Array.Find(own.keys, static entry => entry.actionName == nameof(HotkeyActionName.SquadSelectNext))!.mappedKey = nameof(Key.Alpha1);
        Array.Find(own.keys, static entry => entry.actionName == "ControlGroup1")!.mappedKey = nameof(Key.N);
        own.UpdateKeyCodes();
        Tap(Key.Alpha1);
        Assert.Equal([squads[0]], Selected());
        InputFeed.Press(Key.LeftControl);
        Tap(Key.Alpha1);
        InputFeed.Release(Key.LeftControl);
        Assert.Equal([squads[0]], Selected());
        Tap(Key.Alpha1);
        Assert.Equal([squads[1]], Selected());
        Tap(Key.N);
        Assert.Equal([squads[0]], Selected());
    }

    [Fact]
    public void A_groups_number_selects_it_immediately_and_shows_it_when_pressed_twice_quickly()
    {
        Tap(Key.Tab);
        Tap(Key.Tab);
        InputFeed.Press(Key.LeftControl);
        Tap(Key.Alpha1);
        InputFeed.Release(Key.LeftControl);
        Tap(Key.Tab);
        var before = Place;
        foreach (var pause in (double[])[0.4, 0.2])
        {
            InputFeed.Tap(Key.Alpha1);
            GameLoop.RunSeconds(pause);
            Assert.Equal([squads[1]], Selected());
            Assert.Equal(before, Place);
        }
        Tap(Key.Alpha1);
        Assert.Equal(squads[1].Transform.Position.ToVector2().RoundCoordinates(), Place);
    }

    /// <summary>Only the mortar brothers stay where the player has placed them, and the Rarozira, whose loss loses a battle.</summary>
    [Fact]
    public void One_key_selects_everybody_including_the_hero()
    {
        var place = new Vector2(800, 600);
        foreach (var squad in (string[])["powers/mortar_squad", "squads/RaroziraPowerTowerSquad"])
            player.SpawnSquad(place, Assets.LoadTemplate(squad)!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false);
        player.SpawnMainHeroSquad(new Vector2(700, 500), Assets.LoadTemplate("heroes/marine")!);
        GameLoop.RunSeconds(1);
        Tap(Key.F); // a power in hand
        Tap(Key.Z);
        Assert.Equal([.. squads, player.GetMainHeroSquad()!], Selected());
        Assert.False(SceneObject.FindFirst<StandalonePowerAreaCursorScript>()!.genericAreaTransform.ActiveInScene);
    }

    [Fact]
    public void The_pointer_knows_friend_and_foe_but_not_in_the_dark_and_shows_where_a_power_strikes()
    {
        var enemy = Assets.LoadTemplate("fellwright/grimcrusher")!.Instantiate().Get<TargetableBehaviour>()!;
        enemy.Transform.Place(new Vector3(640, 680, 0));
        GameLoop.RunSeconds(0.3);
        Assert.Equal("pointer_enemy", PictureOver(enemy.GetTargetPoint()));
        Assert.Equal("pointer_ally", PictureOver(squads[0].squadSlots[0].unit!.GetTargetable()!.GetTargetPoint()));
        Assert.Equal("pointer_plain", PictureOver(new Vector2(700, 900)));
        enemy.Transform.Place(new Vector3(360, 930, 0));
        GameLoop.RunSeconds(1.5);
        Assert.Equal("pointer_plain", PictureOver(enemy.GetTargetPoint()));

        Assert.Null(SceneObject.FindFirst<StandalonePowerAreaCursorScript>());
        Tap(Key.Tab);
        Tap(Key.F);
        Assert.Empty(Selected());
        PictureOver(new Vector2(700, 600));
        var area = SceneObject.FindFirst<StandalonePowerAreaCursorScript>()!;
        Assert.Equal((new Vector2(700, 600), true), (area.Transform.Position.ToVector2().RoundCoordinates(), area.genericAreaTransform.ActiveInScene));
        InputFeed.Click(Input.Pointer);
        GameLoop.Run(4);
        Assert.False(area.genericAreaTransform.ActiveInScene);
        Assert.Equal([squads[0]], Selected()); // the earlier selection is restored
        area.Show("power_mortarbros", place: default, castable: true);
        Assert.Equal((true, 400), (area.reachRing.ActiveInScene, MathF.Round(area.reachRing.Transform.LocalScale.X / Utils.RANGE_TO_RANGE_INDICATOR_SCALE)));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_key_moved_to_another_action_is_missing_at_its_old_one_and_stays_there()
    {
        StandaloneHotkeysInputController.ShowHotkeysScreen();
        GameLoop.Run(40);
        Assert.Equal(0, Time.Scale);
        var rows = new List<StandaloneHotkeysKeyConfigView>();
        SceneObject.FindAll(rows);
        var (stop, next) = (Row("StopSquads"), Row("SquadSelectNext"));
        stop.Get<Button>()!.Click();
        Tap(Key.F1); // reserved for developers
        stop.Get<Button>()!.Click();
        Tap(Key.Escape);
        Assert.Equal(("X", 0f), (stop.Entry.mappedKey, Time.Scale)); // the window is still there
        stop.Get<Button>()!.Click();
        Tap(Key.Tab);
        Assert.Equal(("Tab", ""), (stop.Entry.mappedKey, next.Entry.mappedKey));
        Assert.Equal(next.errorTextColor, next.labelText.GetText().Color);

        // It is stored while the window is still open: the program could be closed there.
        var stored = DataAsset.Copy(Assets.Load<StandaloneHotkeysConfigurationData>("", "hotkeys")!);
        stored.SetUserSettings(new UserSettingsPrefs());
        stored.LoadSavegame();
        Assert.Equal(Key.Tab, stored.GetKeyConfig("StopSquads")!.keyCode);
        Assert.Null(stored.GetKeyConfig("SquadSelectNext"));

        Tap(Key.Escape);
        Assert.Equal(1, Time.Scale);
        Tap(Key.Tab); // takes effect immediately
        Assert.Empty(Selected());

        StandaloneHotkeysKeyConfigView Row(string action) => rows.Find(row => row.Entry.actionName == action)!;
    }

    [Fact]
    public void The_key_that_shows_all_keys_also_closes_them_unless_it_gets_another_action()
    {
        foreach (var scale in (float[])[0, 1, 0])
        {
            Tap(Key.F5);
            Assert.Equal(scale, Time.Scale);
        }
        var rows = new List<StandaloneHotkeysKeyConfigView>();
        SceneObject.FindAll(rows);
        var stop = rows.Find(static row => row.Entry.actionName == "StopSquads")!;
        stop.Get<Button>()!.Click();
        Tap(Key.F5);
        Assert.Equal(("F5", 0f), (stop.Entry.mappedKey, Time.Scale));
    }

    [Fact]
    public void The_loading_screen_holds_the_battle_until_a_new_key_is_pressed()
    {
        InputFeed.Press(Key.Return); // the change was started with this key
        GameLoop.Run(1);
        var screen = Assets.LoadTemplate("windows/LoadingBattleTransition")!.Instantiate().Get<StandaloneLoadingTransitionScript>()!;
        var told = 0;
        screen.HideLoading(_ => told++);
        GameLoop.Run(30);
        Assert.Equal((0, 0f), (told, Time.Scale));
        Tap(Key.Space);
        Assert.Equal((1, 1f), (told, Time.Scale));
    }

    private static void Tap(Key key)
    {
        InputFeed.Tap(key);
        GameLoop.RunSeconds(0.5);
    }

    private static List<SquadBehaviour> Selected()
    {
        var selected = new List<SquadBehaviour>();
        SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!.CollectSelectedSquads(selected);
        return selected;
    }

    private string PictureOver(Vector2 place)
    {
        InputFeed.MovePointer(camera.WorldToScreen(place));
        GameLoop.RunSeconds(0.2);
        return MousePointer.Picture!.Texture.Name;
    }
}
