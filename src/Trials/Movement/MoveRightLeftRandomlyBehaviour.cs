using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A unit that has nothing to do walks from its place to another one, and back.</summary>
internal sealed class MoveRightLeftRandomlyBehaviour : ActionBehaviour
{
    private const float SamePlace = 0.1f;

    /// <summary>Seconds without anything to do before it goes.</summary>
    public float cooldown;

    /// <summary>To the other place. Without one, that lies on the other side of the world's middle.</summary>
    public Vector2 offset;

    private NavMovementBehaviour movement = null!; // this and the next from the start on
    private Vector2 originalPosition;
    private float reload;

    public override string GetActionPriorityKey() => nameof(PatrolPointsScript);

    public override void RunPassive()
    {
        base.RunPassive();
        if (Exists(actions) && !actions.HasActionRunning()) reload += Time.Delta;
    }

    public override bool Run()
    {
        if (!movement.Enabled) return false;
        if (isActive) return isActive = movement.Move();
        if (reload < cooldown) return false;
        reload = 0;
        movement.SetDestination(ChooseDestination());
        return false;
    }

    protected override void OnStart() => (movement, originalPosition) = (Get<NavMovementBehaviour>()!, Transform.Position.ToVector2());

    private Vector2 ChooseDestination()
    {
        if (Vector2.Distance(Transform.Position.ToVector2(), originalPosition) >= SamePlace) return originalPosition;
        return offset.Length() < SamePlace ? originalPosition with { X = -originalPosition.X } : originalPosition + offset;
    }
}
