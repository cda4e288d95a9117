namespace Quellmarch.Menus;

/// <summary>Updates all alerts below it three times per second.</summary>
public sealed class LevelSelectionAlertsController : Component
{
    private readonly List<LevelSelectionAlert> alerts = [];

    [Authored] private Accumulator delayToCheck = new() { total = 0.3f };

    protected override void OnStart() => Object.GetAllInChildren(alerts, includeInactive: true);

    protected override void OnFrame()
    {
        if (delayToCheck.IsDue(Time.Delta)) CheckAlerts();
    }

    private void CheckAlerts()
    {
        foreach (var alert in alerts)
            if (alert.CheckCondition()) alert.ShowAlert();
            else alert.HideAlert();
    }
}
