namespace Quellmarch.Battlefield;

public enum HealthBarSize
{
    /// <summary>As large as the size class of the owner says.</summary>
    FromTarget = 0,
    Small = 1,
    Medium = 2,
    Big = 3,
    Huge = 4,

    /// <summary>As it was drawn.</summary>
    Default = 5,
}
