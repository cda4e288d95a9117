namespace Quellmarch.Enemies;

/// <summary>The health at which a unit changes its form.</summary>
public sealed class AlternateForm
{
    /// <summary>If true, it changes below this share of its health. Otherwise it changes above it.</summary>
    public bool lessHealthThan;
    public float healthFactor;
}
