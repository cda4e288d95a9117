using System.Globalization;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>The player has made enough progress to receive messages. The configuration can set how much is needed.</summary>
public sealed class MessagingManagerConfiguratorStagesCompletedFeature : LevelSelectionSpecialStagesCompleted
{
    protected override void OnCreate()
    {
        base.OnCreate();
        var configured = GameManager.GetInstance().GameConfiguration.GetString(GameConfigurationConstants.PushNotificationsPermisionMinStageCompleted);
        if (int.TryParse(configured, NumberStyles.Integer, CultureInfo.InvariantCulture, out var stage)) minStageCompleted = stage;
    }
}
