using Quellmarch.Battlefield;
using Quellmarch.Toolbox;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>When the unit has nothing else to do, it walks from its position to a second one and back.</summary>
internal sealed class MoveRightLeftRandomlyBehaviour : ActionBehaviour
{
    private const float SamePlace = 0.1f;

    /// <summary>Seconds without anything to do before it starts to walk.</summary>
    public float cooldown;

    /// <summary>From its position to the second one. If it isn't set, the second one is on the opposite side of the world's center.</summary>
    public Vector2 offset;

    private NavMovementBehaviour movement = null!;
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
