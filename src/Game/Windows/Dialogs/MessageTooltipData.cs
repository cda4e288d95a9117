using Quellmarch.Foundation;

namespace Quellmarch.Windows;

/// <summary>What a message dialog says. What is null keeps the text of its template.</summary>
public sealed class MessageTooltipData
{
    public string? text;

    /// <summary>Without one the place for it is hidden.</summary>
    public string? title;

    public string? okText;
    public bool showCloseButton;

    /// <summary>What lies behind the dialog can be clicked; <see cref="backgroundClose"/> says whether that closes it.</summary>
    public bool popupCloseEnabled = true;

    public bool backgroundClose = true;

    /// <summary>The text takes the dialog's larger size.</summary>
    public bool expanded;

    public static MessageTooltipData GetMessageTooltipData(string key, Dictionary<string, string> formatData) => new()
    {
        text = Utils.GetDefaultTextFormatter().Format(Localization.GetLocalizedString($"MESSAGE_TOOLTIP_DESCRIPTION_{key.ToUpperInvariant()}"), formatData),
        title = Localization.GetLocalizedString($"MESSAGE_TOOLTIP_TITLE_{key.ToUpperInvariant()}"),
        okText = Localization.GetLocalizedString("BUTTON_CLOSE"),
    };
}
