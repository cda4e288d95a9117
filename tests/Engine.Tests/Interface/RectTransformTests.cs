using System.Numerics;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Engine.Tests.Interface;

public sealed class RectTransformTests : EngineTest
{
    private readonly Canvas canvas;

    public RectTransformTests()
    {
        Screen.Resize(1024, 768);
        canvas = Widgets.Canvas("Canvas");
    }

    [Fact]
    public void Rectangles_follow_the_window()
    {
        var corner = Widgets.Box(canvas, "Corner", 0, 0, 1, 1);
        corner.Pin(Vector2.One, new Vector2(-16, -16), new Vector2(200, 100));
        var band = Widgets.Box(corner, "Band", 0, 0, 1, 1);
        band.Stretch(10, 20, 30, 40);
        Assert.Equal(new Vector3(1008, 752, 0), corner.Transform.Position);
        Assert.Equal(new Vector2(160, 40), band.Size);
        Assert.Equal(new Rect(818, 672, 160, 40), InWorld(band));

        Screen.Resize(2560, 1440); // 16:9, matched by height: 1365.33 wide
        GameLoop.Run(1);
        Assert.Equal(1365.33f - 16, corner.Transform.Position.X, 0.01f);
        Assert.Equal(new Vector2(160, 40), band.Size);
    }

    [Fact]
    public void A_canvas_can_cover_what_its_camera_shows()
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.Position = new Vector3(5000, 0, 0);
        canvas.Camera = camera;
        canvas.Mode = CanvasMode.View;
        var corner = Widgets.Box(canvas, "Corner", 0, 0, 1, 1);
        corner.Pin(Vector2.One, Vector2.Zero, new Vector2(20, 20));
        Assert.Equal(new Vector3(5512, 384, 0), corner.Transform.Position);

        Screen.Resize(2048, 768);
        GameLoop.Run(1);
        Assert.Equal(new Vector3(6024, 384, 0), corner.Transform.Position);
    }

    [Fact]
    public void The_rectangle_goes_with_whatever_moves_the_transform()
    {
        var box = Widgets.Box(canvas, "Box", 10, 20, 100, 100);
        Tween.MoveLocal(box.Object, new Vector3(110, 20, 0), 0.1f);
        GameLoop.RunSeconds(0.3);
        Assert.Equal(new Vector2(110, 20), box.AnchoredPosition);

        var panel = Widgets.Box(canvas, "Panel", 200, 0, 100, 100);
        box.Transform.SetParent(panel.Transform);
        Assert.Equal(new Vector2(-90, 20), box.AnchoredPosition);
        box.Transform.SetParent(canvas.Transform, keepWorld: false);
        GameLoop.Run(1);
        Assert.Equal(512 - 90, box.Transform.Position.X);
    }

    [Fact]
    public void Copies_keep_their_layout()
    {
        var template = Template.Build("Sign", root =>
        {
            root.Add<RectTransform>().Pin(new Vector2(0, 1), new Vector2(5, -5), new Vector2(50, 20));
            Widgets.Label(root.Get<RectTransform>()!, "Text", 12, 0, 0, 0, 0).Rect.Stretch();
        });
        var copy = template.Instantiate(canvas.Object);
        Assert.Equal(new Vector3(5, 763, 0), copy.Transform.Position);
        Assert.Equal(new Vector2(50, 20), copy.GetInChildren<Label>()!.Rect.Size);
        Assert.Equal("Text", copy.GetInChildren<Label>()!.Text);
    }

    [Fact]
    public void A_scroll_view_moves_between_its_ends()
    {
        var view = Widgets.Sliced(canvas, Skin.Well, 0, 0, 200, 300);
        var content = Widgets.Box(view, "Content", 0, 0, 200, 1000);
        content.Pin(new Vector2(0.5f, 1), Vector2.Zero, new Vector2(200, 1000));
        var scroll = view.Object.Add<ScrollView>();
        scroll.Content = content;
        Assert.Equal(1, scroll.NormalizedPosition.Y);

        scroll.NormalizedPosition = Vector2.Zero;
        Assert.Equal(700, content.AnchoredPosition.Y, 0.01f);

        InputFeed.MovePointer(new Vector2(512, 384));
        InputFeed.TurnWheel(100);
        GameLoop.Run(1);
        Assert.Equal(view.Object, Pointers.At(new Vector2(512, 384)));
        GameLoop.Run(1);
        Assert.Equal(0, content.AnchoredPosition.Y, 0.01f);

        // Thrown upward: it keeps gliding after the pointer is released, then stops.
        InputFeed.Press(Key.Mouse0);
        for (var y = 384; y < 500; y += 20)
        {
            InputFeed.MovePointer(new Vector2(512, y));
            GameLoop.Run(1);
        }

        InputFeed.Release(Key.Mouse0);
        GameLoop.Run(1);
        var left = content.AnchoredPosition.Y;
        GameLoop.RunSeconds(5);
        Assert.InRange(content.AnchoredPosition.Y, left + 50, 700);
        Assert.Equal(Vector2.Zero, scroll.Velocity);
    }

    [Fact]
    public void In_its_next_use_a_box_has_its_title_at_its_edge_whatever_height_it_had_before()
    {
        var template = Template.Build("Box", static o =>
        {
            o.Add<Pooled>();
            RectTransform.Of(o).Size = new Vector2(100, 100);
            var title = RectTransform.Of(new SceneObject("Title", o));
            title.AnchorMin = title.AnchorMax = new Vector2(0.5f, 1);
        });
        var box = template.Instantiate(canvas.Object);
        foreach (var height in (ReadOnlySpan<float>)[60, 80])
        {
            RectTransform.Of(box).Height = height;
            GameLoop.Run(1);
            Assert.Equal(height / 2, box.Transform.Child(0).LocalPosition.Y);
            Recycling.RestoreMarked(box);
        }
    }

    private static Rect InWorld(RectTransform rect)
    {
        var place = rect.Transform.Position;
        return new Rect(place.X + rect.Area.X, place.Y + rect.Area.Y, rect.Width, rect.Height);
    }

    internal sealed class Pooled : Component
    {
        protected override void OnCreate() => Recycling.Remember(Object);
    }
}
