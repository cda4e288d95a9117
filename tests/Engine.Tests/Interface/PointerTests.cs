using System.Numerics;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Engine.Tests.Interface;

public sealed class PointerTests : EngineTest
{
    private static readonly Vector2 middle = new(512, 384);

    private readonly List<string> heard = [];

    public PointerTests() => Screen.Resize(1024, 768);

    [Fact]
    public void A_button_shows_its_states_and_is_clicked_once()
    {
        var button = Widgets.Button(Widgets.Canvas("Canvas"), "Start", Tone.Green, 0, 0, 100, 50);
        button.Clicked.Add(() => heard.Add("clicked"));
        Assert.Equal(WidgetState.Normal, button.State);

        Point(middle);
        Assert.Equal(WidgetState.Hover, button.State);
        Down();
        Assert.Equal(WidgetState.Pressed, button.State);
        Point(new Vector2(10, 10));
        Assert.Equal(WidgetState.Hover, button.State);
        Point(middle);
        Up();
        Assert.Equal(["clicked"], heard);

        Down();
        Point(new Vector2(10, 10));
        Up(); // elsewhere
        Assert.Single(heard);

        button.Interactable = false;
        InputFeed.Click(middle);
        GameLoop.Run(3);
        Assert.Equal(WidgetState.Disabled, button.State);
        Assert.Single(heard);
    }

    [Fact]
    public void A_drop_down_opens_its_list_and_closes_with_a_choice_or_without()
    {
        var dropDown = Widgets.DropDown(Widgets.Canvas("Canvas"), ["Easy", "Normal", "Veteran"], 1, 0, 0, 200, 50);
        dropDown.Changed.Add(option => heard.Add(dropDown.Options[option]));
        InputFeed.Click(middle);
        GameLoop.Run(3);
        Assert.True(dropDown.IsOpen);
        InputFeed.Click(middle + new Vector2(300, 200)); // next to it
        GameLoop.Run(3);
        Assert.False(dropDown.IsOpen);
        Assert.Empty(heard);

        InputFeed.Click(middle);
        GameLoop.Run(3);
        InputFeed.Click(middle - new Vector2(0, 160)); // the last entry
        GameLoop.Run(3);
        Assert.False(dropDown.IsOpen);
        Assert.Equal(["Veteran"], heard);
    }

    [Fact]
    public void A_slider_follows_press_and_drag_to_its_ends_and_a_toggle_turns_over()
    {
        var canvas = Widgets.Canvas("Canvas");
        var slider = Widgets.Slider(canvas, Tone.Blue, max: 10, value: 3, 0, 0, 200);
        slider.Changed.Add(value => heard.Add($"{value:0.#}"));
        Point(middle + new Vector2(50, 0));
        Down();
        Point(middle + new Vector2(50, 40));
        Point(middle - new Vector2(300, 0));
        Up();
        Assert.Equal(["7.5", "0"], heard);
        slider.Value = float.NaN;
        Assert.Equal(0, slider.Value);

        var toggle = Widgets.Toggle(canvas, isOn: true, 0, 100);
        toggle.Changed.Add(isOn => heard.Add($"{isOn}"));
        InputFeed.Click(middle + new Vector2(0, 100));
        GameLoop.Run(3);
        Assert.Equal(("False", false), (heard[^1], toggle.IsOn));
    }

    [Fact]
    public void A_scroll_bar_jumps_to_a_press_and_follows_its_thumb()
    {
        var list = Widgets.List(Widgets.Canvas("Canvas"), 0, 0, 200, 400, contentHeight: 4 * 392);
        GameLoop.Run(1);
        Point(middle + new Vector2(90, -190));
        Down();
        Up();
        Assert.Equal(0, list.NormalizedPosition.Y, 0.01f);
        Point(middle + new Vector2(90, -110)); // on the thumb, but not at its middle
        Down();
        Assert.Equal(0, list.NormalizedPosition.Y, 0.01f);
        Point(middle + new Vector2(90, 40)); // half of the way
        Up();
        Assert.Equal(0.5f, list.NormalizedPosition.Y, 0.01f);
    }

    [Fact]
    public void A_press_shorter_than_a_frame_clicks()
    {
        Widgets.Button(Widgets.Canvas("Canvas"), "Start", Tone.Green, 0, 0, 100, 50).Clicked.Add(() => heard.Add("clicked"));
        InputFeed.Click(middle);
        GameLoop.Run(3);
        Assert.Equal(["clicked"], heard);
    }

