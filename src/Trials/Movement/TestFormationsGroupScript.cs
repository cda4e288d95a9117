using Quellmarch.Battlefield;
using Quellmarch.Engine.Ground;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Moves across the ground invisibly, while its members keep their places around it.</summary>
internal sealed class TestFormationsGroupScript : Component
{
    private const float SamePlaceSquared = 0.1f;

    /// <summary>Corners of a path that are closer to each other than this count as one.</summary>
    public float minimumDistance = 10;

    /// <summary>In radians.</summary>
    public float directionAngle;

    /// <summary>One for each member, for a group that faces to the right.</summary>
    public Vector2[] formationPositions = [];

    public TargetableBehaviour[] units = [];

    private readonly GroundPath path = new();
    private NavMovementBehaviour movement = null!;

    /// <summary>The center of its members.</summary>
    public Vector2 GetMyPosition() =>
        units.Length == 0 ? Vector2.Zero : units.Aggregate(Vector2.Zero, static (sum, unit) => sum + unit.Transform.LocalPosition.ToVector2()) / units.Length;

    /// <summary>Turns toward a place, unless the group is already there.</summary>
    public void FaceTo(Vector2 place)
    {
        var way = place - GetMyPosition();
        if (way.LengthSquared() >= SamePlaceSquared) directionAngle = way.CCPToAngle();
    }

    /// <summary>The current position for a member, relative to the corner that the group is walking to.</summary>
    public Vector2 GetUnitPosition(int slot)
    {
        var centre = movement.IsMoving() && movement.GetNavMovement() is NavMovementPathImplementation walk
            ? walk.GetCurrentDestination() : Transform.LocalPosition.ToVector2();
        return centre + formationPositions[slot].Rotate(directionAngle);
    }

    /// <summary>True if there is a path to the place.</summary>
    public bool MoveTo(Vector2 place)
    {
        Stop();
        return movement.SetDestination(place);
    }

    public void Stop() => movement.Stop();

    /// <summary>Sends each member directly to its position there.</summary>
    public void InternalMoveTo(Vector2 place)
    {
        for (var i = 0; i < units.Length; i++)
            units[i].Get<ChangeRallyPointBehaviourBase>()!.ChangeRallyPoint(place + formationPositions[i], showFeedback: true);
    }

    /// <summary>Gives each member a path parallel to the group's path, at the distance of its position in the formation.</summary>
    public void MoveBeside(Vector2 place)
    {
        if (!SceneGround.Current.FindPath(Transform.Position.ToVector2(), place, AreaMask.Walkable, path)) return;
        for (var i = 0; i < units.Length; i++) units[i].Get<TestFormationsUnitMoveCommandScript>()!.Move(GetPathForUnit(i));
    }

    public List<Vector2> GetPathForUnit(int member)
    {
        var (corners, last) = (new List<Vector2>(), units[member].Transform.LocalPosition.ToVector2());
        for (var i = 1; i < path.Count; i++)
        {
            if (Utils.IsInRange(last, path[i], minimumDistance)) continue;
            last = path[i];
            corners.Add(last + formationPositions[member].ApplyGamePerspective());
        }
        return corners;
    }

    /// <summary>Sets whether the members keep their positions.</summary>
    public void SetKeepsTogether(bool together)
    {
        foreach (var unit in units) unit.Get<TestFormationsUnitGroupFormationScript>()!.Enabled = together;
    }

    protected override void OnCreate() => movement = Get<NavMovementBehaviour>()!;

    protected override void OnStart()
    {
        for (var i = 0; i < units.Length; i++)
        {
            units[i].Object.Add<TestFormationsUnitGroupFormationScript>().SetGroup(this, i);
            units[i].Object.Add<TestFormationsUnitMoveCommandScript>();
            units[i].Get<ActionsBehaviour>()!.ReloadActions();
        }
        if (units.Length > 0) Get<MovementBehaviour>()!.speed = units.Average(static unit => unit.Get<MovementBehaviour>()!.speed);
    }
}
