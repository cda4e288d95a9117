using System.Numerics;

namespace Quellmarch.Engine.Tests;

public sealed class InputTests
{
    public InputTests() => GameLoop.Reset();

    [Fact]
    public void A_press_shorter_than_a_frame_still_counts()
    {
        InputFeed.Tap(Key.Space);
        Assert.Equal((false, false, false), StateOf(Key.Space));

        Assert.Equal([(true, true, false), (false, false, true), (false, false, false)], Frames(Key.Space, 3));
    }

    [Fact]
    public void A_release_with_a_new_press_in_the_same_frame_is_seen()
    {
        InputFeed.Press(Key.A);
        Frames(Key.A, 2);
        InputFeed.Release(Key.A);
        InputFeed.Press(Key.A);
        InputFeed.Press(Key.A); // keyboards repeat

        Assert.Equal([(false, false, true), (true, true, false), (false, true, false)], Frames(Key.A, 3));
    }

    [Fact]
    public void All_see_the_same_input_through_a_frame_with_physics_steps()
    {
        var watcher = new SceneObject("Watcher").Add<Watcher>();
        InputFeed.Tap(Key.Return);

        GameLoop.Frame(0.1); // three steps

        Assert.Equal(Enumerable.Repeat((true, true, false), 4), watcher.Seen);
    }

    [Fact]
    public void Wheel_text_and_pressed_keys_last_for_one_frame()
    {
        InputFeed.TurnWheel(1);
        InputFeed.TurnWheel(0.5f);
        InputFeed.Type("é1");
        InputFeed.Click(new Vector2(30, 40), Key.Mouse1);

        GameLoop.Run(1);
        Assert.Equal((1.5f, "é1", new Vector2(30, 40)), (Input.Wheel, Input.Typed, Input.Pointer));
        Assert.Equal([Key.Mouse1], Input.PressedKeys);

        GameLoop.Run(1);
        Assert.Equal((0, "", new Vector2(30, 40)), (Input.Wheel, Input.Typed, Input.Pointer));
        Assert.Empty(Input.PressedKeys);
    }

    [Fact]
    public void The_mouse_stands_in_for_a_finger_until_there_is_one()
    {
        InputFeed.MovePointer(new Vector2(10, 10));
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(1);
        Assert.Equal(new Touch(0, new Vector2(10, 10), default, TouchPhase.Began, 1), Assert.Single(Input.Touches));

        InputFeed.MovePointer(new Vector2(14, 10));
        GameLoop.Run(1);
        Assert.Equal(new Touch(0, new Vector2(14, 10), new Vector2(4, 0), TouchPhase.Moved, 1), Assert.Single(Input.Touches));

        InputFeed.Release(Key.Mouse0);
        GameLoop.Run(1);
        Assert.Equal(TouchPhase.Ended, Assert.Single(Input.Touches).Phase);

        InputFeed.Click(new Vector2(15, 10));
        GameLoop.Run(1);
        Assert.Equal(2, Assert.Single(Input.Touches).Taps);

        InputFeed.TouchDown(3, new Vector2(100, 100));
        InputFeed.TouchDown(5, new Vector2(200, 100));
        GameLoop.Run(1);
        Assert.Equal([3, 5], Input.Touches.Select(t => t.Id));
    }

    [Fact]
    public void After_a_long_frame_each_click_is_where_it_was_and_with_the_keys_held_then()
    {
        var (first, second, now) = (new Vector2(10, 10), new Vector2(200, 10), new Vector2(400, 400));
        InputFeed.Press(Key.LeftShift);
        InputFeed.Click(first);
        InputFeed.Release(Key.LeftShift);
        InputFeed.Click(second);
        InputFeed.MovePointer(now);

        var seen = new List<(Vector2, TouchPhase?, bool)>();
        for (var i = 0; i < 5; i++)
        {
            GameLoop.Run(1);
            seen.Add((Input.Pointer, Input.Touches.Count == 0 ? null : Input.Touches[0].Phase, Input.Held(Key.LeftShift)));
        }
        Assert.Equal([
            (first, TouchPhase.Began, true), (first, TouchPhase.Ended, true), (second, TouchPhase.Began, false), (second, TouchPhase.Ended, false),
            (now, null, false),
        ], seen);
    }

    [Fact]
    public void Scripted_input_comes_at_its_time()
    {
        InputScript.At(0.5, () => InputFeed.Tap(Key.F1));
        GameLoop.Run(29);
        Assert.False(Input.Pressed(Key.F1));
        GameLoop.Run(1);
        Assert.True(Input.Pressed(Key.F1));
    }

    private static (bool Pressed, bool Held, bool Released) StateOf(Key key) => (Input.Pressed(key), Input.Held(key), Input.Released(key));

    private static List<(bool, bool, bool)> Frames(Key key, int count)
    {
        var states = new List<(bool, bool, bool)>();
        for (var i = 0; i < count; i++)
        {
            GameLoop.Run(1);
            states.Add(StateOf(key));
        }

        return states;
    }

    internal sealed class Watcher : Component
    {
        public readonly List<(bool, bool, bool)> Seen = [];

        protected override void OnPhysicsStep() => Seen.Add(StateOf(Key.Return));

        protected override void OnFrame() => Seen.Add(StateOf(Key.Return));
    }
}
