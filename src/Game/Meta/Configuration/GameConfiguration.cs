namespace Quellmarch.Meta;

/// <summary>
/// Offers, prices and switches of the game. It begins with content/settings/GameConfiguration.json; whatever changes it later
/// lasts until the program ends. Whoever sets something gives it as JSON; a mistake is logged and changes nothing.
/// </summary>
public interface GameConfiguration
{
    /// <summary>A list of one's own; none for an unknown category.</summary>
    List<Offer> GetOffers(string category);
    Offer? GetOffer(string identifier);

    string? GetString(string key);
    bool IsAdsEnabled();
    bool IsNewsEnabled();
    bool IsAdsButtonEnabled();

    /// <summary>Takes the place of the offer of the same name. With the note "removed" that one only goes.</summary>
    void SetSpecialOfferConfiguration(string jsonConfiguration);
    void SetCreditOfferConfiguration(string jsonConfiguration);
    void SetHeroOfferConfiguration(string jsonConfiguration);
    void SetPowerOfferConfiguration(string jsonConfiguration);
    void SetContentOfferConfiguration(string jsonConfiguration);

    void SetRatingConfiguration(string jsonConfiguration);
    void SetDifficultyConfiguration(string jsonConfiguration);
    void SetString(string key, string value);

    RatingConfiguration GetRatingConfiguration();
    DifficultyConfiguration GetDifficultyConfiguration();

    /// <summary>0 or less counts as 1.</summary>
    float GetStagesRewardMultiplierXp();
    float GetStagesRewardMultiplierTechpoints();
    float GetStagesRewardMultiplierCredits();
    float GetAchievementsRewardMultiplierTechpoints();
    float GetAchievementsRewardMultiplierCredits();
}
