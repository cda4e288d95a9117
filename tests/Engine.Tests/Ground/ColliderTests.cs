using System.Numerics;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Engine.Tests.Ground;

public sealed class ColliderTests : EngineTest
{
    [Fact]
    public void ALineStopsAtTheFirstColliderItEnters()
    {
        var near = Box("Near", 100, 0);
        var far = Box("Far", 200, 0);
        Box("Own", 0, 0);
        var passed = Box("Passed", 50, 0);
        passed.Object.Layer = Layers.IgnoreRaycast;

        Assert.True(Colliders.LineCast(Vector2.Zero, new(300, 0), out var hit));
        Assert.Equal(new ColliderHit(near, new(90, 0), 90), hit);
        Assert.False(Colliders.LineCast(Vector2.Zero, new(89, 0), out _));

        var hits = new ColliderHit[5];
        Assert.Equal(3, Colliders.RayCast(Vector2.Zero, new(2, 0), 1000, hits));
        Assert.Equal([passed, near, far], hits.Take(3).Select(x => x.Collider));
        Assert.Equal(1, Colliders.RayCast(Vector2.Zero, new(2, 0), 1000, hits.AsSpan(0, 1)));
        Assert.Same(passed, hits[0].Collider);

        near.Enabled = false;
        far.Transform.Position = new Vector3(0, 5000, 0);
        GameLoop.Run(1);
        Assert.False(Colliders.LineCast(Vector2.Zero, new(300, 0), out _));
        Assert.Same(far, Colliders.OverlapPoint(new(9, 5009)));
    }

    [Fact]
    public void ShapesAreTurnedAndStretchedWithTheirObjects()
    {
        var ellipse = new SceneObject("Pond").Add<EllipseCollider>();
        ellipse.Radii = new Vector2(10, 5);
        ellipse.Transform.LocalScale = new Vector3(2, 2, 1);
        ellipse.Transform.Angle = 90;
        Assert.True(ellipse.Contains(new(0, 19.9f)));
        Assert.False(ellipse.Contains(new(19.9f, 0)));
        Assert.False(ellipse.Contains(new(8, 17)));

        var star = new SceneObject("Corner").Add<PolygonCollider>();
        star.Points.AddRange([new(100, 0), new(200, 0), new(200, 100), new(190, 10)]);
        var met = new List<Collider>();
        Colliders.OverlapArea([new(100, 50), new(150, 50), new(150, 100)], met);
        Assert.Empty(met);
        Colliders.OverlapArea([new(100, 50), new(250, 50), new(100, 100)], met);
        Assert.Equal([star], met);
    }

    [Fact]
    public void AnAreaTellsWhoComesAndWhoLeaves()
    {
        var told = new List<string>();
        var area = Box("Area", 0, 0);
        area.OverlapBegin.Add(other => told.Add("+" + other.Object.Name));
        area.OverlapEnd.Add(other => told.Add("-" + other.Object.Name));
        var unit = Box("Unit", 500, 0);
        GameLoop.Run(2);
        Assert.Empty(told);

        unit.Transform.Position = new Vector3(15, 0, 0);
        GameLoop.Run(4);
        Assert.Equal(["+Unit"], told);

        area.Enabled = false;
        GameLoop.Run(2);
        area.Enabled = true;
        GameLoop.Run(2);
        Assert.Equal(["+Unit", "+Unit"], told);

        unit.Object.SetActive(false);
        GameLoop.Run(2);
        Assert.Equal(["+Unit", "+Unit", "-Unit"], told);
    }

    [Fact]
    public void QuestionsAndOverlapsAllocateNothing()
    {
        for (var i = 0; i < 50; i++)
            Box("Barrier", i * 30, i % 7 * 30).OverlapBegin.Add(_ => { });
        GameLoop.Run(4);
        Assert.Equal(0, Allocated.By(() =>
        {
            Colliders.LineCast(new(-50, 60), new(900, 100), out _);
            Colliders.OverlapPoint(new(30, 30));
            Colliders.ReportOverlaps();
        }));
    }

    private static BoxCollider Box(string name, float x, float y)
    {
        var box = new SceneObject(name).Add<BoxCollider>();
        box.Size = new Vector2(20);
        box.Transform.Position = new Vector3(x, y, 0);
        return box;
    }
}
