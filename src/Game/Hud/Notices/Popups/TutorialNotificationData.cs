using Quellmarch.Engine;

namespace Quellmarch.Hud;

/// <summary>What a tutorial says, and the labels that lie on its picture.</summary>
public record TutorialNotificationData(string id, string key, SecondaryNotificationConfigurationData configuration, Template? labelsPanelTemplate)
    : NotificationData(id, key, configuration);
