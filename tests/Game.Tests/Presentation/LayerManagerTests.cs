using static Quellmarch.Presentation.Layer.LayerName;

namespace Quellmarch.Game.Tests.Presentation;

public sealed class LayerManagerTests
{
    public LayerManagerTests()
    {
        GameLoop.Reset();
        Log.ErrorsAreFatal = true;
    }

    [Fact]
    public void What_stands_lower_on_the_screen_lies_in_front_within_its_layer()
    {
        LayerBehaviour hud = Add(Layer.LayerName.Hud, 900), low = Add(Entities, 5), older = Add(Entities, 20), younger = Add(Entities, 20),
            raised = Add(Entities, 30, yAdjust: 20), decal = Add(Decals, 0), bullet = Add(Bullets, 1), other = Add(Bullets, 99);
        GameLoop.Run(1);

        Assert.Equal([4900, 4880, 4870, 4860, 4850, 4830, 4830], Depths(decal, younger, older, raised, low, bullet, other));
        Assert.Equal(4800, hud.Transform.Position.Z);

        low.Enabled = false; // the others close up at the next physics step
        raised.Transform.LocalPosition = new Vector3(0, 60, 0);
        GameLoop.Run(2);
        Assert.Equal([4880, 4870, 4860, 4840], Depths(raised, younger, older, bullet));
    }

    [Fact]
    public void An_object_that_changes_its_layer_while_disabled_is_listed_once()
    {
        var thing = Add(Entities, 1);
        thing.Enabled = false;
        thing.SetLayer(SkyObjects);
        thing.Enabled = true;
        var above = Add(SkyObjects, 0);
        GameLoop.Run(1);
        Assert.Equal([4860, 4850], Depths(thing, above));

        thing.SetLayer(Decals);
        GameLoop.Run(2);
        Assert.Equal([4900, 4860], Depths(thing, above));
    }

    [Fact]
    public void Whoever_has_a_parent_is_sorted_by_his_place_in_the_world()
    {
        var (camp, ship) = (new SceneObject("camp"), new SceneObject("ship"));
        camp.Transform.Position = new Vector3(0, 60, 0);
        ship.Transform.Position = new Vector3(0, 100, 7);
        var guard = new SceneObject("guard", camp).Add<LayerBehaviour>();
        guard.Transform.LocalPosition = new Vector3(0, 10, 0);
        var gun = new SceneObject("gun", ship).Add<AbsolutePositionLayerBehaviour>();
        foreach (var layer in (LayerBehaviour[])[guard, gun]) layer.SetLayer(Entities);
        LayerBehaviour front = Add(Entities, 69), middle = Add(Entities, 99), behind = Add(Entities, 101);
        GameLoop.Run(1);

        Assert.Equal([4880, 4870, 4860, 4850, 4840], Depths(behind, gun, middle, guard, front));
        Assert.Equal(10, guard.Transform.LocalPosition.Y);
    }

    [Fact]
    public void A_pooled_object_begins_its_next_use_in_its_own_layer()
    {
        var template = Template.Build("unit", o =>
        {
            o.Add<PoolableBehaviour>();
            o.Add<LayerBehaviour>().layerName = Entities;
        });
        var dead = PoolManager.Spawn(template)!;
        dead.Get<LayerBehaviour>()!.SetLayer(Decals, yAdjust: 5);
        PoolManager.ReturnToPoolOrDestroy(dead);
        GameLoop.Run(2);

        var next = PoolManager.Spawn(template)!;
        GameLoop.Run(2);
        Assert.Same(dead, next);
        Assert.Equal((Entities, 0f, 4880f), (next.Get<LayerBehaviour>()!.LayerName, next.Get<LayerBehaviour>()!.yAdjust, next.Transform.Position.Z));
    }

    [Fact]
    public void What_follows_something_never_flickers_on_top()
    {
        var (front, back) = (Add(Entities, 0), Add(Entities, 100));
        back.Object.Add<Follower>();
        for (var frame = 0; frame < 6; frame++) // with a physics step and without
        {
            GameLoop.Run(1);
            Assert.Equal([4870, 4880], Depths(front, back));
        }
    }

    private static LayerBehaviour Add(Layer.LayerName layer, float y, float yAdjust = 0)
    {
        var o = new SceneObject("thing");
        o.Transform.Position = new Vector3(0, y, 0);
        var behaviour = o.Add<LayerBehaviour>();
        behaviour.SetLayer(layer, yAdjust);
        return behaviour;
    }

    private static float[] Depths(params LayerBehaviour[] things) => Array.ConvertAll(things, t => t.Transform.Position.Z);

    internal sealed class Follower : Component
    {
        protected override void OnLateFrame() => Transform.Position = new Vector3(0, 100, 0);
    }
}
