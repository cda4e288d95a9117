namespace Quellmarch.Menus;

/// <summary>What a card says of its power.</summary>
public sealed class PowerStoreConfiguration
{
    /// <summary>In credits, as it is at the moment.</summary>
    public int cost;

    /// <summary>Of the offer, and of what the player owns.</summary>
    public string key = "";

    /// <summary>The ends of the keys of their texts.</summary>
    public string description = "", title = "";

    /// <summary>Names of sprites: beside the details, the power at work, and on the card.</summary>
    public string icon = "", polaroid = "", storeBigIcon = "";
}
