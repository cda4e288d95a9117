using Quellmarch.Battlefield;
using Quellmarch.Toolbox;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>A unit that never stops: it walks back and forth in a part of the world.</summary>
internal sealed class RandomMovementBehaviour : ActionBehaviour
{
    /// <summary>The corners of that part.</summary>
    public Vector2 from, to;

    public NavMovementBehaviour? movement;

    public override string GetActionPriorityKey() => nameof(PatrolPointsScript);

    public override bool Run()
    {
        isActive = true;
        if (!movement!.Move()) movement.SetDestination(new Vector2(Rng.Range(from.X, to.X), Rng.Range(from.Y, to.Y)));
        return true;
    }

    protected override void OnCreate()
    {
        if (movement == null) movement = Get<NavMovementBehaviour>();
    }
}
