using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Squads;

namespace Quellmarch.Heroes;

/// <summary>Brings one squad onto the field, each kind in its own way, and goes back to its pool.</summary>
public abstract class SquadDeployController : Component
{
    [Authored] protected bool _destroyOnComplete = true;

    /// <summary>An existing squad, after some seconds; nobody sees it until then. Without one it only makes a show.</summary>
    public abstract void DeploySquad(SquadBehaviour? squad, float delay, Vector2 position);

    /// <summary>A new squad of the main player.</summary>
    public abstract void DeploySquadType(SquadType squadType, float time, Vector3 position);

    /// <summary>Seconds, for those who do something with the squad meanwhile.</summary>
    public abstract float GetDuration();
}
