namespace Quellmarch.Battlefield;

/// <summary>A set of the four players of a battle.</summary>
[Flags]
public enum PlayerFlags
{
    None = 0,
    Player0 = 1,
    Player1 = 2,
    Player2 = 4,
    Player3 = 8,
    All = -1,
}
