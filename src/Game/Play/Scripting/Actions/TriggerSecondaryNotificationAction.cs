using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Shows the player a card about something new.</summary>
public sealed class TriggerSecondaryNotificationAction : TriggerAction
{
    [NameOf("notification")] public string notificationId = "";

    /// <summary>Seconds.</summary>
    public float delay;

    public override string ActionName => notificationId.Length == 0 ? "ShowNotification not configured" : $"ShowNotification({notificationId}, {delay})";

    public override bool Perform()
    {
        if (TriggerLogic.Current is not TriggerLogicCampaign { NotificationsManager: { } notices }) return GiveUp("Secondary notification manager");
        notices.ShowNotification(notificationId, delay);
        return true;
    }

    public override void Validate(TriggerValidationContext context) => context.Validated("notificationId", notificationId.Length > 0);
}
