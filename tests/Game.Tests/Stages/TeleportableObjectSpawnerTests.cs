using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Stages;

public sealed class TeleportableObjectSpawnerTests : HeroTest
{
    [Fact]
    public void What_is_beamed_in_appears_in_the_flash_and_can_be_taken_then()
    {
        var spawner = new TeleportableObjectSpawner(Assets.LoadTemplate("pickups/command_point")!, UniqueGameObjects.GetWorld()!.EffectsController!);
        var here = new SceneObject("Here");
        here.Transform.Place((place + new Vector2(40, 0)).ToVector3());
        spawner.TeleportInLocation("Here");
        spawner.TeleportInLocation(place.X, place.Y);
        GameLoop.RunSeconds(0.9);
        Assert.Empty(Shown());
        GameLoop.RunSeconds(0.7);
        Assert.Equal([place, place + new Vector2(40, 0)], Shown().OrderBy(static at => at.X));
        Assert.Empty(complaints);
    }

    private static IEnumerable<Vector2> Shown() =>
        All<PickupScript>().Where(static pickup => pickup.IsActiveAndEnabled).Select(static pickup => pickup.Transform.Position.ToVector2());
}
