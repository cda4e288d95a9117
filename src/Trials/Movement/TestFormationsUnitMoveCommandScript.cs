using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Walks from corner to corner along a given path.</summary>
internal sealed class TestFormationsUnitMoveCommandScript : ActionBehaviour
{
    /// <summary>It turns to the next corner at this distance.</summary>
    public float distanceToNode = 10;

    private readonly List<Vector2> moves = [];
    private NavMovementBehaviour movement = null!;
    private int currentNode;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    public void Move(List<Vector2> corners)
    {
        Stop();
        if (corners.Count == 0) return;
        moves.AddRange(corners);
        movement.SetDestination(GetCurrentDestination());
    }

    public void Stop()
    {
        moves.Clear();
        currentNode = 0;
        movement.Stop();
    }

    public Vector2 GetCurrentDestination() => moves[currentNode];

    public override bool Run()
    {
        if (currentNode >= moves.Count) return false;
        var isOnItsWay = !Utils.IsInRange(GetCurrentDestination(), Transform.LocalPosition.ToVector2(), distanceToNode) && movement.Move();
        return isOnItsWay || MoveToNextNode();
    }

    protected override void OnCreate() => movement = Get<NavMovementBehaviour>()!;

    private bool MoveToNextNode() => ++currentNode < moves.Count && movement.SetDestination(GetCurrentDestination());
}
