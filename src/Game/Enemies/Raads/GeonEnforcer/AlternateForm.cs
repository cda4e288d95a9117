namespace Quellmarch.Enemies;

/// <summary>From which health on a unit changes its form.</summary>
public sealed class AlternateForm
{
    /// <summary>Below the share, not above it.</summary>
    public bool lessHealthThan;
    public float healthFactor;
}
