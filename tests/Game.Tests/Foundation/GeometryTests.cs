namespace Quellmarch.Game.Tests.Foundation;

public sealed class GeometryTests
{
    private static readonly string[] directions = ["down", "lower", "level", "higher", "up"];

    public GeometryTests() => GameLoop.Reset();

    [Theory]
    [InlineData(100, 0, 0, 100, true)]
    [InlineData(0, 75, 0, 100, true)]
    [InlineData(0, 76, 0, 100, false)]
    [InlineData(10, 0, 10, 50, false)]
    [InlineData(0, 37.5, 10, 50, true)]
    [InlineData(0, 0, 0, 50, true)]
    public void Ranges_are_ellipses(float x, float y, float min, float max, bool inside) =>
        Assert.Equal(inside, Utils.IsInRange(Vector2.Zero, new Vector2(x, y), min, max));

    [Fact]
    public void A_range_indicator_is_tilted_like_the_ground()
    {
        Assert.Equal(16, Utils.DistancePerspectiveSqr(Vector2.Zero, new Vector2(0, 3)));
        Assert.Equal(new Vector3(100, 75, 0), Utils.BoundsFromRange(new Vector2(10, 20), 100).Extents);
        Assert.Equal(0, Vector3.Distance(new Vector3(0, 0.6614378f, 0.75f), Utils.RANGE_VECTOR_UP), 1e-5);
    }

    [Fact]
    public void Angles_go_the_short_way()
    {
        Assert.Equal((-90f, 30f, 360f), (Utils.MinimumAngle(0, 270), Utils.MinimumAngle(10, 400), Utils.MinimumAngle(0, 720)));
        Assert.Equal((180f, 170f), (Utils.RoundRealAngle(540), Utils.RoundRealAngle(-190)));
        Assert.Equal((true, false, true), (Utils.IsAngleBetween(30, 0, 90), Utils.IsAngleBetween(30, 90, 0), Utils.IsAngleBetween(90.005f, 0, 90)));
        Assert.Equal(new[] { 90f, 180f, 270f, 0f }, new[] { Vector2.UnitY, -Vector2.UnitX, -Vector2.UnitY, Vector2.Zero }.Select(v => v.Angle()));
    }

    [Theory]
    [InlineData(170, 20, true)] // the target is at 180
    [InlineData(-170, 20, true)]
    [InlineData(169, 20, false)]
    [InlineData(0, 360, true)]
    public void A_fire_angle_is_a_cone_around_where_the_weapon_points(float current, float width, bool hit) =>
        Assert.Equal(hit, Utils.IsTargetInFireAngle(new Vector2(5, 5), new Vector2(1, 5), current, width));

    [Fact]
    public void A_chance_of_nothing_never_comes_true()
    {
        var hits = new int[4];
        float[] chances = [0, 0.25f, 1, 3];
        for (var i = 0; i < 4000; i++)
            for (var c = 0; c < chances.Length; c++)
                if (Utils.RandomWithPercentage(chances[c])) hits[c]++;
        Assert.Equal((0, 4000, 4000), (hits[0], hits[2], hits[3]));
        Assert.InRange(hits[1], 850, 1150);
    }

    [Fact]
    public void Points_of_a_ring_run_clockwise_from_the_top()
    {
        var points = new List<Vector2>();
        Utils.GetPointsInCircle(10, 4, points);
        Assert.Equal([new(0, 7.5f), new(10, 0), new(0, -7.5f), new(-10, 0)], points.Select(p => new Vector2(MathF.Round(p.X, 3), MathF.Round(p.Y, 3))));
        Assert.Equal(new Vector2(2, 0), Utils.RandomizePositionInFixedDirection(new Range(2.5f, 2.5f), 0));
    }

    [Theory]
    [InlineData(-90, "down")]
    [InlineData(0, "level")]
    [InlineData(45, "higher")]
    [InlineData(90, "up")]
    [InlineData(180, "level")]
    [InlineData(135, "higher")]
    [InlineData(-135, "lower")]
    public void Left_and_right_share_the_pictures_of_a_direction(float angle, string expected) =>
        Assert.Equal(expected, Utils.GetAttackAnimation(angle, directions));

    [Fact]
    public void Bigger_bodies_are_pushed_less()
    {
        Assert.Equal([1, 1, 0.9f, 0.7f, 0.5f, 1], new[] { UnitSize.Tiny, UnitSize.Small, UnitSize.Medium, UnitSize.Big, UnitSize.Huge, UnitSize.Undefined }
            .Select(Utils.GetUnitSizeRelocateMultiplier));
    }

    [Fact]
    public void Halves_round_to_the_even_number() =>
        Assert.Equal(new Vector3(2, -2, 4), new Vector3(2.5f, -2.5f, 3.5f).RoundCoordinates());

    [Fact]
    public void Names_are_looked_up_depth_first_and_upwards()
    {
        var root = new SceneObject("root");
        var a = new SceneObject("A", root);
        _ = new SceneObject("A1", a);
        _ = new SceneObject("B", root);
        root.Transform.CreateChildIfNotExist("B");
        root.Transform.CreateChildIfNotExist("C");
        Assert.Equal("A A1 B C", string.Join(' ', root.Transform.GetChildrenRecursive(includeCurrent: false).Select(t => t.Object.Name)));
        var a1 = root.Transform.FindInHierarchy("A1")!;
        Assert.Equal(root, a1.FindParent("root"));
        Assert.True(a1.FindParent("B") == null);
    }
}