    /// <summary>Some players double-click everything. They haven't seen yet what is there now.</summary>
    [Fact]
    public void The_second_click_of_a_double_click_is_not_for_a_window_that_the_first_one_opened()
    {
        var window = Widgets.Canvas("Window", 1);
        Widgets.Button(window, "Buy", Tone.Blue, 0, 0, 100, 50).Clicked.Add(() => heard.Add("bought"));
        window.Object.SetActive(false);
        Widgets.Button(Widgets.Canvas("Map"), "Store", Tone.Blue, 0, 0, 100, 50).Clicked.Add(() =>
        {
            heard.Add("opened");
            window.Object.SetActive(true);
        });
        Click();
        GameLoop.Frame(1); // it takes long to make
        for (var click = 0; click < 2; click++) Click();
        Assert.Equal(["opened"], heard);
        Click(middle + new Vector2(30, 0)); // aimed
        Click(middle + new Vector2(30, 0)); // at a button that he knows by now
        Assert.Equal(["opened", "bought", "bought"], heard);
        GameLoop.RunSeconds(0.5);
        Click();
        Assert.Equal(4, heard.Count);

        window.Object.SetActive(false);
        Click(); // the second of a double click that has closed the window
        Assert.Equal(4, heard.Count);
        GameLoop.RunSeconds(0.5);
        heard.Clear();
        for (var click = 0; click < 2; click++)
        {
            InputFeed.Click(middle);
            for (var frame = 0; frame < 3; frame++) GameLoop.Frame(0.25); // on a slow computer, he has seen it by then
        }
        Assert.Equal(["opened", "bought"], heard);
    }

    [Theory]
    [InlineData(0, "front")]
    [InlineData(-5, "back")] // the other canvas is in front
    public void The_foremost_takes_the_pointer(int order, string expected)
    {
        var back = Widgets.Canvas("Back");
        Widgets.Button(back, "Back", Tone.Blue, 0, 0, 100, 50).Clicked.Add(() => heard.Add("back"));
        var front = Widgets.Canvas("Front", order);
        Widgets.Button(front, "Front", Tone.Blue, 0, 0, 100, 50).Clicked.Add(() => heard.Add("front"));
        Click();
        Assert.Equal([expected], heard);

        front.Get<CanvasRaycaster>()!.Enabled = false;
        Click();
        Assert.Equal([expected, "back"], heard);
    }

    [Fact]
    public void A_canvas_of_its_own_raises_an_element()
    {
        var button = Widgets.Button(Widgets.Canvas("Menu"), "Upgrade", Tone.Blue, 0, 0, 100, 50);
        button.Clicked.Add(() => heard.Add("clicked"));
        Widgets.Panel(Widgets.Canvas("Tutorial", 2), "", 0, 0, 900, 600);
        Click();
        Assert.Empty(heard);

        var raised = button.Object.Add<Canvas>();
        raised.Order = 3;
        button.Object.Add<CanvasRaycaster>();
        Click();
        Assert.Single(heard);

        raised.Destroy();
        Click();
        Assert.Single(heard);
    }

    [Fact]
    public void Groups_block_or_let_through()
    {
        var canvas = Widgets.Canvas("Canvas");
        Widgets.Button(canvas, "Below", Tone.Blue, 0, 0, 100, 50).Clicked.Add(() => heard.Add("below"));
        var group = Widgets.Box(canvas, "Group", 0, 0, 100, 100).Object.Add<CanvasGroup>();
        Widgets.Button(group, "Above", Tone.Blue, 0, 0, 100, 50).Clicked.Add(() => heard.Add("above"));

        group.Interactable = false;
        Click();
        Assert.Empty(heard);
        group.BlocksPointer = false;
        Click();
        Assert.Equal(["below"], heard);
    }

    [Fact]
    public void A_drag_goes_to_the_nearest_parent_with_a_handler_and_takes_the_click()
    {
        var parent = Widgets.Panel(Widgets.Canvas("Canvas"), "", 0, 0, 300, 300);
        parent.Object.Add<DragLog>().Heard = heard;
        Widgets.Button(parent, "Card", Tone.Blue, 0, 0, 100, 50).Clicked.Add(() => heard.Add("clicked"));

        Point(middle);
        Down();
        Point(middle + new Vector2(6, 0)); // below the threshold
        Up();
        Assert.Equal(["clicked"], heard);

        heard.Clear();
        Point(middle);
        Down();
        Point(middle + new Vector2(20, 0));
        Point(new Vector2(900, 700)); // far outside
        Up();
        Assert.Equal(["begin", "drag", "drag", "end"], heard);
    }

