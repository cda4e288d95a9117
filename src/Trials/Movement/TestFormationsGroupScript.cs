using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Ground;
using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Walks the ground unseen, and its members keep their places around it.</summary>
internal sealed class TestFormationsGroupScript : Component
{
    private const float SamePlaceSquared = 0.1f;

    /// <summary>Corners of a way that lie nearer to each other count as one.</summary>
    public float minimumDistance = 10;

    /// <summary>Radians.</summary>
    public float directionAngle;

    /// <summary>One for each member, as they are when the group faces to the right.</summary>
    public Vector2[] formationPositions = [];

    public TargetableBehaviour[] units = [];

    private readonly GroundPath path = new();
    private NavMovementBehaviour movement = null!; // from its creation on

    /// <summary>The middle of its members.</summary>
    public Vector2 GetMyPosition() =>
        units.Length == 0 ? Vector2.Zero : units.Aggregate(Vector2.Zero, static (sum, unit) => sum + unit.Transform.LocalPosition.ToVector2()) / units.Length;

    /// <summary>Turns towards a place, unless the group is there already.</summary>
    public void FaceTo(Vector2 place)
    {
        var way = place - GetMyPosition();
        if (way.LengthSquared() >= SamePlaceSquared) directionAngle = way.CCPToAngle();
    }

    /// <summary>Where a member belongs now: around the corner that the group walks to.</summary>
    public Vector2 GetUnitPosition(int slot)
    {
        var centre = movement.IsMoving() && movement.GetNavMovement() is NavMovementPathImplementation walk
            ? walk.GetCurrentDestination() : Transform.LocalPosition.ToVector2();
        return centre + formationPositions[slot].Rotate(directionAngle);
    }

    /// <summary>Whether a way leads there.</summary>
    public bool MoveTo(Vector2 place)
    {
        Stop();
        return movement.SetDestination(place);
    }

    public void Stop() => movement.Stop();

    /// <summary>Sends each member to its place there, by a way of its own.</summary>
    public void InternalMoveTo(Vector2 place)
    {
        for (var i = 0; i < units.Length; i++) units[i].Get<ChangeRallyPointBehaviourBase>()!.ChangeRallyPoint(place + formationPositions[i], true);
    }

    /// <summary>Splits the group's way to a place: each member walks beside it, as far away as it stands in the formation.</summary>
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

    /// <summary>Whether the members keep their places.</summary>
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
