using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.Scripting;

/// <summary>Reports what happens in stages and with offers. Callers never see an error.</summary>
public static class AnalyticsHelper
{
    public static void OfferImpression(string offer) => Tell(offer, OfferEventType.OfferImpression, "offer impression");

    public static void OfferButtonShown(string offer) => Tell(offer, OfferEventType.ButtonShown, "offer button shown");

    public static void OfferButtonPressed(string offer) => Tell(offer, OfferEventType.ButtonPressed, "offer button pressed");

    public static void StageEntered(string difficulty, string stageId, string selectedHeroKey, int playedCount) => Try(nameof(StageEntered), () => Notify(
        Describe(new IngameEvent { eventType = IngameEventType.Started, playedCount = playedCount }, difficulty, stageId, 0, selectedHeroKey)));

    public static void Victory(string difficulty, string stageId, float playedTimeInSecs, string selectedHeroKey) =>
        End(IngameEventType.Victory, difficulty, stageId, playedTimeInSecs, selectedHeroKey);

    public static void Defeat(string difficulty, string stageId, float playedTimeInSecs, string selectedHeroKey) =>
        End(IngameEventType.Defeat, difficulty, stageId, playedTimeInSecs, selectedHeroKey);

    public static void Restart(string difficulty, string stageId, float playedTimeInSecs, string selectedHeroKey) =>
        End(IngameEventType.Restart, difficulty, stageId, playedTimeInSecs, selectedHeroKey);

    public static void Quit(string difficulty, string stageId, float playedTimeInSecs, string selectedHeroKey) =>
        End(IngameEventType.Quit, difficulty, stageId, playedTimeInSecs, selectedHeroKey);

    /// <summary>Saves what each power has cost, and adds the total to the savegame.</summary>
    public static void SavePowersUsage(string difficulty, string stageId, float playedTimeInSecs, string selectedHeroKey) => Try("powers usage", () =>
    {
        if (GetStageCreditsUsage() is not { } usage) return;
        foreach (var power in usage.powersUsage)
            Notify(Describe(new PowerConsumedEvent { powerKey = power.power, consumedCredits = power.credits, count = power.count },
                difficulty, stageId, playedTimeInSecs, selectedHeroKey));
        GameManager.GetInstance().GetCurrentSavegame().GetSavegameData().totalCreditsConsumed += usage.total;
        Notify(Describe(new CreditsConsumedEvent { totalConsumedCredits = usage.total }, difficulty, stageId, playedTimeInSecs, selectedHeroKey));
    });

    public static void StageCreditsBalance(MissionStatus status, string difficulty, string stageId, float playedTimeInSecs, string selectedHeroKey) =>
        Try("credits balance", () => Notify(Describe(
            new StageCreditsBalanceEvent { creditsStageUsage = GetStageCreditsUsage(), creditsEarned = status.GetCredits() },
            difficulty, stageId, playedTimeInSecs, selectedHeroKey)), "Failed to notify event ");

    /// <summary>Powers without a price aren't included.</summary>
    public static PlayerCreditsStageUsage? GetStageCreditsUsage()
    {
        var usage = new PlayerCreditsStageUsage();
        if (UniqueGameObjects.GetMainPlayer() is not PlayerControllerBase player) return usage;
        foreach (var power in player.PlayerPowers.GetPowersUsageList())
        {
            if (GameManager.GetInstance().GameConfiguration.GetOffer(power.powerKey) is not { Cost: { } cost }) continue;
            var credits = power.usageCount * cost.Cost;
            usage.total += credits;
            usage.powersUsage.Add(new() { power = power.powerKey, credits = credits, count = power.usageCount });
        }
        return usage;
    }

    private static void End(IngameEventType what, string difficulty, string stageId, float playedTimeInSecs, string selectedHeroKey) => Try($"{what}", () =>
    {
        Notify(Describe(new IngameEvent { eventType = what }, difficulty, stageId, playedTimeInSecs, selectedHeroKey));
        SavePowersUsage(difficulty, stageId, playedTimeInSecs, selectedHeroKey);
    });

    private static T Describe<T>(T stage, string difficulty, string stageId, float playedTimeInSecs, string selectedHeroKey) where T : IngameEventBase
    {
        (stage.difficulty, stage.stageId, stage.playedTimeInSecs, stage.selectedHeroKey) = (difficulty, stageId, playedTimeInSecs, selectedHeroKey);
        return stage;
    }

    private static void Tell(string offer, OfferEventType what, string words) =>
        Try(words, () => Notify(new OfferEvent { offerIdentifier = offer, eventType = what }));

    private static void Notify(PlayerEvent what) => GameManager.GetInstance().PlayerEventsService.NotifyEvent(what);

    private static void Try(string what, Action tell, string prefix = "Failed to notify event for ")
    {
        try { tell(); }
        catch (Exception e) { Log.Error($"{prefix}{what}: {e.Message}"); }
    }
}
