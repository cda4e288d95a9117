using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Storage;
using Quellmarch.Foundation;
using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>
/// Asks adults who have made enough progress. Editions that are sold in a store need it on the map. Ours isn't, so only trials use
/// it.
/// </summary>
public sealed class RateSystemImpl : Component, RateSystem
{
    [NameOf("text")]
    public string rateTitleKey = "RATE_US_TITLE", rateMessageKey = "RATE_US_MESSAGE", rateButtonTitleKey = "RATE_US_BUTTON_TITLE",
        rateLaterKey = "RATE_US_LATER_TITLE", rateRejectKey = "RATE_US_REJECT";

    public float delayAfterInstallInMinutes;

    /// <summary>The game's page in the store.</summary>
    public string storePage = "";

    [Carries(typeof(RatingWindow))] public Template ratingWindowTemplate = null!;

    private int showAfterStage; // these are set in OnStart
    private RateDialog dialog = null!;

    public bool CheckShowConditions() =>
        StoredSettings.GetFlag(AgePolicyService.userIsAdultKey) && GameManager.GetInstance().GetStagesManager().GetLastCompletedStageNumber() >= showAfterStage;

    public void ShowRateWindow() => dialog.Show(GetTexts());

    /// <summary>Asks immediately, even if it is too early.</summary>
    public void ShowRateWindowNow() => dialog.ShowNow(GetTexts());

    public void OpenRateUrl() => dialog.OpenRatePage();

    protected override void OnStart()
    {
        var rating = GameManager.GetInstance().GameConfiguration.GetRatingConfiguration();
        showAfterStage = rating.minStage;
        var window = ratingWindowTemplate.Instantiate().Get<RatingWindow>()!;
        window.Object.SetActive(false);
        dialog = new RateDialog(storePage, new RateConditions
        {
            delayAfterInstall = ToSeconds(delayAfterInstallInMinutes), delayAfterLaunch = ToSeconds(rating.minTimeAfterLaunchInMinutes),
            postponeCooldown = ToSeconds(rating.minTimeAfterPostponeInMinutes),
        }, window);
    }

    private static int ToSeconds(float minutes) => (int)MathF.Ceiling(minutes * 60);

    private RateTexts GetTexts() => new(
        Localization.GetLocalizedString(rateTitleKey), Localization.GetLocalizedString(rateMessageKey), Localization.GetLocalizedString(rateButtonTitleKey),
        Localization.GetLocalizedString(rateLaterKey), Localization.GetLocalizedString(rateRejectKey));
}
