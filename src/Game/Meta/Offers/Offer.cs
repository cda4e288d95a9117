namespace Quellmarch.Meta;

/// <summary>Something that the player can claim: rewards, their price, and when and how they are offered.</summary>
public interface Offer
{
    string Identifier { get; }
    OfferType OfferType { get; }
    OfferCost Cost { get; }
    Reward[] Rewards { get; }
    Metadata GetMetadata();
}

/// <summary>Content uses the numbers.</summary>
public enum OfferType
{
    /// <summary>Paid with the player's credits or techpoints.</summary>
    IngameCurrency = 1,
    Free = 2,
}

/// <summary>An offer as defined in content. The field names are its keys.</summary>
public sealed class OfferImpl : Offer
{
    /// <summary>The power's key, or "offer_" followed by the hero's key.</summary>
    public string identifier = "";
    public OfferType offerType;
    public OfferCostImpl offerCost = new();
    public RewardImpl[] rewards = [];
    /// <summary>The keys are listed in <see cref="OfferMetadataConstants"/>.</summary>
    public Dictionary<string, string> metadata = [];

    string Offer.Identifier => identifier;
    OfferType Offer.OfferType => offerType;
    OfferCost Offer.Cost => offerCost;
    Reward[] Offer.Rewards => rewards;

    public Metadata GetMetadata() => new MetadataImpl(metadata);
}

public sealed class OfferCostImpl : OfferCost
{
    public CurrencyType currencyType;
    public int cost;

    CurrencyType OfferCost.CurrencyType => currencyType;
    int OfferCost.Cost => cost;

    public override string ToString() => $"{cost} {currencyType}";
}
