namespace Quellmarch.Battlefield;

/// <summary>One player's relations to the others.</summary>
public sealed class PlayerAlliance
{
    public PlayerFlags allies;
    public PlayerFlags enemies;

    /// <summary>Names, in the order in which they became enemies.</summary>
    public readonly List<string> enemiesList = [];
}
