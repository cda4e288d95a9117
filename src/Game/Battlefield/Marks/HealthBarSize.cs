namespace Quellmarch.Battlefield;

public enum HealthBarSize
{
    /// <summary>Depends on the owner's size class.</summary>
    FromTarget = 0,
    Small = 1,
    Medium = 2,
    Big = 3,
    Huge = 4,

    /// <summary>The original size.</summary>
    Default = 5,
}
