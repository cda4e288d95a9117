namespace Quellmarch.Scripting;

/// <summary>An additional circle in which an <see cref="AmbassadressRegionTriggerScript"/> looks for its target.</summary>
public sealed class RangeAreaConfigurationScript : Component
{
    public float range;
}
