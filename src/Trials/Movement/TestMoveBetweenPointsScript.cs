using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>Makes its unit walk back and forth between two places.</summary>
internal sealed class TestMoveBetweenPointsScript : Component
{
    private const float Near = 5;

    public Vector2 start, end;

    private bool movingToEnd;

    protected override void OnPhysicsStep()
    {
        var movement = Get<NavMovementBehaviour>()!;
        if (Vector2.Distance(Transform.Position.ToVector2(), movement.GetDestination()) > Near) return;
        movingToEnd = !movingToEnd;
        movement.SetDestination(movingToEnd ? end : start);
    }
}
