using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>A village that defends itself, but can't do so forever.</summary>
public sealed class GaarVillage
{
    /// <summary>The last building to fall. The village falls with it.</summary>
    public HealthBehaviour hall = null!;

    /// <summary>Where friendly units that come to help are stationed.</summary>
    public PatrolZoneBehaviourBase guard = null!;

    /// <summary>Shows that it has to be defended.</summary>
    [NotAuthored] public ObjectiveIndicatorScript? mark;
}
