using Quellmarch.Engine.Content;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Battlefield;

public sealed class LaneTests
{
    private readonly Field field = new();

    private static BezierPath AddCurve(PathProcessorBehaviour stage, string name, params Vector2[] places)
    {
        var curve = new SceneObject(name, stage.Object).Add<BezierPath>();
        curve.points = [.. places.Select(place => new BezierPoint { position = place })];
        return curve;
    }

    [Fact]
    public void Names_number_the_paths_and_curves_go_out_of_the_way()
    {
        var stage = new SceneObject("Paths");
        stage.SetActive(false);
        var processor = stage.Add<PathProcessorBehaviour>();
        foreach (var name in (string[])["B", "A", "C"]) AddCurve(processor, name, new(name[0], 0), new(name[0], 160));
        stage.SetActive(true);
        Assert.Equal(3, field.World.GetPathsCount());
        Assert.Equal(['A', 'B', 'C'], Enumerable.Range(0, 3).Select(i => (char)field.World.GetPath(i)!.GetNode(0, 0).X));
        Assert.False(stage.Child("A")!.ActiveSelf);
        Assert.Equal(3, processor.RegenerateWorldPaths().Count);
        Assert.Equal(3, field.World.GetPathsCount());
    }

    [Fact]
    public void Lanes_lie_beside_each_other_at_even_steps()
    {
        var curve = AddCurve(new SceneObject("Paths").Add<PathProcessorBehaviour>(), "A", new(0, 0), new(160, 0));
        var lanes = PathProcessor.GenerateSubpathsFromBezierPath(curve, 10, 15, 2);
        Assert.Equal([0, 15, -15, 30, -30], lanes.Select(lane => MathF.Round(lane.GetNode(3).Y)));
        Assert.All(lanes, lane => Assert.Equal(17, lane.Points.Count));
        Assert.All(Enumerable.Range(0, 17), i => Assert.Equal(10 * i, lanes[0].GetNode(i).X, 0.1f));
        Assert.Equal(30, lanes[3].GetNode(16).Y, 0.01f);

        curve.Reverse();
        Assert.Equal(new Vector2(160, 15), PathProcessor.GenerateSubpathsFromBezierPath(curve, 10, -15, 1)[1].GetNode(0));
    }

    [Fact]
    public void A_path_widens_where_its_points_say_so_and_keeps_its_pace_round_bends()
    {
        var curve = AddCurve(new SceneObject("Paths").Add<PathProcessorBehaviour>(), "A", new(0, 0), new(100, 0), new(500, 0));
        curve.points[2].metadata = new PathBezierProcessorControlPointMetadata { overridesDefault = true, offsetBetweenSubpaths = 55 };
        var lane = PathProcessor.GenerateSubpathsFromBezierPath(curve, 10, 15, 1)[1];
        Assert.All([(5, 15), (30, 35), (50, 55)], ((int Node, int Width) at) => Assert.Equal(at.Width, lane.GetNode(at.Node).Y, 1.1f));

        var bend = AddCurve(new SceneObject("Paths").Add<PathProcessorBehaviour>(), "B", new(0, 0), new(300, 0), new(320, 200), new(-100, 260));
        var centre = PathProcessor.GenerateSubpathsFromBezierPath(bend, 10, 15, 0)[0].Points;
        for (var i = 1; i < centre.Count - 1; i++) Assert.Equal(10, Vector2.Distance(centre[i - 1], centre[i]), 0.3f);
        Assert.Equal(new Vector2(-100, 260), centre[^1]);
    }

    [Fact]
    public void An_eased_stretch_stays_within_its_points()
    {
        var curve = AddCurve(new SceneObject("Paths").Add<PathProcessorBehaviour>(), "A", new(0, 0), new(100, 0), new(500, 0));
        curve.smooth = false;
        curve.points[0].easing = new Curve(new CurveKey(0, 0), new CurveKey(0.5f, 0.9f), new CurveKey(1, 1));
        var points = PathProcessor.GenerateSubpathsFromBezierPath(curve, 10, 15, 0)[0].Points;
        Assert.True(points[5].X > 80, $"half of the way's time leads to {points[5].X}");
        Assert.Equal(points.Select(p => p.X).Order(), points.Select(p => p.X));
        Assert.Equal(300, points[30].X, 0.5f);
    }

    [Fact]
    public void Own_settings_of_a_path_hold_for_its_lanes()
    {
        var processor = new SceneObject("Paths").Add<PathProcessorBehaviour>();
        AddCurve(processor, "A", new(0, 0), new(0, 100));
        var own = AddCurve(processor, "B", new(0, 0), new(0, 100)).Object.Add<PathBezierProcessorMetadata>();
        (own.subpathsLevels, own.loop) = (2, true);
        Assert.Equal([3, 5], processor.GeneratePaths().Select(path => path.SubpathCount));
        own.overridesDefault = false;
        var path = processor.GeneratePaths()[1];
        Assert.Equal((3, true), (path.SubpathCount, path.GetSubpath(2).IsLoopable()));
    }

    [Fact]
    public void A_multiplied_curve_gives_way_to_its_copies()
    {
        var processor = new SceneObject("Paths").Add<PathProcessorBehaviour>();
        var curve = AddCurve(processor, "A", new(0, 0), new(100, 0));
        var multiplier = new SceneObject("multiplier");
        multiplier.SetActive(false);
        multiplier.Add<PathMultiplier>().path = curve;
        multiplier.SetActive(true);
        var paths = processor.GeneratePaths();
        Assert.Equal([0, -15, 15, -30, 30], paths.Select(path => MathF.Round(path.GetNode(0, 4).Y)));
    }

    [Fact]
    public void Navigators_lead_to_the_end_or_round_and_round()
    {
        var lane = new Subpath([.. Enumerable.Range(0, 5).Select(i => new Vector2(10 * i, 0))]);
        var navigator = new SubpathNavigator(lane, 7);
        Assert.Equal((1, 4), (navigator.GetNodeAtDistanceFromCurrent(0), navigator.GetNodeAtDistanceFromCurrent(1000)));
        Assert.Equal(new Vector2(30, 0), navigator.GetPositionAtDistanceFromCurrent(20));
        navigator.RecalculateNextStep(new Vector3(25, 40, 0));
        Assert.Equal(new Vector2(20, 0), navigator.GetNextStepPosition());
        var copy = new SubpathNavigator(navigator);
        Assert.Equal((7, new Vector2(20, 0)), (copy.GetPathId(), copy.GetNextStepPosition()));
        Assert.Equal((false, true), (navigator.IsNearEndStep(2), navigator.IsNearEndStep(3)));
        for (var i = 0; i < 3; i++) navigator.NextStep();
        Assert.Equal((true, new Vector2(40, 0)), (navigator.IsOnLastStep(), navigator.GetNextStepPosition()));
        lane.SetLoop(true);
        for (var i = 0; i < 3; i++) copy.NextStep();
        Assert.Equal((false, Vector2.Zero), (copy.IsOnLastStep(), copy.GetNextStepPosition()));
    }
}
