using System.Numerics;

namespace Quellmarch.Engine.Tests;

public sealed class TransformTests : EngineTest
{
    [Fact]
    public void Children_follow_place_angle_and_scale()
    {
        var parent = new SceneObject("p").Transform;
        var child = new SceneObject("c", parent.Object).Transform;
        child.LocalPosition = new Vector3(10, 0, 1);
        parent.LocalAngle = 90;
        parent.LocalScale = new Vector3(2, 2, 1);
        parent.Position = new Vector3(5, 5, 7);
        Near(new Vector3(5, 25, 8), child.Position);
        child.SetParent(null);
        Near(new Vector3(5, 25, 8), child.Position);
        Assert.Equal(90, child.Angle, 3);
        child.SetParent(parent);
        Near(new Vector3(10, 0, 1), child.LocalPosition);
    }

    [Fact]
    public void The_shown_place_lies_between_the_last_two_steps()
    {
        var walker = new SceneObject("w").Add<Walker>();
        GameLoop.Frame(1 / 30.0);
        GameLoop.Frame(1 / 30.0);
        Assert.Equal((20f, 10f), (walker.Transform.Position.X, walker.Transform.Shown.X));
        GameLoop.Frame(1 / 60.0);
        Assert.Equal(15, walker.Transform.Shown.X, 2);
        walker.Transform.LocalPosition = walker.Transform.LocalPosition with { Z = 5 };
        Assert.Equal(15, walker.Transform.Shown.X, 2);
        walker.Transform.Position = new Vector3(100, 0, 0);
        Assert.Equal(100, walker.Transform.Shown.X);
    }

    [Fact]
    public void A_new_depth_is_no_movement_below_a_turned_parent_either()
    {
        var parent = new SceneObject("p").Transform;
        (parent.LocalAngle, parent.LocalPosition) = (33, new Vector3(0.1f, 0.7f, 2));
        var child = new SceneObject("w", parent.Object).Add<Walker>().Transform;
        GameLoop.Frame(1 / 30.0);
        GameLoop.Frame(1.5 / 30.0);
        var shown = child.Shown;
        child.Position = child.Position with { Z = 50 };
        Near(shown with { Z = 50 }, child.Shown);
        Assert.Equal(50, child.Position.Z);
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"expected {expected}, was {actual}");

    public sealed class Walker : Component
    {
        protected override void OnPhysicsStep() => Transform.Position += new Vector3(10, 0, 0);
    }
}
