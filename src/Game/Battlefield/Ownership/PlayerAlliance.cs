namespace Quellmarch.Battlefield;

/// <summary>How one player stands to the others.</summary>
public sealed class PlayerAlliance
{
    public PlayerFlags allies;
    public PlayerFlags enemies;

    /// <summary>Names, in the order in which they became enemies.</summary>
    public readonly List<string> enemiesList = [];
}
