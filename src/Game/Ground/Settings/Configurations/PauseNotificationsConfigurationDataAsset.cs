namespace Quellmarch.Settings;

/// <summary>The windows of notifications that pause the game.</summary>
public sealed class PauseNotificationsConfigurationDataAsset : DataAsset
{
    [Authored] private List<TypeConfiguration> overrideConfigurations = [];
    [Authored] private Template defaultTemplate = null!;

    /// <summary>The window for a type of notification. Upper and lower case are the same: "TUTORIAL" equals "tutorial".</summary>
    public Template GetTemplate(string type)
    {
        foreach (var configuration in overrideConfigurations)
            if (configuration.type.Equals(type, StringComparison.OrdinalIgnoreCase)) return configuration.template;
        return defaultTemplate;
    }

    public struct TypeConfiguration
    {
        /// <summary>UNIT, TUTORIAL, ENEMY, TOWER, PLAYER_SPECIAL, ENEMY_SPECIAL or STANDALONE_TUTORIAL.</summary>
        public string type;
        public Template template;
    }
}
