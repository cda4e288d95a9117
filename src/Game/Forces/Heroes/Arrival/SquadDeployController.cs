using Quellmarch.Squads;

namespace Quellmarch.Heroes;

/// <summary>Brings one squad onto the field, and then goes back to its pool. Each derived class does this in its own way.</summary>
public abstract class SquadDeployController : Component
{
    [Authored] protected bool _destroyOnComplete = true;

    /// <summary>
    /// Deploys an existing squad after a delay in seconds. The squad is invisible until then. Without a squad, only the effects are shown.
    /// </summary>
    public abstract void DeploySquad(SquadBehaviour? squad, float delay, Vector2 position);

    /// <summary>Deploys a new squad for the main player.</summary>
    public abstract void DeploySquadType(SquadType squadType, float time, Vector3 position);

    /// <summary>In seconds, for callers that do something with the squad in the meantime.</summary>
    public abstract float GetDuration();
}
