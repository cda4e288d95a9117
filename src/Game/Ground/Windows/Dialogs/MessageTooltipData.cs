namespace Quellmarch.Windows;

/// <summary>The content of a message dialog. Null keeps the text of the template.</summary>
public sealed class MessageTooltipData
{
    public string? text;

    /// <summary>If there is none, the area for it is hidden.</summary>
    public string? title;

    public string? okText;
    public bool showCloseButton;

    /// <summary>Whether the area behind the dialog reacts to clicks; <see cref="backgroundClose"/> decides whether that closes the dialog.</summary>
    public bool popupCloseEnabled = true;

    public bool backgroundClose = true;

    /// <summary>Uses the dialog's larger size.</summary>
    public bool expanded;

    public static MessageTooltipData GetMessageTooltipData(string key, Dictionary<string, string> formatData) => new()
    {
        text = Utils.GetDefaultTextFormatter().Format(Localization.GetLocalizedString($"MESSAGE_TOOLTIP_DESCRIPTION_{key.ToUpperInvariant()}"), formatData),
        title = Localization.GetLocalizedString($"MESSAGE_TOOLTIP_TITLE_{key.ToUpperInvariant()}"),
        okText = Localization.GetLocalizedString("BUTTON_CLOSE"),
    };
}
