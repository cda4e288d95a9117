namespace Quellmarch.Hud;

/// <summary>The texts of an explanation.</summary>
/// <param name="id">The id of the notice.</param>
/// <param name="key">The beginning of its texts' keys.</param>
public record NotificationData(string id, string key, SecondaryNotificationConfigurationData configuration)
{
    private string Prefix => key.ToUpperInvariant();

    public string GetTitleText() => Localization.GetLocalizedString(Prefix + "_TITLE");

    public string GetDescriptionText() => Localization.GetLocalizedString(Prefix + "_DESCRIPTION");

    /// <summary>Null if there is none. The same applies to a feature's text.</summary>
    public string? GetIconText() => Localization.GetLocalizedString(Prefix + "_ICONTEXT", null);

    /// <param name="feature">Starts at 1.</param>
    public string? GetFeatureText(int feature) => Localization.GetLocalizedString($"{Prefix}_FEATURE_{feature}", null);
}
