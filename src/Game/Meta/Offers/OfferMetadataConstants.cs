namespace Quellmarch.Meta;

/// <summary>The notes that an offer can have. Other keys are allowed too.</summary>
public static class OfferMetadataConstants
{
    /// <summary>The value displayed for the offer.</summary>
    public const string SpecialOfferValue = "value";
    public const string SpecialOfferStartingDate = "startingDate";
    /// <summary>The duration of the offer from then on.</summary>
    public const string SpecialOfferDuration = "duration";
    /// <summary>The offer can be claimed only once.</summary>
    public const string SpecialOfferUnique = "unique";
    /// <summary>The name of its type of presentation.</summary>
    public const string SpecialOfferType = "offerType";
    /// <summary>The stage that has to be completed first.</summary>
    public const string SpecialOfferConditionStageCompleted = "stageCompleted";
    public const string SpecialOfferEndingDate = "endingDate";
    /// <summary>Whether the offer is hidden if the player already owns one of its heroes. The default is true.</summary>
    public const string SpecialOfferCheckPurchasedHeroes = "checkPurchasedHeroes";
}
