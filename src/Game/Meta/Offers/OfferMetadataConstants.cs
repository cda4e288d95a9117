namespace Quellmarch.Meta;

/// <summary>What an offer may say about itself. Other keys may stand beside these.</summary>
public static class OfferMetadataConstants
{
    /// <summary>A figure shown as its worth.</summary>
    public const string SpecialOfferValue = "value";
    public const string SpecialOfferStartingDate = "startingDate";
    /// <summary>How long it is offered from then on.</summary>
    public const string SpecialOfferDuration = "duration";
    /// <summary>It can be claimed once.</summary>
    public const string SpecialOfferUnique = "unique";
    /// <summary>The name of the way in which it is presented.</summary>
    public const string SpecialOfferType = "offerType";
    /// <summary>The stage that must be completed before.</summary>
    public const string SpecialOfferConditionStageCompleted = "stageCompleted";
    public const string SpecialOfferEndingDate = "endingDate";
    /// <summary>Whether it is held back when one of its heroes is already owned; it is, if nothing is said.</summary>
    public const string SpecialOfferCheckPurchasedHeroes = "checkPurchasedHeroes";
}
