namespace Quellmarch.Windows;

/// <summary>A question and its answers. An answer without a text isn't offered.</summary>
public sealed class ConfirmDialogData
{
    public string text = "";

    /// <summary>The text of the left button. The caller decides which button means yes.</summary>
    public string negativeButtonText = "";

    public string positiveButtonText = "";

    /// <summary>"Yes" is on the left, "No" on the right.</summary>
    public static ConfirmDialogData GetConfirmTooltipData(string key, Dictionary<string, string>? formatData = null)
    {
        string Text(string end)
        {
            var text = Localization.GetLocalizedString("CONFIRM_TOOLTIP_" + end);
            return formatData == null ? text : Utils.GetDefaultTextFormatter().Format(text, formatData);
        }

        return new() { text = Text(key.ToUpperInvariant()), negativeButtonText = Text("YES"), positiveButtonText = Text("NO") };
    }
}
