using Quellmarch.Foundation;

namespace Quellmarch.Hud;

/// <summary>What an explanation says.</summary>
/// <param name="id">Of the notice.</param>
/// <param name="key">Its texts begin with this.</param>
public record NotificationData(string id, string key, SecondaryNotificationConfigurationData configuration)
{
    private string Prefix => key.ToUpperInvariant();

    public string GetTitleText() => Localization.GetLocalizedString(Prefix + "_TITLE");

    public string GetDescriptionText() => Localization.GetLocalizedString(Prefix + "_DESCRIPTION");

    /// <summary>Null if there is none, as for a feature.</summary>
    public string? GetIconText() => Localization.GetLocalizedString(Prefix + "_ICONTEXT", null);

    /// <param name="feature">From 1.</param>
    public string? GetFeatureText(int feature) => Localization.GetLocalizedString($"{Prefix}_FEATURE_{feature}", null);
}
