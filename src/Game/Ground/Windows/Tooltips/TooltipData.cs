namespace Quellmarch.Windows;

/// <summary>The content of a tooltip and its position next to the explained object.</summary>
public sealed class TooltipData
{
    public string? title, description;

    /// <summary>These lines only appear if they aren't empty.</summary>
    public string? extra, requirement;

    /// <summary>The name of a sprite.</summary>
    public string? icon;

    public RelativePosition relativePos = RelativePosition.left;
    public RelativeHorizontalPosition relativeHorizontalPos = RelativeHorizontalPosition.middle;

    /// <summary>In seconds. With 0 or less, the tooltip stays until the next tap.</summary>
    public float ttl = -1;

    public enum RelativePosition { left, right }

    public enum RelativeHorizontalPosition { middle, top, bottom }

    /// <summary>Uses the text of this level, or of the nearest lower level that has one.</summary>
    public static TooltipData GetUpgradesTooltipData(string key, int level, Dictionary<string, string> formatData)
    {
        var name = key.ToUpperInvariant();
        return new TooltipData
        {
            icon = SharedViewDataScript.GetUpgradeViewData(key)?.iconSprite,
            title = Format(Localization.GetLocalizedString($"TOOLTIP_{name}_NAME")),
            description = Format(OfLevel($"TOOLTIP_{name}_DESCRIPTION_", level) ?? Localization.GetLocalizedString($"TOOLTIP_{name}_DESCRIPTION_0")),
            extra = OfLevel($"TOOLTIP_{name}_EXTRA_", level) is { } extra ? Format(extra) : null,
            requirement = Format(formatData.TryGetValue("lockedKey", out var lockedKey) ? Localization.GetLocalizedString($"TOOLTIP_{lockedKey}_DESCRIPTION") : ""),
            relativePos = formatData["relativePosition"] == "left" ? RelativePosition.left : RelativePosition.right,
            relativeHorizontalPos = formatData["relativeHorizontalPosition"] switch
            {
                "bottom" => RelativeHorizontalPosition.bottom,
                "top" => RelativeHorizontalPosition.top,
                _ => RelativeHorizontalPosition.middle,
            },
        };

        string Format(string text) => Utils.GetDefaultTextFormatter().Format(text, formatData);
    }

    private static string? OfLevel(string prefix, int level)
    {
        for (; level >= 0; level--)
            if (Localization.GetLocalizedString(prefix + level, null) is { } text) return text;
        return null;
    }
}
