namespace Quellmarch.Developer;

/// <summary>A patrol zone that jumps from place to place, followed by its guards.</summary>
internal sealed class PatrolController : Component
{
    public SceneObject patrolZone = null!;

    /// <summary>The children are the places. The zone starts at the first one.</summary>
    public SceneObject patrolZoneLocationParent = null!;

    public int currentPatrolZoneLocation;
    public Accumulator rotateZonesCooldown = new() { total = 2 };

    private readonly List<Vector3> patrolZoneLocations = [];

    protected override void OnStart()
    {
        patrolZoneLocations.Add(patrolZone.Transform.Position);
        var marks = patrolZoneLocationParent.Transform;
        for (var i = 0; i < marks.ChildCount; i++) patrolZoneLocations.Add(marks.Child(i).Position);
        MoveZone();
    }

    protected override void OnPhysicsStep()
    {
        if (!rotateZonesCooldown.IsDue(Time.Delta)) return;
        currentPatrolZoneLocation = (currentPatrolZoneLocation + 1) % patrolZoneLocations.Count;
        MoveZone();
    }

    private void MoveZone() => patrolZone.Transform.Position = patrolZoneLocations[currentPatrolZoneLocation];
}
