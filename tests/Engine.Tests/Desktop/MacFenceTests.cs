using System.Numerics;
using Quellmarch.Engine.Desktop;

namespace Quellmarch.Engine.Tests.Desktop;

public sealed class MacFenceTests
{
    private readonly MacFence fence = new();

    [Fact]
    public void A_pointer_that_is_pushed_out_is_put_back_each_time()
    {
        Assert.Null(Move(799.5f, 300));
        for (var i = 0; i < 3; i++) Assert.Equal(new Vector2(799, 301), Move(804, 300.7f));
        Assert.Null(Move(799, 301));
        Assert.Equal(new Vector2(20, 0), Move(20, -3));
    }

    [Fact]
    public void A_pointer_that_the_player_leaves_alone_stays_where_it_is()
    {
        Assert.Null(Move(900, 300, held: false)); // in a pause
        Assert.Null(Move(900, 300));
        Assert.Null(Move(700, 300));
        Assert.Null(fence.PlaceInside(new Vector2(700, 300), new Vector2(640, 400), held: true)); // the window has shrunk
    }

    private Vector2? Move(float x, float y, bool held = true) => fence.PlaceInside(new Vector2(x, y), new Vector2(800, 600), held);
}
