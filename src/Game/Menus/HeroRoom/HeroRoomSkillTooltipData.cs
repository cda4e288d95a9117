using Quellmarch.Foundation;

namespace Quellmarch.Menus;

/// <summary>What there is to say about a skill.</summary>
public sealed class HeroRoomSkillTooltipData
{
    public string name = "", description = "";

    /// <summary>What each level brings.</summary>
    public string? extra;

    /// <summary>What the fifth and the tenth level bring besides.</summary>
    public string special1 = "", special2 = "";

    /// <param name="step">By how many percent each level is better: "{Step}" in the texts.</param>
    public static HeroRoomSkillTooltipData GetSkillTooltipData(string key, float step)
    {
        var values = new Dictionary<string, string> { ["Step"] = $"{step:0.#}" };
        return new HeroRoomSkillTooltipData
        {
            name = Localization.GetLocalizedString(key + "_NAME"),
            description = Localization.GetLocalizedString(key + "_DESCRIPTION"),
            extra = Localization.GetLocalizedString(key + "_EXTRA", null) is { } extra ? Utils.GetDefaultTextFormatter().Format(extra, values) : null,
            special1 = Localization.GetLocalizedString(key + "_SPECIAL1"),
            special2 = Localization.GetLocalizedString(key + "_SPECIAL2"),
        };
    }
}
