namespace Quellmarch.Meta;

/// <summary>The configuration's single values and its categories of offers.</summary>
public static class GameConfigurationConstants
{
    public const string PushNotificationsPermisionMinStageCompleted = "push_notifications_min_stage_completed";
    public const string AdsEnabled = "ads_enabled";
    public const string NewsEnabled = "news_enabled";
    public const string AdsMapButtonEnabled = "ads_map_button_enabled";
    public const string RemoteContentServerUrlKey = "restore_content_server";
    public const string EngineRemoteSettingsOverride = "engine_remote_settings_override";
    public const string RemoteNewsServerUrlKey = "news_server";
    public const string NewsStoreOverride = "news_store_override";
    public const string StagesRewardMultiplierXpKey = "stages_reward_multiplier_xp";
    public const string StagesRewardMultiplierTechpointsKey = "stages_reward_multiplier_techpoints";
    public const string StagesRewardMultiplierCreditsKey = "stages_reward_multiplier_credits";
    public const string AchievementsRewardMultiplierTechpointsKey = "achievements_reward_multiplier_techpoints";
    public const string AchievementsRewardMultiplierCreditsKey = "achievements_reward_multiplier_credits";
    public const string LevelSelectionSnowParticlesKey = "level_selection_snow_particles";

    public const string OfferCategory_Powers = "powers";
    public const string OfferCategory_Heroes = "heroes";
}
