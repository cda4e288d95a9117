using System.Numerics;
using Quellmarch.Engine.Text;

namespace Quellmarch.Engine.Tests.Text;

public sealed class TextLayoutTests
{
    private const float Em = 20;

    private static readonly TextStyle topLeft = new() { Size = Em, Align = TextAlign.Left, Anchor = TextAnchor.Top };

    [Theory]
    [InlineData("one two three", 13, 1)]
    [InlineData("one two three", 3, 3)]
    [InlineData("one\ntwo", 99, 2)]
    [InlineData("one\n\ntwo", 99, 3)]
    [InlineData("one   ", 2.1f, 1)] // spaces at the end need no room
    [InlineData("abcdefgh", 2.5f, 2)] // a word longer than the box is cut
    [InlineData("half-hearted", 4, 2)]
    [InlineData("", 10, 0)]
    public void Lines_end_where_the_box_does(string text, float ems, int lines)
    {
        var layout = new TextLayout();
        layout.Arrange(text, topLeft, new Vector2(ems * Em, 1000));
        Assert.Equal(lines, layout.LineCount);
        Assert.True(layout.Size.X <= ems * Em + 0.1f);
    }

    [Fact]
    public void Scripts_without_blanks_break_anywhere()
    {
        var half = TextLayout.Measure("我们守住", topLeft).X; // as wide as the system's font makes it
        var layout = new TextLayout();
        layout.Arrange("我们守住中继站。", topLeft, new Vector2(half + 1, 1000));
        Assert.Equal(2, layout.LineCount);
    }

    [Fact]
    public void A_full_stop_never_begins_a_line()
    {
        var text = "我们守住。";
        var full = TextLayout.Measure("我们守住", topLeft).X;
        var layout = new TextLayout();
        layout.Arrange(text, topLeft, new Vector2(full + 1, 1000)); // room for everything except the period
        Assert.Equal(2, layout.LineCount);
        Assert.True(layout.Size.X < full);
    }

    [Theory]
    [InlineData(TextAlign.Left, TextAnchor.Top, 0, 0)]
    [InlineData(TextAlign.Center, TextAnchor.Middle, 0.5f, 0.5f)]
    [InlineData(TextAlign.Right, TextAnchor.Bottom, 1, 1)]
    public void Text_stands_where_its_style_says(TextAlign align, TextAnchor anchor, float right, float down)
    {
        var box = new Vector2(300, 200);
        var style = new TextStyle { Size = Em, Align = align, Anchor = anchor };
        var layout = new TextLayout();
        layout.Arrange("HHH", style, box);
        var first = layout.Glyphs[0];
        Assert.Equal((box.X - layout.Size.X) * right, first.X, 0.01f);
        Assert.Equal(-(box.Y - layout.Size.Y) * down - Fonts.ExtraBold.Ascent * Em, first.Y, 0.01f);
    }

    [Fact]
    public void Best_fit_takes_the_largest_size_that_fits()
    {
        var style = new TextStyle { BestFit = true, MinSize = 8, MaxSize = 60 };
        var box = new Vector2(160, 50);
        var layout = new TextLayout();
        layout.Arrange("Hold the relay station", style, box);
        var chosen = layout.FontSize;

        var same = new TextStyle { Size = chosen };
        var larger = new TextStyle { Size = chosen + 1 };
        Assert.True(TextLayout.Measure("Hold the relay station", same, box.X).Y <= box.Y);
        Assert.True(TextLayout.Measure("Hold the relay station", larger, box.X).Y > box.Y);

        layout.Arrange("Incomprehensibilities", style, box); // small is better than cut off
        Assert.Equal(1, layout.LineCount);
        layout.Arrange("Go", style, box);
        Assert.InRange(layout.FontSize, 40, 60);
    }

    [Fact]
    public void Sizes_are_in_proportion()
    {
        var small = TextLayout.Measure("Quellmarch 123", new TextStyle { Size = 10 });
        var large = TextLayout.Measure("Quellmarch 123", new TextStyle { Size = 50 });
        Assert.Equal(small.X * 5, large.X, 0.01f);
        Assert.Equal(small.Y * 5, large.Y, 0.01f);
    }

    [Fact]
    public void A_steady_text_allocates_nothing()
    {
        var layout = new TextLayout();
        Assert.Equal(0, Allocated.By(() =>
        {
            for (var i = 0; i < 2; i++) layout.Arrange("Wave 3 of 12", topLeft, new Vector2(100 + i, 50));
        }));
    }
}
