namespace Quellmarch.Menus;

/// <summary>The information about a power that a card displays.</summary>
public sealed class PowerStoreConfiguration
{
    /// <summary>The current price in credits.</summary>
    public int cost;

    /// <summary>Identifies the offer and the player's stock.</summary>
    public string key = "";

    /// <summary>The endings of their text keys.</summary>
    public string description = "", title = "";

    /// <summary>The names of sprites: next to the details, of the power in use, and on the card.</summary>
    public string icon = "", polaroid = "", storeBigIcon = "";
}
