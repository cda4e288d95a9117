using Quellmarch.Developer;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Plays the demo with a mouse: anything broken in the engine shows here.</summary>
public sealed class DemoTests : SceneTest
{
    private readonly Crowd crowd;
    private readonly Camera camera;

    public DemoTests()
    {
        Play("demo");
        GameLoop.Run(2);
        crowd = SceneObject.FindFirst<Crowd>()!;
        camera = SceneObject.FindFirst<Camera>()!;
    }

    [Fact]
    public void Everybody_walks_around_the_walls_to_where_one_clicks()
    {
        var place = new Vector2(380, 560); // behind a wall for most of them
        Click(place);
        GameLoop.RunSeconds(1);
        Assert.All(crowd.Walkers, walker => Assert.True(walker.IsWalking));

        GameLoop.RunSeconds(25);
        Assert.Equal(30, crowd.Walkers.Count);
        Assert.All(crowd.Walkers, walker => Assert.False(walker.IsWalking));
        Assert.All(crowd.Walkers, walker => Assert.InRange(Vector2.Distance(walker.Place, place), 0, 240));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_clicked_figure_bursts_and_all_goes_back_to_its_pool()
    {
        int Burst()
        {
            var victim = crowd.Walkers[0];
            Click(victim.Place + new Vector2(0, 15));
            Assert.Equal(29, crowd.Walkers.Count);
            Assert.False(victim.IsActiveAndEnabled);
            GameLoop.RunSeconds(4);
            Assert.Equal(30, crowd.Walkers.Count);
            Assert.Equal(Spark.Made, IdleObjects());
            return Spark.Made;
        }

        GameLoop.RunSeconds(20);
        var made = Burst();
        Assert.InRange(made, 1, 100);
        Assert.Equal(made, Burst());
        Assert.Empty(complaints);
    }

    [Fact]
    public void Space_stops_everything_but_the_view()
    {
        GameLoop.RunSeconds(0.5);
        InputFeed.Tap(Key.Space);
        GameLoop.Run(1);
        var (before, zoom) = (crowd.Walkers.Select(walker => walker.Place).ToList(), camera.Zoom);
        InputFeed.TurnWheel(2);
        GameLoop.RunSeconds(1);
        Assert.Equal(before, crowd.Walkers.Select(walker => walker.Place));
        Assert.True(camera.Zoom > zoom);

        SceneObject.Find("Button Pause")!.Get<Button>()!.Click();
        GameLoop.RunSeconds(0.5);
        Assert.NotEqual(before, crowd.Walkers.Select(walker => walker.Place));
        Assert.Empty(complaints);
    }

    private void Click(Vector2 place)
    {
        camera.Transform.Position = new Vector3(place, 0);
        GameLoop.Run(1);
        InputFeed.Click(camera.WorldToScreen(place));
        GameLoop.Run(2);
    }

    private static int IdleObjects() => PoolManager.GetAllPools().Sum(pool => ((GameObjectPool)pool).PooledObjectsCount());
}
