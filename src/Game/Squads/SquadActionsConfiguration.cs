using Quellmarch.Engine;

namespace Quellmarch.Squads;

/// <summary>On a squad that can't do all that others can.</summary>
public sealed class SquadActionsConfiguration : Component
{
    /// <summary>Be sent home by the player.</summary>
    public bool canSell = true;
}
