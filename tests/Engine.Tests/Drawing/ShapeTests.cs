using System.Numerics;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Engine.Tests.Drawing;

public sealed class ShapeTests
{
    private readonly DrawList list = new();

    public ShapeTests() => GameLoop.Reset();

    [Fact]
    public void A_mesh_lies_where_its_object_does()
    {
        var renderer = new SceneObject("Mesh").Add<MeshRenderer>();
        var (a, b, c) =
            (renderer.Mesh.Add(new(0, 0), default, default), renderer.Mesh.Add(new(10, 0), default, default), renderer.Mesh.Add(new(0, 4), default, default));
        renderer.Mesh.AddTriangle(a, b, c);
        renderer.Transform.Position = new Vector3(100, 50, 0);
        renderer.Transform.LocalAngle = 90;
        renderer.Transform.LocalScale = new Vector3(2, 2, 1);

        renderer.Draw(list);

        AssertNear(new Rect(92, 50, 8, 20), renderer.WorldBounds);
        AssertNear(new Rect(92, 50, 8, 20), DrawnBounds());
    }

    [Fact]
    public void A_line_keeps_its_width_around_corners()
    {
        var line = new SceneObject("Line").Add<LineRenderer>();
        (line.StartWidth, line.EndWidth, line.Count) = (10, 10, 3);
        line.SetPoint(1, new Vector2(100, 0));
        line.SetPoint(2, new Vector2(100, 100));

        line.Draw(list);

        AssertNear(new Rect(0, -5, 105, 105), DrawnBounds());
        Assert.Contains(list.Vertices.ToArray(), v => Vector2.Distance(v.Place, new Vector2(105, -5)) < 0.01f);
        Assert.Contains(list.Vertices.ToArray(), v => Vector2.Distance(v.Place, new Vector2(95, 5)) < 0.01f);
    }

    [Fact]
    public void A_trail_follows_fades_and_is_forgotten()
    {
        var trail = new SceneObject("Trail").Add<TrailRenderer>();
        (trail.Lifetime, trail.StartWidth) = (0.5f, 2);
        for (var i = 0; i < 60; i++)
        {
            trail.Transform.Position += new Vector3(10, 0, 0);
            GameLoop.Run(1);
        }

        Assert.InRange(trail.WorldBounds.Width, 280, 320); // half a second at 600 units per second
        Assert.Equal(600, trail.WorldBounds.Right, 3f);

        trail.Emitting = false;
        GameLoop.Run(31);
        Assert.Equal(default, trail.WorldBounds);

        trail.Emitting = true;
        GameLoop.Run(2);
        trail.Object.SetActive(false);
        trail.Object.SetActive(true);
        Assert.Equal(default, trail.WorldBounds);
    }

    private Rect DrawnBounds()
    {
        var places = list.Vertices.ToArray().Select(v => v.Place).ToArray();
        return Rect.Between(places.Aggregate(Vector2.Min), places.Aggregate(Vector2.Max));
    }

    private static void AssertNear(Rect expected, Rect actual)
    {
        Assert.Equal(expected.X, actual.X, 0.01f);
        Assert.Equal(expected.Y, actual.Y, 0.01f);
        Assert.Equal(expected.Right, actual.Right, 0.01f);
        Assert.Equal(expected.Top, actual.Top, 0.01f);
    }
}
