using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>A line whose points are set by other components.</summary>
internal sealed class TrajectoryScript : Component
{
    private LineRenderer lineRenderer = null!;

    public int GetPointsCount() => lineRenderer.Count;

    public void Configure(int points) => lineRenderer.Count = points;

    public void SetPointPosition(int index, Vector2 position) => lineRenderer.SetPoint(index, position);

    protected override void OnCreate() => lineRenderer = Get<LineRenderer>()!;
}

/// <summary>Makes the line follow the positions of the objects below its own.</summary>
internal sealed class TestTrajectoryEditorScript : Component
{
    public TrajectoryScript trajectory = null!;

    protected override void OnLateFrame()
    {
        if (trajectory.GetPointsCount() != Transform.ChildCount) trajectory.Configure(Transform.ChildCount);
        for (var i = 0; i < Transform.ChildCount; i++) trajectory.SetPointPosition(i, Transform.Child(i).Position.ToVector2());
    }
}
