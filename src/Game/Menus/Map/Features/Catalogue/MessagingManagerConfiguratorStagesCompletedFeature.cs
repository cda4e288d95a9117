using System.Globalization;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>The player has come so far that messages may reach him. The configuration can say how far.</summary>
public sealed class MessagingManagerConfiguratorStagesCompletedFeature : LevelSelectionSpecialStagesCompleted
{
    protected override void OnCreate()
    {
        base.OnCreate();
        var configured = GameManager.GetInstance().GameConfiguration.GetString(GameConfigurationConstants.PushNotificationsPermisionMinStageCompleted);
        if (int.TryParse(configured, NumberStyles.Integer, CultureInfo.InvariantCulture, out var stage)) minStageCompleted = stage;
    }
}
