using System.Numerics;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Engine.Tests.Interface;

public sealed class ImageTests : EngineTest
{
    private readonly Canvas canvas;

    public ImageTests()
    {
        Screen.Resize(1024, 768);
        canvas = Widgets.Canvas("Canvas");
    }

    [Theory]
    [InlineData(FillDirection.FromLeft)]
    [InlineData(FillDirection.FromTop)]
    [InlineData(FillDirection.Clockwise)]
    [InlineData(FillDirection.CounterClockwise)]
    public void A_filled_image_covers_its_share(FillDirection direction)
    {
        var image = Widgets.Image(canvas, Skin.Shade, 0, 0, 100, 100);
        (image.Kind, image.FillDirection) = (ImageKind.Filled, direction);
        foreach (var eighths in Enumerable.Range(0, 9))
        {
            image.FillAmount = eighths / 8f;
            Assert.Equal(100 * 100 * eighths / 8f, CoveredArea(Draw()), 1f);
        }

        image.FillAmount = 0.25f;
        var list = Draw();
        var middle = Vector2.Zero;
        foreach (var corner in list.Vertices) middle += corner.Place / list.VertexCount;
        Assert.Equal(direction is FillDirection.Clockwise, middle.X > 512);
    }

    [Fact]
    public void Sliced_corners_keep_their_size()
    {
        Widgets.Sliced(canvas, Skin.Panel, 0, 0, 400, 300);
        var list = Draw();
        Assert.Equal(9 * 4, list.VertexCount);
        Assert.Equal(400 * 300, CoveredArea(list), 1f);
        Assert.Equal(Skin.Border.X, list.Vertices[1].Place.X - list.Vertices[0].Place.X);
    }

    [Fact]
    public void Masks_and_groups_hold_for_all_below()
    {
        var outer = Widgets.Box(canvas, "Outer", 0, 0, 200, 200);
        outer.Object.Add<Mask>();
        var inner = Widgets.Box(outer, "Inner", 50, 0, 200, 100);
        inner.Object.Add<Mask>();
        inner.Object.Add<CanvasGroup>().Alpha = 0.5f;
        Widgets.Image(inner, default, 0, 0, 500, 500).Color = new Color(1, 1, 1, 0.5f);

        var list = Draw();
        Assert.Equal(64, list.Vertices[0].Color.A);
        Assert.Contains(Enumerable.Range(0, list.BatchCount).Select(list.Batch), b => b.IndexCount > 0 && b.Clip == new Rect(462, 334, 150, 100));
    }

    [Fact]
    public void A_group_that_is_added_last_fades_its_own_picture_too()
    {
        var button = Widgets.Button(canvas, "", Tone.Blue, 0, 0, 100, 50);
        var group = button.Object.Add<CanvasGroup>();
        (group.Alpha, group.Interactable) = (0.5f, false);
        Assert.Equal(128, Draw().Vertices[0].Color.A);
        Assert.False(button.Works);
    }

    private static DrawList Draw()
    {
        GameLoop.Run(1);
        Picture.Build();
        return Picture.Passes[^1].List;
    }

    private static float CoveredArea(DrawList list)
    {
        var area = 0f;
        for (var i = 0; i < list.IndexCount; i += 3)
        {
            var (a, b, c) = (list.Vertices[list.Indices[i]].Place, list.Vertices[list.Indices[i + 1]].Place, list.Vertices[list.Indices[i + 2]].Place);
            area += MathF.Abs((b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X)) / 2;
        }

        return area;
    }
}
