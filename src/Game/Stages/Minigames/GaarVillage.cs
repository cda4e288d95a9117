using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>A village that defends itself, up to a point.</summary>
public sealed class GaarVillage
{
    /// <summary>Falls last, and the village with it.</summary>
    public HealthBehaviour hall = null!;

    /// <summary>Its people are the children of this object.</summary>
    public SceneObject fighters = null!;

    /// <summary>Where friends stand who come to help.</summary>
    public PatrolZoneBehaviourBase guard = null!;
}
