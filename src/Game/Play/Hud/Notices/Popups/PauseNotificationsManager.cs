using Quellmarch.Settings;

namespace Quellmarch.Hud;

/// <summary>Opens explanations, one at a time, and hides the HUD in the meantime.</summary>
public sealed class PauseNotificationsManager
{
    private const string ConfigurationAsset = "PauseNotificationsConfigurationData", TutorialsAsset = "TutorialNotificationsConfigurationData";

    private readonly GameHudScript? hudView = UniqueGameObjects.GetGameHud();
    private readonly PauseNotificationsConfigurationDataAsset? configurationData =
        Utils.LoadAssetFromIngameBundle<PauseNotificationsConfigurationDataAsset>(ConfigurationAsset);
    private readonly TutorialNotificationsConfigurationDataAsset? tutorials =
        Utils.LoadAssetFromIngameBundle<TutorialNotificationsConfigurationDataAsset>(TutorialsAsset);
    private SceneObject? notificationPopup;
    private bool hudVisible; // the state before the first of several explanations in a row

    /// <summary>Replaces the explanation that is open.</summary>
    public PauseNotificationView? ShowNotification(SecondaryNotification notification)
    {
        if (configurationData == null) return null;
        if (notificationPopup == null) hudVisible = hudView != null && !hudView.IsHidden;
        else notificationPopup.DestroyNow();
        notificationPopup = configurationData.GetTemplate(notification.configuration.type).Instantiate();
        notificationPopup.SetActive(true);
        var view = notificationPopup.GetInChildren<PauseNotificationView>(includeInactive: true)!;
        view.EventOnHide.Add(OnHide);
        view.Show(GetData(notification.id, notification.configuration));
        if (hudView != null && !hudView.IsHidden) hudView.Hide(animate: true);
        return view;
    }

    private NotificationData GetData(string id, SecondaryNotificationConfigurationData about) => about.type switch
    {
        PauseNotificationTypes.Tutorial => new TutorialNotificationData(id, about.localizationKey, about,
            tutorials?.GetTutorialConfiguration(id)?.labelsPanelTemplate),
        PauseNotificationTypes.StandaloneTutorial => new TutorialNotificationData(id, about.localizationKey, about, null),
        _ => new NotificationData(id, about.localizationKey, about),
    };

    private void OnHide(PauseNotificationView view)
    {
        if (hudVisible && hudView != null) hudView.Show();
        if (notificationPopup != null) notificationPopup.Destroy();
        notificationPopup = null;
    }
}
