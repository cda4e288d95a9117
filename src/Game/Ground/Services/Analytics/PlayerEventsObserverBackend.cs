using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>Converts player events to analytics events. After each one, it also updates the properties of the player.</summary>
public sealed class PlayerEventsObserverBackend(IAnalytics analytics) : PlayerEventsObserver
{
    private readonly ILog<PlayerEventsObserverBackend> _logger = new EngineLog<PlayerEventsObserverBackend>();

    public void OnEvent(PlayerEvent playerEvent)
    {
        if (_logger.IsLogEnabled) _logger.Log($"Sending {playerEvent} event.");
        switch (playerEvent)
        {
            case IngameEvent stage: Report(stage); break;
            case AdsEvent: analytics.LogEvent(QuellmarchBackendEvents.VideoAdsEvent, (AnalyticsNames.Quantity, 1)); break;
            case HeroUnlockedEvent hero:
                analytics.LogEvent(string.Format(QuellmarchBackendEvents.HeroUnlockedEventFormat, hero.heroIdentifier),
                    (AnalyticsNames.Value, hero.heroIdentifier), (QuellmarchBackendEvents.HeroParameter, hero.heroIdentifier));
                break;
            case PowerPurchasedEvent power: Try(() => Report(power), ""); break;
            case AchievementClaimEvent claim:
                Try(() => analytics.LogEvent(QuellmarchBackendEvents.AchievementClaimEvent,
                    (AnalyticsNames.AchievementId, claim.achievement!.AchievementDefinition.id)), "");
                break;
            case CreditsConsumedEvent { totalConsumedCredits: not 0 } credits:
                analytics.LogEvent(QuellmarchBackendEvents.CreditsConsumedEvent,
                    [(AnalyticsNames.Value, credits.totalConsumedCredits), .. StageOf(credits)]);
                break;
            case PowerConsumedEvent { consumedCredits: not 0 } power:
                analytics.LogEvent(string.Format(QuellmarchBackendEvents.PowerConsumedEventFormat, power.powerKey),
                    [(AnalyticsNames.Value, power.consumedCredits), .. StageOf(power)]);
                break;
            case StageCreditsBalanceEvent balance: Try(() => Report(balance), "Failed to register stage credits balance: "); break;
            case OfferEvent offer: Report(offer); break;
            case ScreenOpenEvent screen: analytics.LogEvent(NameOf(screen)); break;
            case ModesCompletedAll modes: analytics.LogEvent(QuellmarchBackendEvents.ModesCompletedEvent, (AnalyticsNames.Value, modes.count)); break;
            case ModesStarted: analytics.LogEvent(QuellmarchBackendEvents.ModesStartedEvent); break;
            case AgePolicyEvent age:
                analytics.LogEvent(age.firstTime ? QuellmarchBackendEvents.AgePolicyFirstLaunchKey : QuellmarchBackendEvents.AgePolicyLaunchKey,
                    (QuellmarchBackendEvents.AgePolicyAgeParameter, age.underage ? "underage" : "overage"));
                break;
        }
        Try(UpdateUserProperties, "");
    }

    private static (string, object)[] StageOf(IngameEventBase stage) =>
    [
        (QuellmarchBackendEvents.StageParameter, stage.stageId), (QuellmarchBackendEvents.HeroParameter, stage.selectedHeroKey),
        (QuellmarchBackendEvents.DifficultyParameter, stage.difficulty),
    ];

    private static string NameOf(ScreenOpenEvent screen) => screen switch
    {
        BriefingOpenEvent briefing => $"Briefing_{(briefing.openTimes == 1 ? "First" : "Open")}_{briefing.stageId}",
        ComicsViewerEvent comic => $"Comic_View_{comic.comicName}",
        _ => $"Screen_Open_{screen.screenName}",
    };

    private void Report(IngameEvent stage)
    {
        (string, object)[] parameters = [(AnalyticsNames.Value, stage.stageId), .. StageOf(stage)];
        analytics.LogEvent(stage.eventType switch
        {
            IngameEventType.Started => string.Format(QuellmarchBackendEvents.StageStartedEventFormat, stage.stageId),
            IngameEventType.Victory => string.Format(QuellmarchBackendEvents.StageVictoryEventFormat, stage.stageId),
            IngameEventType.Defeat => QuellmarchBackendEvents.StageDefeatEvent,
            IngameEventType.Restart => QuellmarchBackendEvents.StageRestartEvent,
            _ => QuellmarchBackendEvents.StageQuitEvent,
        }, parameters);
        if (stage.eventType != IngameEventType.Victory) return;
        Try(() =>
        {
            // The victory is already counted when this event arrives.
            var progress = GameManager.GetInstance().GetCurrentSavegame().GetStagesProgress().GetStageProgress(stage.stageId);
            if (progress!.completedCount == 1) analytics.LogEvent(string.Format(QuellmarchBackendEvents.StageCompletedEventFormat, stage.stageId), parameters);
        }, "");
    }

