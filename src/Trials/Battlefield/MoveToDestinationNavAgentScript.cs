using Quellmarch.Engine.Drawing;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Sends its agent to a destination that can be changed at any time.</summary>
internal sealed class MoveToDestinationNavAgentScript : Component
{
    public Vector3 destination;

    private readonly Vector3Monitor monitor = new(Vector3.Zero);

    protected override void OnPhysicsStep()
    {
        DebugLines.Ellipse(destination.ToVector2(), new Vector2(2), Color.FromHex(0xFF0000));
        monitor.Update(destination);
        if (!monitor.WasChanged()) return;
        var agent = Get<NavMeshAgent2d>()!;
        agent.SetDestination(destination.ToVector2());
        agent.Resume();
    }
}
