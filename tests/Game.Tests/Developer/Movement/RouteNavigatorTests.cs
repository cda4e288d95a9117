using Quellmarch.Developer;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Developer.Movement;

public sealed class RouteNavigatorTests
{
    [Fact]
    public void At_the_end_of_a_stretch_it_goes_on_where_the_next_one_begins()
    {
        var route = new Route([Stretch(height: 0, from: 1, to: 2), Stretch(height: 10, from: 4, to: 5)]);
        var navigator = new RouteNavigator(route, 0);

        Assert.Equal([new(1, 0), new(2, 0), new(4, 10), new(5, 10)], Walk(navigator));
        navigator.Reset();
        Assert.Equal(new Vector2(1, 0), navigator.GetNextStepPosition());
    }

    private static List<Vector2> Walk(Navigator navigator)
    {
        var places = new List<Vector2> { navigator.GetNextStepPosition() };
        while (!navigator.IsOnLastStep())
        {
            navigator.NextStep();
            places.Add(navigator.GetNextStepPosition());
        }
        return places;
    }

    private static Segment Stretch(float height, int from, int to)
    {
        var points = Enumerable.Range(0, 8).Select(x => new Vector2(x, height)).ToList();
        return new Segment { path = new Quellmarch.Battlefield.Path([new Subpath(points)]), fromPointIndex = from, toPointIndex = to };
    }
}