    private void Report(PowerPurchasedEvent power)
    {
        var cost = power.cost!;
        analytics.LogEvent(string.Format(QuellmarchBackendEvents.PowerPurchasedEventFormat, power.powerIdentifier),
            (AnalyticsNames.ItemId, power.powerIdentifier), (AnalyticsNames.Quantity, power.count), (AnalyticsNames.Value, cost.Cost));
        analytics.LogEvent(AnalyticsNames.SpendVirtualCurrency,
            (AnalyticsNames.ItemId, power.powerIdentifier), (AnalyticsNames.VirtualCurrencyName, $"{cost.CurrencyType}"),
            (AnalyticsNames.Value, cost.Cost));
    }

    private void Report(StageCreditsBalanceEvent stage)
    {
        var balance = stage.creditsEarned - stage.creditsStageUsage!.total;
        analytics.LogEvent(string.Format(QuellmarchBackendEvents.StageCreditsBalanceEventFormat, stage.stageId),
            (AnalyticsNames.Value, balance), (AnalyticsNames.Quantity, balance),
            (QuellmarchBackendEvents.HeroParameter, stage.selectedHeroKey), (QuellmarchBackendEvents.DifficultyParameter, stage.difficulty));
    }

    private void Report(OfferEvent offer) => analytics.LogEvent(offer.eventType switch
    {
        OfferEventType.OfferImpression => QuellmarchBackendEvents.OfferImpressionEvent,
        OfferEventType.ButtonShown => QuellmarchBackendEvents.OfferButtonShownEvent,
        _ => QuellmarchBackendEvents.OfferButtonPressedEvent,
    }, (QuellmarchBackendEvents.OfferParameter, offer.offerIdentifier));

    private void UpdateUserProperties()
    {
        var game = GameManager.GetInstance();
        var data = game.GetCurrentSavegame().GetSavegameData();
        analytics.SetUserProperty(QuellmarchUserProperties.CreditsConsumedUserProperty, $"{data.totalCreditsConsumed}");
        analytics.SetUserProperty(QuellmarchUserProperties.CreditsCurrentUserProperty, $"{data.currency.credits}");
        if (game.GetStagesManager().GetLastCompletedStageNumber() is > 0 and var last)
            analytics.SetUserProperty(QuellmarchUserProperties.CurrentStageUserProperty, $"{last}");
        analytics.SetUserProperty(QuellmarchUserProperties.CloudServiceEnabledProperty, $"{game.RemoteSavegameService.IsActive()}");
        if (game.AgePolicyService.HasPlayerAge())
            analytics.SetUserProperty(QuellmarchUserProperties.AgePolicyPlayerSegment, game.AgePolicyService.GetPlayerIsAdult() ? "overage" : "underage");
    }

    private void Try(Action report, string prefix)
    {
        try { report(); }
        catch (Exception e) { _logger.LogError(prefix + e.Message); }
    }

    /// <summary>External statistics rely on the exact spelling of these names.</summary>
    public static class QuellmarchBackendEvents
    {
        public const string
            VideoAdsEvent = "watch_video_ads", HeroUnlockedEventFormat = "{0}_unlocked", HeroParameter = "Hero", OfferParameter = "Offer",
            PowerPurchasedEventFormat = "{0}_purchased", StageStartedEventFormat = "stage_started_{0}", StageVictoryEventFormat = "stage_victory_{0}",
            StageDefeatEvent = "stage_defeat", StageQuitEvent = "stage_quit", StageRestartEvent = "stage_restart",
            StageCompletedEventFormat = "stage_complete_{0}", AchievementClaimEvent = "achievement_claim", StageParameter = "Stage",
            DifficultyParameter = "Difficulty", CreditsConsumedEvent = "credits_powers_consumed", PowerConsumedEventFormat = "{0}_consumed",
            StageCreditsBalanceEventFormat = "credits_balance_{0}", OfferImpressionEvent = "offer_impression", OfferButtonShownEvent = "offer_button",
            OfferButtonPressedEvent = "offer_button_pressed", ModesStartedEvent = "modes_stage_started", ModesCompletedEvent = "modes_completed_all",
            AgePolicyFirstLaunchKey = "qm_pp_first_launch", AgePolicyLaunchKey = "qm_pp_launch", AgePolicyAgeParameter = "age";
    }

    public static class QuellmarchUserProperties
    {
        public const string
            CreditsConsumedUserProperty = "credits_powers_consumed", CreditsCurrentUserProperty = "credits_current",
            CurrentStageUserProperty = "last_completed_stage", CloudServiceEnabledProperty = "cloud_service_enabled", AgePolicyPlayerSegment = "qm_pp_age";
    }
}
