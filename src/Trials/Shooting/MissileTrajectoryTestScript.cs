using Quellmarch.Effects;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Developer;

/// <summary>A line that follows a missile step by step.</summary>
internal sealed class MissileTrajectoryTestScript : Component
{
    public int trajectoryPointsCount = 15;
    public float distanceBetweenPoints = 10;

    private Particle3dBehaviour particle = null!;
    private LineRenderer lineRenderer = null!;
    private Vector2[] trajectoryPoints = [];

    private Vector2 Head => particle.position.ProjectFrom3d();

    public void ConfigurePointsStart()
    {
        Array.Fill(trajectoryPoints, Head);
        Draw();
    }

    protected override void OnCreate()
    {
        particle = Get<Particle3dBehaviour>()!;
        lineRenderer = Get<LineRenderer>()!;
        trajectoryPoints = new Vector2[trajectoryPointsCount];
        lineRenderer.Count = trajectoryPointsCount;
    }

    protected override void OnFrame()
    {
        trajectoryPoints[0] = Head;
        if (Vector2.Distance(trajectoryPoints[0], trajectoryPoints[1]) >= distanceBetweenPoints)
            Array.Copy(trajectoryPoints, 0, trajectoryPoints, 1, trajectoryPoints.Length - 1);
        Draw();
    }

    private void Draw()
    {
        for (var i = 0; i < trajectoryPoints.Length; i++) lineRenderer.SetPoint(i, trajectoryPoints[i]);
    }
}
