using System.Numerics;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Engine.Tests.Interface;

public sealed class LayoutGroupTests : EngineTest
{
    private readonly RectTransform box;
    private readonly LayoutGroup group;

    public LayoutGroupTests()
    {
        Screen.Resize(1024, 768);
        box = Widgets.Box(Widgets.Canvas("Canvas"), "Box", 0, 0, 300, 200);
        group = box.Object.Add<LayoutGroup>();
        (group.Spacing, group.Padding) = (new Vector2(10, 10), new Vector4(5, 5, 5, 5));
        foreach (var size in new[] { 40, 60, 50 }) Widgets.Box(box, $"{size}", 0, 0, size, size);
    }

    // The centers of the three, relative to the center of the box.
    [Theory]
    [InlineData(1, 0, 1, "-125,75 -115,15 -120,-50")] // a column at the upper left
    [InlineData(0, 0.5f, 0.5f, "-65,0 -5,0 60,0")] // a row in the center
    [InlineData(2, 0, 1, "-125,65 -65,65 -120,0")] // two per row
    public void Children_stand_in_lines(int columns, float x, float y, string places)
    {
        (group.Columns, group.Align) = (columns, new Vector2(x, y));
        Assert.Equal(places, Places());
    }

    [Fact]
    public void A_hidden_child_leaves_no_gap_and_the_box_fits()
    {
        box.Transform.Child(1).Object.SetActive(false);
        (group.FitsWidth, group.FitsHeight) = (true, true);
        GameLoop.Run(1);
        Assert.Equal(new Vector2(60, 110), box.Size);
        Assert.Equal(-25, box.Transform.Child(2).LocalPosition.Y);
    }

    private string Places()
    {
        GameLoop.Run(1);
        return string.Join(' ', Enumerable.Range(0, 3).Select(i => box.Transform.Child(i).LocalPosition).Select(static p => FormattableString.Invariant($"{p.X},{p.Y}")));
    }
}
