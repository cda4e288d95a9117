using Quellmarch.Engine.Content;
using Quellmarch.Engine.Storage;
using Quellmarch.Meta;

namespace Quellmarch.Services;

/// <summary>Asks adults who have made enough progress, if the edition has a page for ratings.</summary>
public sealed class RateSystemImpl : Component, RateSystem
{
    [NameOf("text")]
    public string rateTitleKey = "RATE_US_TITLE", rateMessageKey = "RATE_US_MESSAGE", rateButtonTitleKey = "RATE_US_BUTTON_TITLE",
        rateLaterKey = "RATE_US_LATER_TITLE", rateRejectKey = "RATE_US_REJECT";

    public float delayAfterInstallInMinutes;

    [Carries(typeof(RatingWindow))] public Template ratingWindowTemplate = null!;

    private RateDialog? dialog;

    private static string Page => BuildFlavorManager<QuellmarchBuildFlavor>.CurrentBuildFlavor.ratingPage;

    private static RatingConfiguration Settings => GameManager.GetInstance().GameConfiguration.GetRatingConfiguration();

    public bool CheckShowConditions() => Page.Length > 0 && StoredSettings.GetFlag(AgePolicyService.userIsAdultKey)
        && GameManager.GetInstance().GetStagesManager().GetLastCompletedStageNumber() >= Settings.minStage;

    public void ShowRateWindow() => GetDialog().Show(GetTexts());

    /// <summary>Asks immediately, even if it is too early.</summary>
    public void ShowRateWindowNow() => GetDialog().ShowNow(GetTexts());

    private static int ToSeconds(float minutes) => (int)MathF.Ceiling(minutes * 60);

    private RateDialog GetDialog()
    {
        if (dialog != null) return dialog;
        var rating = Settings;
        var window = ratingWindowTemplate.Instantiate().Get<RatingWindow>()!;
        window.Object.SetActive(false);
        return dialog = new RateDialog(Page, new RateConditions
        {
            delayAfterInstall = ToSeconds(delayAfterInstallInMinutes), delayAfterLaunch = ToSeconds(rating.minTimeAfterLaunchInMinutes),
            postponeCooldown = ToSeconds(rating.minTimeAfterPostponeInMinutes),
        }, window);
    }

    private RateTexts GetTexts() => new(
        Localization.GetLocalizedString(rateTitleKey), Localization.GetLocalizedString(rateMessageKey), Localization.GetLocalizedString(rateButtonTitleKey),
        Localization.GetLocalizedString(rateLaterKey), Localization.GetLocalizedString(rateRejectKey));
}
