namespace Quellmarch.Settings;

/// <summary>The labels around the pictures of tutorials.</summary>
public sealed class TutorialNotificationsConfigurationDataAsset : DataAsset
{
    public List<PauseTutorialNotificationConfigurationData> tutorialConfiguration = [];

    public PauseTutorialNotificationConfigurationData? GetTutorialConfiguration(string notificationKey) =>
        tutorialConfiguration.Find(tutorial => tutorial.notificationKey == notificationKey);
}

public sealed class PauseTutorialNotificationConfigurationData
{
    /// <summary>The id of the tutorial's notification.</summary>
    public string notificationKey = "";
    public Template labelsPanelTemplate = null!;
}