    [Fact]
    public void A_drag_without_a_handler_leaves_the_click()
    {
        Widgets.Button(Widgets.Canvas("Canvas"), "Stage", Tone.Blue, 0, 0, 100, 50).Clicked.Add(() => heard.Add("clicked"));
        Point(middle - new Vector2(30, 0));
        Down();
        Point(middle + new Vector2(30, 0));
        Up();
        Assert.Equal(["clicked"], heard);
    }

    [Fact]
    public void A_drag_ends_even_when_its_object_is_switched_off()
    {
        var card = Widgets.Panel(Widgets.Canvas("Canvas"), "", 0, 0, 100, 100);
        card.Object.Add<DragLog>().Heard = heard;
        Point(middle);
        Down();
        Point(middle + new Vector2(20, 0));
        card.Object.SetActive(false);
        GameLoop.Run(1);
        Assert.Equal(["begin", "drag", "end"], heard);
    }

    [Fact]
    public void A_canvas_in_the_world_is_hit_through_its_camera()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        var canvas = Widgets.Canvas("Map");
        canvas.Mode = CanvasMode.World;
        canvas.Rect.AnchoredPosition = Vector2.Zero;
        Widgets.Button(canvas, "Stage", Tone.Blue, 1000, 0, 100, 50).Clicked.Add(() => heard.Add("clicked"));
        Click();
        Assert.Empty(heard);

        camera.Transform.Position = new Vector3(1100, 0, 0);
        camera.Zoom = 0.5f;
        Click(middle - new Vector2(50, 0));
        Assert.Equal(["clicked"], heard);
    }

    [Fact]
    public void Each_escape_has_one_taker()
    {
        var menu = Taker("menu");
        var dialog = Taker("dialog");
        Escape();
        dialog.SetActive(false);
        Escape();
        menu.SetActive(false);
        Escape();
        Assert.Equal(["dialog", "menu"], heard);

        SceneObject Taker(string name)
        {
            var o = new SceneObject(name);
            o.Add<EscapeTaker>().Taken.Add(() => heard.Add(name));
            return o;
        }

        void Escape()
        {
            InputFeed.Tap(Key.Escape);
            GameLoop.Run(2);
        }
    }

    [Fact]
    public void A_steady_interface_allocates_nothing()
    {
        new SceneObject("Camera").Add<Camera>();
        var canvas = Widgets.Canvas("Canvas");
        var panel = Widgets.Panel(canvas, "Title", 0, 0, 400, 300);
        panel.Object.Add<Mask>();
        for (var i = 0; i < 10; i++) Widgets.Button(panel, $"{i}", Tone.Blue, 0, i * 20, 100, 50);
        var animator = panel.Object.Add<StateAnimator>();
        animator.States.Add(new AnimatorState { Name = "Pulse", Motion = Motion.Pulse, Loops = true });
        animator.Play("Pulse");
        var sign = Widgets.Canvas("Sign");
        sign.Mode = CanvasMode.World;
        Widgets.Disc(sign, "A", Tone.Red, 0, 0, 50);
        Frames(100);

        Assert.Equal(0, Allocated.By(() => Frames(30)));

        void Frames(int count)
        {
            for (var i = 0; i < count; i++)
            {
                InputFeed.MovePointer(middle + new Vector2(i % 7 * 30, 0));
                GameLoop.Run(1);
                Picture.Build();
            }
        }
    }

    private static void Point(Vector2 at)
    {
        InputFeed.MovePointer(at);
        GameLoop.Run(1);
    }

    private static void Down()
    {
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(1);
    }

    private static void Up()
    {
        InputFeed.Release(Key.Mouse0);
        GameLoop.Run(1);
    }

    private static void Click(Vector2? at = null)
    {
        InputFeed.Click(at ?? middle);
        GameLoop.Run(3);
    }

    internal sealed class DragLog : Component, IPointerDrag
    {
        [NotAuthored] public List<string> Heard = [];

        public void OnBeginDrag(PointerEvent pointer) => Heard.Add("begin");
        public void OnDrag(PointerEvent pointer) => Heard.Add("drag");
        public void OnEndDrag(PointerEvent pointer) => Heard.Add("end");
    }
}
