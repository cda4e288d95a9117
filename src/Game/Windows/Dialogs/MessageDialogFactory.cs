using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Windows;

/// <summary>The messages and questions that the game asks in several places. Each makes a new dialog and shows it.</summary>
public static class MessageDialogFactory
{
    public static MessageTooltipScript ShowChangelogMessage(Template template, string text, Action<MessageTooltipScript>? confirmed)
    {
        var dialog = ShowMessage(template,
            new() { title = "Changelog", text = text, okText = Text("CLOUD_SAVE_MESSAGE_OK"), showCloseButton = true, expanded = true }, confirmed);
        dialog.SetAlignmentLeft();
        return dialog;
    }

    public static MessageTooltipScript ShowRemoteServiceMessage(Template template, bool showExtra, Action<MessageTooltipScript>? confirmed)
    {
        var text = Text("CLOUD_SAVE_MESSAGE_GENERIC_DESCRIPTION");
        if (showExtra) text = $"{text}\n\n{Text("CLOUD_SAVE_MESSAGE_EXTRA")}";
        return ShowMessage(template, new() { text = text, okText = Text("CLOUD_SAVE_MESSAGE_OK"), showCloseButton = true, backgroundClose = false }, confirmed);
    }

    public static MessageTooltipScript ShowRemoteServiceErrorMessage(Template template) =>
        ShowMessage(template, new() { text = Text("CLOUD_SAVE_ERROR_MESSAGE_GENERIC_DESCRIPTION"), okText = Text("BUTTON_CLOSE"), showCloseButton = true });

    public static MessageTooltipScript ShowBetterSavegameMessage(Template template, Action<MessageTooltipScript>? confirmed) =>
        ShowMessage(template, new() { text = Text("CLOUD_SAVE_BETTER_SAVEGAME_GENERIC_DESCRIPTION"),
            okText = Text("CLOUD_SAVE_BETTER_SAVEGAME_GENERIC_OK"), popupCloseEnabled = false }, confirmed);

    public static MessageTooltipScript ShowCantLoadNewsMessage(Template template, Action<MessageTooltipScript>? confirmed) =>
        ShowMessage(template, new() { text = Text("ERROR_MESSAGE_GENERIC_DESCRIPTION"), okText = Text("BUTTON_OK"), popupCloseEnabled = false }, confirmed);

    public static MessageTooltipScript ShowRemoteContentResultMessage(Template template, bool success) =>
        ShowMessage(template, new() { text = Text(success ? "RESTORE_CONTENT_SUCCEED" : "RESTORE_CONTENT_FAILED"), okText = Text("BUTTON_CLOSE") });

    public static MessageTooltipScript ShowContactUsDialog(Template template, Action<MessageTooltipScript>? confirmed) =>
        ShowMessage(template,
            new() { text = Text("SETTINGS_CONTACT_US_CONFIRM_DESCRIPTION"), okText = Text("CLOUD_SAVE_MESSAGE_OK"), showCloseButton = true }, confirmed);

    public static ConfirmDialogScript ShowDisableRemoteSavegameServiceWarning(Template template,
        Action<ConfirmDialogScript>? confirm, Action<ConfirmDialogScript>? cancel, Action<ConfirmDialogScript>? finished = null) =>
        Ask(template, $"{Text("CLOUD_SAVE_DISABLE_GENERIC_DESCRIPTION")}\n\n{Text("CLOUD_SAVE_DISABLE_EXTRA")}",
            "CLOUD_SAVE_DISABLE_BUTTON", "BUTTON_CANCEL", confirm, cancel, finished);

    public static ConfirmDialogScript ShowClearProgressConfirmDialog(Template template, Action<ConfirmDialogScript>? confirm,
        Action<ConfirmDialogScript>? cancel, Action<ConfirmDialogScript>? finished = null) =>
        Ask(template, Text("SETTINGS_CLEAR_PROGRESS_CONFIRM_DESCRIPTION"), "SETTINGS_CLEAR_PROGRESS_CONFIRM_BUTTON_YES",
            "SETTINGS_CLEAR_PROGRESS_CONFIRM_BUTTON_NO", confirm, cancel, finished);

    public static ConfirmDialogScript ShowQuitGameDialog(Template template, Action<ConfirmDialogScript>? confirm,
        Action<ConfirmDialogScript>? cancel, Action<ConfirmDialogScript>? finished = null) =>
        Ask(template, Text("QUIT_APPLICATION_MESSAGE"), "CONFIRM_TOOLTIP_YES", "CONFIRM_TOOLTIP_NO", confirm, cancel, finished);

    private static string Text(string key) => Localization.GetLocalizedString(key);

    private static MessageTooltipScript ShowMessage(Template template, MessageTooltipData data, Action<MessageTooltipScript>? confirmed = null)
    {
        var dialog = template.Instantiate().GetInChildren<MessageTooltipScript>(includeInactive: true)!;
        dialog.Show(data, confirmed);
        return dialog;
    }

    private static ConfirmDialogScript Ask(Template template, string text, string yes, string no,
        Action<ConfirmDialogScript>? confirm, Action<ConfirmDialogScript>? cancel, Action<ConfirmDialogScript>? finished)
    {
        var dialog = template.Instantiate().GetInChildren<ConfirmDialogScript>(includeInactive: true)!;
        dialog.Show(new() { text = text, negativeButtonText = Text(yes), positiveButtonText = Text(no) }, confirm, cancel, cancel, finished);
        return dialog;
    }
}
