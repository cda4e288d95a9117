using Quellmarch.Engine;

namespace Quellmarch.Stages;

/// <summary>One more circle in which an <see cref="AmbassadressRegionTriggerScript"/> sees who comes.</summary>
public sealed class RangeAreaConfigurationScript : Component
{
    public float range;
}
