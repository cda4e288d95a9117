using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;

namespace Quellmarch.Hud;

/// <summary>Opens explanations, one at a time, and hides the HUD meanwhile.</summary>
public sealed class PauseNotificationsManager
{
    private const string ConfigurationAsset = "PauseNotificationsConfigurationData";

    private readonly GameHudScript? hudView = UniqueGameObjects.GetGameHud();
    private readonly PauseNotificationsConfigurationDataAsset? configurationData =
        Utils.LoadAssetFromIngameBundle<PauseNotificationsConfigurationDataAsset>(ConfigurationAsset);
    private SceneObject? notificationPopup;
    private bool hudVisible; // before the first of those that replaced each other

    /// <summary>In place of the one that is open.</summary>
    public PauseNotificationView? ShowNotification(SecondaryNotification notification)
    {
        if (configurationData == null) return null;
        if (notificationPopup == null) hudVisible = hudView != null && !hudView.IsHidden;
        else notificationPopup.DestroyNow();
        notificationPopup = configurationData.GetTemplate(notification.configuration.type).Instantiate();
        notificationPopup.SetActive(true);
        var view = notificationPopup.GetInChildren<PauseNotificationView>(includeInactive: true)!;
        view.EventOnHide.Add(OnHide);
        view.Show(new NotificationData(notification.id, notification.configuration.localizationKey, notification.configuration));
        if (hudView != null && !hudView.IsHidden) hudView.Hide(animate: true);
        return view;
    }

    private void OnHide(PauseNotificationView view)
    {
        if (hudVisible && hudView != null) hudView.Show();
        if (notificationPopup != null) notificationPopup.Destroy();
        notificationPopup = null;
    }
}
