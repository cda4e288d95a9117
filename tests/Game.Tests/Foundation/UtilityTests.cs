using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Ground;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Foundation;

public sealed class UtilityTests
{
    public UtilityTests() => GameLoop.Reset();

    [Fact]
    public void Named_placeholders_are_filled_from_a_dictionary()
    {
        var values = new Dictionary<string, object> { ["Current"] = 3, ["Total"] = 5 };
        Assert.Equal("(3/5) remaining", Utils.GetDefaultTextFormatter().Format("({Current}/{Total}) remaining", values));
        Assert.Contains("Missing", Utils.GetDefaultTextFormatter().Format("{Missing} and {Current", values));
    }

    [Theory]
    [InlineData("hero_dr_dirad", "HeroDrDirad")]
    [InlineData("hero__x", "HeroX")]
    public void A_hero_key_names_its_assets(string key, string name) => Assert.Equal(name, Utils.ConvertHeroKeyToName(key));

    [Theory]
    [InlineData(320, 16)]
    [InlineData(190, 10)]
    [InlineData(0, 10)]
    public void Drag_thresholds_follow_the_screen(float dpi, int pixels)
    {
        var before = Screen.Dpi;
        Screen.Dpi = dpi;
        Assert.Equal(pixels, Utils.AdaptDragThresholdToResolution(10));
        Screen.Dpi = before;
    }

    [Fact]
    public void A_view_moves_only_as_far_as_it_must()
    {
        var view = new Vector2(100, 100);
        Assert.Equal(new Vector2(10, 0), Utils.CalculateCameraAdjustVector(Vector2.Zero, view, new Vector2(40, 10), new Vector2(40, 20)));
        Assert.Equal(new Vector2(-10, 0), Utils.CalculateCameraAdjustVector(Vector2.Zero, view, new Vector2(-40, 0), new Vector2(40, 20)));
    }

    [Fact]
    public void Corners_of_a_polygon_turn_and_grow_with_it()
    {
        var polygon = new SceneObject("polygon").Add<PolygonCollider>();
        polygon.Transform.Position = new Vector3(10, 0, 5);
        polygon.Transform.LocalScale = new Vector3(2, 1, 1);
        Assert.Equal(new Vector2(12, 1), polygon.GetWorldPoint(Vector2.One));
        polygon.Transform.LocalAngle = 90;
        var corner = polygon.GetWorldPoint(Vector2.One);
        Assert.InRange(Vector2.Distance(corner, new Vector2(9, 2)), 0, 1e-4f);
        Assert.InRange(Vector2.Distance(polygon.GetLocalPoint(corner), Vector2.One), 0, 1e-4f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_polygon_is_filled_whatever_its_shape_and_turn(bool turned)
    {
        var polygon = new SceneObject("polygon").Add<PolygonCollider>();
        polygon.Points = [new(0, 0), new(4, 0), new(4, 4), new(2, 1), new(0, 4)]; // an upside-down M: 16 without a notch of 6
        if (turned) polygon.Points.Reverse();
        var mesh = MeshUtils.CreateMeshFromCollider(polygon);
        var area = 0f;
        for (var i = 0; i < mesh.Triangles.Length; i += 3)
        {
            var (a, b, c) = (mesh.Vertices[mesh.Triangles[i]].Place, mesh.Vertices[mesh.Triangles[i + 1]].Place, mesh.Vertices[mesh.Triangles[i + 2]].Place);
            area += Math.Abs((b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X)) / 2;
        }
        Assert.Equal((9, 10f), (mesh.Triangles.Length, area));
    }

    [Fact]
    public void Values_are_found_by_container_and_key()
    {
        var container = new SceneObject("wolves").Add<ValueContainerBehaviour>();
        container.valueContainer.values = [Entry("count", 1), Entry("count", 2)];
        var value = new ContainerValueEngine { key = "count", container = container };
        value.SetFloat(value.GetFloat() + 4);
        Assert.Equal((5f, "wolves", true), (container.Get("count")!.GetFloat(), container.Name, value.ContainsValue));

        value.Set(container.Object);
        Assert.Equal((ValueType.Object, container.Object, 5f), (value.ValueType, value.Get<SceneObject>(), value.GetFloat()));
        value.SetFloat(1);
        Assert.Equal((ValueType.Number, container.Object), (value.ValueType, value.Get<SceneObject>()));

        value.key = "Count";
        Assert.False(value.ContainsValue);
        Assert.Throws<KeyNotFoundException>(() => value.GetFloat());
    }

    [Fact]
    public void The_profile_of_a_pool_tells_new_copies_from_used_ones()
    {
        var stats = new SceneObject("stats").Add<PoolManagerStats>();
        var template = Template.Build("spark", o => o.Add<PoolableBehaviour>());
        var pool = new PoolManagerStatsObjectPool(stats, template, 1);
        stats.StartSession();
        stats.BeginEntityRequest("volley");
        for (var i = 0; i < 3; i++)
        {
            stats.BeginEntityRequest("spark");
            pool.Get();
            stats.EndEntityRequest("spark");
        }
        stats.EndEntityRequest("volley");
        stats.EndEntityRequest("never begun");
        stats.FinishSession();

        var file = Assert.Single(Directory.GetFiles(PoolManagerStats.GetKelvStatsFolder(), "pool-manager-stats-*.csv"));
        var lines = File.ReadAllLines(file).Select(line => line.Split(',')).Where(cells => cells.Length == 14).ToDictionary(cells => cells[0]);
        File.Delete(file);
        // Total, new ones, reused ones.
        Assert.Equal(["3", "2", "1"], new[] { 4, 6, 8 }.Select(i => lines["spark"][i]));
        Assert.True(float.Parse(lines["volley"][2]) < float.Parse(lines["volley"][3]), "the time of the sparks is not the volley's own");
    }

    private static ValueDefinitionEntry Entry(string name, float number) => new() { name = name, value = { number = number } };
}
