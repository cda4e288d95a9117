namespace Quellmarch.Meta;

/// <summary>
/// The game's offers, prices and switches. The initial values are in content/settings/GameConfiguration.json; later changes last
/// until the program ends. Settings are passed as JSON; an invalid one is logged and changes nothing.
/// </summary>
public interface GameConfiguration
{
    /// <summary>Returns a new list, which is empty for an unknown category.</summary>
    List<Offer> GetOffers(string category);
    Offer? GetOffer(string identifier);

    string? GetString(string key);
    bool IsAdsEnabled();
    bool IsNewsEnabled();
    bool IsAdsButtonEnabled();

    /// <summary>Replaces the offer with the same name. With the note "removed", that offer is only removed.</summary>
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

    /// <summary>A factor of 0 or less counts as 1.</summary>
    float GetStagesRewardMultiplierXp();
    float GetStagesRewardMultiplierTechpoints();
    float GetStagesRewardMultiplierCredits();
    float GetAchievementsRewardMultiplierTechpoints();
    float GetAchievementsRewardMultiplierCredits();
}
