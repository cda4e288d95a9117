using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Menus;

/// <summary>The lines between upgrades, without their window.</summary>
public sealed class UpgradeLinesTests : IDisposable
{
    public UpgradeLinesTests() => GameLoop.Reset();

    public void Dispose() => GameLoop.Reset();

    [Theory]
    [InlineData(0, 0, 100, 0, "0,0 100,0")]
    [InlineData(0, 0, 0, 80, "0,0 0,80")]
    [InlineData(0, 0, 100, -80, "0,0 50,0 50,-80 100,-80")]
    public void A_line_turns_half_way_if_it_has_to(float x, float y, float toX, float toY, string way)
    {
        var points = new List<Vector2>();
        DependencyLineScript.GetDependencyLinePoints(new Vector2(x, y), new Vector2(toX, toY), points);
        Assert.Equal(way, string.Join(' ', points.Select(static point => $"{point.X},{point.Y}")));
    }

    [Fact]
    public void Pieces_close_their_corners_and_change_layers_when_they_are_lit()
    {
        var (lit, dark) = (new SceneObject("Lit").Transform, new SceneObject("Dark").Transform);
        var piece = Add<DependencyStraightLineScript>("Piece");
        (piece.lineWidth, piece.activeColor, piece.inactiveColor) = (6, Color.White, Color.Black);
        piece.ConfigureContainers(lit, dark);
        piece.Configure(new Vector2(50, 0), new Vector2(50, -80), isStart: false, isEnd: false);
        var image = piece.Get<Image>()!;
        Assert.Equal((new Vector2(6, 86), new Vector3(50, -40, 0)), (image.Rect.Size, piece.Transform.Position));

        piece.Deactivate();
        Assert.Equal((Color.Black, dark), (image.Color, piece.Transform.Parent));
        piece.Activate();
        Assert.Equal((Color.Black, lit), (image.Color, piece.Transform.Parent));
        GameLoop.RunSeconds(0.4);
        Assert.Equal(Color.White, image.Color);
    }

    [Theory]
    [InlineData(900, 100)] // a short line, far to the right
    [InlineData(20, 1400)]
    public void Energy_runs_along_lit_lines_and_never_leaves_them(float from, float length)
    {
        var line = Assets.LoadTemplate("windows/upgrades/line")!.Instantiate().Get<DependencyLineScript>()!;
        line.ConfigureContainers(new SceneObject("Lit").Transform, new SceneObject("Dark").Transform);
        line.Configure(new Vector2(from, 50), new Vector2(from + length, 50), isStart: true, isEnd: true);
        Assert.Empty(Watch());
        line.Activate();
        line.Transform.Position += new Vector3(300, 0, 0); // the window has become wider
        from += 300;
        var places = Watch();
        Assert.All(places, place => Assert.InRange(place, from, from + length));
        Assert.True(places.Max() - places.Min() > length * 0.9f);
        line.Deactivate();
        Assert.Empty(Watch());

        List<float> Watch()
        {
            var seen = new List<float>();
            for (var i = 0; i < 300; i++)
            {
                GameLoop.Run(1);
                if (line.drop!.Enabled) seen.Add(line.drop.Transform.Position.X);
            }
            return seen;
        }
    }

    [Fact]
    public void A_slanting_piece_fades_in()
    {
        var piece = Add<DependencyScalableLineScript>("Piece");
        piece.extraWidth = 10;
        piece.ConfigureContainers(piece.Transform.Parent!, piece.Transform.Parent!);
        piece.Configure(new Vector2(0, 0), new Vector2(30, 40), isStart: true, isEnd: true);
        var image = piece.Get<Image>()!;
        Assert.Equal((60, 53, new Vector3(12, 16, 0)), (image.Rect.Width, piece.Transform.LocalAngle, piece.Transform.Position));
        piece.Activate();
        Assert.Equal(0, image.Alpha);
        GameLoop.RunSeconds(0.4);
        Assert.Equal(1, image.Alpha);
    }

    [Fact]
    public void Drawn_lines_show_what_the_tree_has_and_light_up_behind_what_is_bought()
    {
        var tree = new SceneObject("Tree");
        foreach (var name in new[] { "00_10", "10_20", "20_30" })
        {
            var line = new SceneObject(name, tree).Add<DependencyScript>();
            line.enabledImages.Add(new SceneObject("On", line.Object).Add<Image>());
            line.disabledImages.Add(new SceneObject("Off", line.Object).Add<Image>());
        }
        tree.Add<DependenciesScript>().UpdateAllDependencies([new() { level = 1, dependants = ["00_10"] }, new() { dependants = ["10_20"] }]);
        var images = new List<Image>();
        tree.GetAllInChildren(images);
        Assert.Equal(["00_10: On", "10_20: Off"], images.Where(static image => image.IsActiveAndEnabled)
            .Select(static image => $"{image.Transform.Parent!.Object.Name}: {image.Object.Name}"));
    }

    private static T Add<T>(string name) where T : DependencySegment, new()
    {
        var o = new SceneObject(name, new SceneObject("Lines"));
        o.Add<RectTransform>();
        o.Add<Image>();
        return o.Add<T>();
    }
}
