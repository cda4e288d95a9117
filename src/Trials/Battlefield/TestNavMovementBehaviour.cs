using Quellmarch.Battlefield;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>Moves its object by code to where the agent wants to go.</summary>
internal sealed class TestNavMovementBehaviour : Component
{
    /// <summary>In mesh units.</summary>
    public float destinationDistance = 0.1f;

    protected override void OnStart() => Get<NavMeshAgent2d>()!.NavMeshAgent.MovesObject = false;

    protected override void OnPhysicsStep()
    {
        var agent = Get<NavMeshAgent2d>()!.NavMeshAgent;
        if (!agent.HasPath || agent.RemainingDistance < destinationDistance || agent.DesiredVelocity == Vector2.Zero) return;
        var step = Vector2.Normalize(agent.DesiredVelocity) * agent.Speed * Time.Delta * NavMesh2dUtils.NAV_MESH_WORLD_SCALE;
        Transform.SetPosition2(Transform.Position.ToVector2() + step.ApplyGamePerspective());
        agent.NextPosition = Transform.Position.ToVector2();
    }
}
