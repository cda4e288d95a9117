namespace Quellmarch.Menus;

/// <summary>The texts about a skill.</summary>
public sealed class HeroRoomSkillTooltipData
{
    public string name = "", description = "";

    /// <summary>The effect of each level.</summary>
    public string? extra;

    /// <summary>The special bonuses of levels 5 and 10.</summary>
    public string special1 = "", special2 = "";

    /// <param name="step">The improvement per level in percent: "{Step}" in the texts.</param>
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
