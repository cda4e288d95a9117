using Quellmarch.Meta;
using Quellmarch.Services;

namespace Quellmarch.App;

/// <summary>
/// Asks for the player's age, and enables or disables everything that depends on it. This edition doesn't need an answer, so the
/// title never asks.
/// </summary>
public sealed class AgeQuestion(Template template, GameManager game)
{
    private const string PrivacyPolicyKey = "privacyPolicyKey", ShowFirstTimePrivacyPolicyKey = "showFirstTimePrivacyPolicyKey";

    private PrivacyPolicyView? view;

    private UserSettings Settings => game.UserSettings;

    /// <summary>Whether the player has accepted the privacy policy, now or at an earlier start.</summary>
    public static bool HasAgreed(GameManager game) => game.UserSettings.LoadIntValue(PrivacyPolicyKey, 0) > 0;

    /// <summary>Shows the previous answer.</summary>
    public void ShowPrivacyPolicy()
    {
        if (view == null) view = template.Instantiate().GetInChildren<PrivacyPolicyView>(includeInactive: true)!;
        var (month, year) = (Settings.LoadIntValue(AgePolicyService.userAgeBirthMonth, 0), Settings.LoadIntValue(AgePolicyService.userAgeBirthYear, 0));
        if (month != 0 && year != 0)
        {
            view.SetPrivacyPolicyDropdownMonth(month);
            view.SetPrivacyPolicyDropdownYear(year);
        }

        view.Show(OnPrivacyPolicyAccepted);
    }

    private void OnPrivacyPolicyAccepted(PrivacyPolicyView answer)
    {
        var age = game.AgePolicyService;
        var isFirstAnswer = !age.HasPlayerAge();
        Settings.SaveBoolValue(PrivacyPolicyKey, true);
        game.Analytics.IsCollecting = true;
        Settings.SaveBoolValue(ShowFirstTimePrivacyPolicyKey, true);
        Settings.SaveIntValue(AgePolicyService.userAgeBirthMonth, answer.Month);
        Settings.SaveIntValue(AgePolicyService.userAgeBirthYear, answer.Year);
        age.SetPlayerAge(age.CalculateYears(answer.Month, answer.Year));

        var isAdult = age.GetPlayerIsAdult();
        if (isAdult) game.MessagingManager.Configure();
        else if (game.MessagingManager.IsConfigured()) game.MessagingManager.UnregisterPushNotifications();
        Settings.SocialAutoLogin = isAdult;
        if (isAdult) game.GetSocialManager().Login();
        game.PlayerEventsService.NotifyEvent(new AgePolicyEvent { firstTime = isFirstAnswer, underage = !isAdult });
    }
}
