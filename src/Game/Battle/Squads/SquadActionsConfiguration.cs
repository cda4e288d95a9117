namespace Quellmarch.Squads;

/// <summary>Restricts what a squad can do.</summary>
public sealed class SquadActionsConfiguration : Component
{
    /// <summary>Whether the player can send it home.</summary>
    public bool canSell = true;
}
