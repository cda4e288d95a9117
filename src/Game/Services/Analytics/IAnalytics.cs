namespace Quellmarch.Services;

/// <summary>Records what players do, if they have agreed.</summary>
public interface IAnalytics
{
    /// <summary>False until the player agrees; until then nothing is recorded.</summary>
    bool IsCollecting { get; set; }

    /// <summary>Records an event with named numbers and texts.</summary>
    void LogEvent(string name, params (string Name, object Value)[] parameters);
    void SetUserProperty(string name, string value);
}

/// <summary>The names that every analytics service knows.</summary>
public static class AnalyticsNames
{
    public const string
        Value = "value", Quantity = "quantity", ItemId = "item_id", AchievementId = "achievement_id", VirtualCurrencyName = "virtual_currency_name",
        SpendVirtualCurrency = "spend_virtual_currency";
}
