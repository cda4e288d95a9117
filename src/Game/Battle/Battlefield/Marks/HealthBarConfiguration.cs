namespace Quellmarch.Battlefield;

/// <summary>The health bar of one type of unit.</summary>
public sealed class HealthBarConfiguration
{
    public Template? template;

    /// <summary>Relative to the unit's position.</summary>
    public Vector3 offset;
}
