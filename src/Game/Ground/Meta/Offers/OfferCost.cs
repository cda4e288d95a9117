namespace Quellmarch.Meta;

/// <summary>The price of an offer, in one currency of the game.</summary>
public interface OfferCost
{
    CurrencyType CurrencyType { get; }
    int Cost { get; }
}
