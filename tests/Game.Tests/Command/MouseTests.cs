using System.Numerics;
using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Game.Tests.Command;

/// <summary>Selects and sends three squads with the mouse, in the real scene.</summary>
public sealed class MouseTests : SceneTest
{
    private static readonly Vector2[] places = [new(450, 560), new(600, 560), new(750, 560)];

    private readonly ArmyPlayerController player;
    private readonly Camera camera;
    private readonly SquadBehaviour[] squads;

    public MouseTests()
    {
        Play("command");
        GameLoop.Run(2);
        player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        camera = UniqueGameObjects.GetWorldCamera()!;
        squads = Array.ConvertAll(places, place =>
            player.SpawnSquad(place, player.GetSquadTemplate("ArmyMarine")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!);
        GameLoop.RunSeconds(1);
    }

    [Fact]
    public void Clicks_shift_and_rectangles_select_what_one_expects()
    {
        Click(squads[0]);
        AssertSelected(0);
        Click(squads[0]); // a second click on it changes nothing
        AssertSelected(0);
        Shift(true);
        Click(squads[1]);
        AssertSelected(0, 1);
        Click(new Vector2(600, 800)); // missed
        AssertSelected(0, 1);
        Click(squads[0]);
        AssertSelected(1);
        Drag(new Vector2(700, 500), new Vector2(800, 620));
        AssertSelected(1, 2);
        Shift(false);
        Drag(new Vector2(400, 500), new Vector2(650, 620));
        AssertSelected(0, 1);
        Click(squads[2]);
        AssertSelected(2);
        Drag(new Vector2(400, 500), new Vector2(800, 620));
        AssertSelected(0, 1, 2);
        Click(new Vector2(600, 800));
        AssertSelected();
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_right_button_sends_a_group_also_while_the_left_one_draws()
    {
        Drag(new Vector2(400, 500), new Vector2(800, 620));
        InputFeed.MovePointer(camera.WorldToScreen(new Vector2(300, 700)));
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(1);
        Click(new Vector2(620, 760), Key.Mouse1);
        AssertSelected(0, 1, 2);
        InputFeed.Release(Key.Mouse0);
        GameLoop.RunSeconds(8);
        Assert.InRange(Vector2.Distance(new Vector2(620, 760), squads[0].rallyPoint), 0, 0.1f);
        Assert.Equal(3, squads.Select(squad => squad.rallyPoint).Distinct().Count());
        Assert.All(squads, squad => Assert.InRange(Vector2.Distance(squad.Transform.Position.ToVector2(), new Vector2(620, 760)), 0, 110));
    }

    [Fact]
    public void An_ordered_attack_follows_its_enemy_until_the_next_order()
    {
        var enemy = Assets.LoadTemplate("fellwright/grimcrusher")!.Instantiate().Get<TargetableBehaviour>()!;
        enemy.Transform.Place(new Vector3(620, 700, 0));
        GameLoop.RunSeconds(0.2);
        enemy.Object.Get<ActionsBehaviour>()!.Enabled = false; // he stands still
        Click(squads[0]);
        Click(enemy.GetTargetPoint(), Key.Mouse1);
        Assert.All(squads[0].squadSlots, slot => Assert.Same(enemy, slot.unit!.GetTargetable()!.ManualTargetMove));
        AssertSelected(0);
        Click(new Vector2(450, 560), Key.Mouse1);
        Assert.All(squads[0].squadSlots, slot => Assert.Null(slot.unit!.GetTargetable()!.ManualTargetMove));

        Click(enemy.GetTargetPoint());
        Assert.True(player.IsManualTarget(enemy));
        AssertSelected(0);
        Click(enemy.GetTargetPoint());
        Assert.False(player.IsManualTarget(enemy));
        GameLoop.RunSeconds(0.4);
        Assert.Null(SceneObject.FindFirst<PriorityTargetSquareViewScript>());
    }

    [Fact]
    public void Groups_come_back_by_their_keys_and_not_while_the_hands_are_off()
    {
        Drag(new Vector2(400, 500), new Vector2(650, 620));
        InputFeed.Press(Key.LeftControl);
        GameLoop.Run(1);
        Tap(Key.Alpha1);
        InputFeed.Release(Key.LeftControl);
        Click(squads[2]);
        Tap(Key.Alpha1);
        AssertSelected(0, 1);
        Tap(Key.Alpha2); // nobody was put there
        AssertSelected(0, 1);

        var blocker = UniqueGameObjects.GetInputBlocker()!;
        blocker.Block(0.5f);
        GameLoop.Run(2);
        AssertSelected();
        Tap(Key.Alpha1);
        Click(squads[0]);
        AssertSelected();
        GameLoop.RunSeconds(0.6);
        player.RecallSquad(squads[0]);
        GameLoop.RunSeconds(2);
        Tap(Key.Alpha1);
        Assert.Equal([squads[1]], squads.Where(squad => squad.isSelected));
        Assert.Empty(complaints);
    }

    [Fact]
    public void With_a_phones_controls_a_squad_is_dragged_to_its_place()
    {
        SceneObject.FindFirst<PhoneTrial>()!.Switch();
        GameLoop.Run(4);
        var army = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var squad = army.SpawnSquad(places[0], army.GetSquadTemplate("ArmyMarine")!, places[0], doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(1);
        var view = UniqueGameObjects.GetWorldCamera()!;
        InputFeed.MovePointer(view.WorldToScreen(squad.squadSlots[0].unit!.GetTargetable()!.GetTargetPoint()));
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(2);
        var before = view.Transform.Position;
        InputFeed.MovePointer(view.WorldToScreen(places[2]));
        GameLoop.Run(3);
        InputFeed.Release(Key.Mouse0);
        GameLoop.Run(3);
        Assert.InRange(Vector2.Distance(places[2], squad.rallyPoint), 0, 1);
        Assert.Equal(before, view.Transform.Position); // the view stood still
        Assert.Empty(complaints);
    }

    [Fact]
    public void Or_it_walks_the_way_that_the_finger_drew()
    {
        var trial = SceneObject.FindFirst<PhoneTrial>()!;
        trial.Switch();
        GameLoop.Run(4);
        SceneObject.FindFirst<PhoneTrial>()!.Switch();
        GameLoop.Run(4);
        var army = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var squad = army.SpawnSquad(places[0], army.GetSquadTemplate("ArmyMarine")!, places[0], doTeleportAnim: false, unitTemplate: null, showFeedback: false)!;
        GameLoop.RunSeconds(1);
        var view = UniqueGameObjects.GetWorldCamera()!;
        Vector2[] way = [squad.Transform.Position.ToVector2(), new(450, 640), new(450, 720), new(560, 720)];
        InputFeed.MovePointer(view.WorldToScreen(way[0]));
        InputFeed.Press(Key.Mouse0);
        foreach (var point in way)
        {
            InputFeed.MovePointer(view.WorldToScreen(point));
            GameLoop.Run(8);
        }
        InputFeed.Release(Key.Mouse0);
        var turned = false;
        for (var i = 0; i < 900; i++)
        {
            GameLoop.Run(1);
            turned |= Vector2.Distance(way[2], squad.Transform.Position.ToVector2()) < 20;
        }
        Assert.True(turned);
        Assert.InRange(Vector2.Distance(way[^1], squad.Transform.Position.ToVector2()), 0, 10);
        Assert.Equal(0, squad.Get<LineRenderer>()!.Count);

        SceneObject.FindFirst<PhoneTrial>()!.Switch();
        GameLoop.Run(4);
        Assert.NotNull(SceneObject.FindFirst<StandaloneUnitsSelectionTouchBehaviour>());
        Assert.Empty(complaints);
    }

    [Fact]
    public void Who_changes_his_armour_stays_in_his_group()
    {
        Click(squads[0]);
        InputFeed.Press(Key.LeftControl);
        GameLoop.Run(1);
        Tap(Key.Alpha3);
        InputFeed.Release(Key.LeftControl);
        squads[0].EventSquadSwapCompleted.Raise(squads[0], squads[1]);
        Click(squads[2]);
        Tap(Key.Alpha3);
        AssertSelected(1);
    }

    private static void Tap(Key key)
    {
        InputFeed.Tap(key);
        GameLoop.Run(3);
    }

    private static void Shift(bool down)
    {
        if (down) InputFeed.Press(Key.LeftShift);
        else InputFeed.Release(Key.LeftShift);
    }

    private void Click(SquadBehaviour squad) => Click(squad.squadSlots[0].unit!.GetTargetable()!.GetTargetPoint());

    private void Click(Vector2 place, Key button = Key.Mouse0)
    {
        InputFeed.Click(camera.WorldToScreen(place), button);
        GameLoop.Run(4);
    }

    private void Drag(Vector2 from, Vector2 to)
    {
        InputFeed.MovePointer(camera.WorldToScreen(from));
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(2);
        InputFeed.MovePointer(camera.WorldToScreen(to));
        GameLoop.Run(2);
        Assert.True(SceneObject.FindFirst<StandaloneUnitsSelectionView>()!.IsVisible);
        InputFeed.Release(Key.Mouse0);
        GameLoop.Run(3);
    }

    /// <summary>They are marked, no others are, and each of their soldiers has a ring.</summary>
    private void AssertSelected(params int[] expected)
    {
        Assert.Equal(expected, Enumerable.Range(0, squads.Length).Where(i => squads[i].isSelected));
        var rings = new List<SelectorViewScript>();
        SceneObject.FindAll(rings);
        Assert.Equal(3 * expected.Length, rings.Count);
    }
}
