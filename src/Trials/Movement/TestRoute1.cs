using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Sends an enemy along half of the first path and then half of the second.</summary>
internal sealed class TestRoute1 : Component
{
    [NameOf("object")] private const string Enemy = "TestEnemy";

    protected override void OnStart()
    {
        var world = UniqueGameObjects.GetWorld()!;
        var route = new Route(
        [
            new Segment { path = world.GetPath(0)!, fromPointIndex = 0, toPointIndex = 30 },
            new Segment { path = world.GetPath(1)!, fromPointIndex = 30, toPointIndex = 60 },
        ]);
        SceneObject.Find(Enemy)!.Get<FollowPathBehaviour>()!.SetNavigator(new RouteNavigator(route, 0));
    }
}
