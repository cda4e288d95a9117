namespace Quellmarch.Hud;

/// <summary>The texts of a tutorial, and the labels on its picture.</summary>
public sealed record TutorialNotificationData(string id, string key, SecondaryNotificationConfigurationData configuration, Template? labelsPanelTemplate)
    : NotificationData(id, key, configuration);
