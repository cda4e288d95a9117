using Quellmarch.Meta;
using Quellmarch.Settings;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>
/// Tells players about things that are new to them, either with a card that opens an explanation, or directly with the explanation.
/// </summary>
public sealed class SecondaryNotificationManager
{
    public const string SettingsFile = "Settings/Notifications/SecondaryNotificationSettings";

    private readonly Configuration managerConfiguration = ConfigurationFactory.createConfigurationFromJSON(SettingsFile);
    private readonly PauseNotificationsManager pauseNotificationsManager = new();
    private readonly HashSet<string> toldOnce = []; // only for this battle, because each dead enemy asks again
    private readonly SecondaryNotificationContainerView? secondaryNotificationView = UniqueGameObjects.GetSecondaryNotificationsView();

    static SecondaryNotificationManager() => GameLoop.OnReset(static () => CHECK_SAVEGAME = true);

    public SecondaryNotificationManager()
    {
        if (Exists(secondaryNotificationView)) secondaryNotificationView.ConfigureHandler(OpenPopup, MarkAsShown);
    }

    /// <summary>When off, players see everything again, even if they already know it.</summary>
    public static bool CHECK_SAVEGAME { get; set; } = true;

    /// <summary>Tells whoever records the game of every notice that the player sees.</summary>
    public static Event<string> Shown { get; } = new();

    /// <summary>Raised with the id of an explanation that has been closed.</summary>
    public Event<string> OnHideNotificationEvent { get; } = new();

    private static Savegame Savegame => GameManager.GetInstance().GetCurrentSavegame();

    /// <summary>Shows the notice after a delay in seconds, unless the player already knows it.</summary>
    public void ShowNotification(string id, float delay = 0)
    {
        if (CHECK_SAVEGAME && toldOnce.Contains(id)) return;
        if (managerConfiguration.GetConfiguration(id, null) is not { } entry)
        {
            Log.Error($"{SettingsFile} has no notice \"{id}\"");
            return;
        }
        var notification = new SecondaryNotification(id, Read(entry));
        if (!notification.configuration.alwaysShow) toldOnce.Add(id);
        if (!notification.configuration.alwaysShow && CHECK_SAVEGAME && Savegame.WasNotified(id)) return;
        if (!notification.configuration.showImmediately)
        {
            if (Exists(secondaryNotificationView)) secondaryNotificationView.AddNotification(notification, delay);
            return;
        }
        MarkAsShown(notification);
        OpenPopup(notification);
    }

    private static SecondaryNotificationConfigurationData Read(Configuration entry)
    {
        var type = entry.GetString("type");
        var isEnemy = type is PauseNotificationTypes.Enemy or PauseNotificationTypes.EnemySpecial;
        return new SecondaryNotificationConfigurationData
        {
            localizationKey = entry.GetString("localizationKey"),
            type = type,
            showImmediately = entry.GetBool("showImmediately", false),
            icon = NamedImage.Find(entry.GetString("icon")),
            bigIcon = NamedImage.Find(entry.GetString("bigIcon")),
            alwaysShow = entry.GetBool("alwaysShow", !isEnemy && GameManager.GetInstance().UserSettings.TutorialNotificationsEnabled),
        };
    }

    private static void MarkAsShown(SecondaryNotification notification)
    {
        Shown.Raise(notification.id);
        Savegame.MarkNotificationAsShown(notification.id);
        GameManager.SaveProgress();
    }

    private void OpenPopup(SecondaryNotification notification)
    {
        var popup = pauseNotificationsManager.ShowNotification(notification);
        if (Exists(popup)) popup.EventOnHide.Add(OnPopupHidden);
    }

    private void OnPopupHidden(PauseNotificationView popup)
    {
        popup.EventOnHide.Remove(OnPopupHidden);
        OnHideNotificationEvent.Raise(popup.NotificationData!.id);
    }
}
