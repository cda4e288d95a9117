namespace Quellmarch.Services;

/// <summary>Where it is noted what players do, if they have agreed.</summary>
public interface IAnalytics
{
    /// <summary>Off until the player agrees; then nothing is noted.</summary>
    bool IsCollecting { get; set; }

    /// <summary>Along with it go numbers and texts, by their names.</summary>
    void LogEvent(string name, params (string Name, object Value)[] parameters);
    void SetUserProperty(string name, string value);
}

/// <summary>Names that every such service knows.</summary>
public static class AnalyticsNames
{
    public const string
        Value = "value", Quantity = "quantity", ItemId = "item_id", AchievementId = "achievement_id", VirtualCurrencyName = "virtual_currency_name",
        SpendVirtualCurrency = "spend_virtual_currency";
}
