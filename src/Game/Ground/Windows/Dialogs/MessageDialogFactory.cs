using Quellmarch.Engine.Content;

namespace Quellmarch.Windows;

/// <summary>The messages and questions used in several places. Each method creates a new dialog and shows it.</summary>
public static class MessageDialogFactory
{
    [NameOf("text")]
    private const string
        Agree = "CLOUD_SAVE_MESSAGE_OK", CopyOffer = "CLOUD_SAVE_MESSAGE_GENERIC_DESCRIPTION", CopyHint = "CLOUD_SAVE_MESSAGE_EXTRA",
        CopyFailed = "CLOUD_SAVE_ERROR_MESSAGE_GENERIC_DESCRIPTION", Close = "BUTTON_CLOSE", BetterCopy = "CLOUD_SAVE_BETTER_SAVEGAME_GENERIC_DESCRIPTION",
        TakeCopy = "CLOUD_SAVE_BETTER_SAVEGAME_GENERIC_OK", NoNews = "ERROR_MESSAGE_GENERIC_DESCRIPTION", Ok = "BUTTON_OK",
        Restored = "RESTORE_CONTENT_SUCCEED", NotRestored = "RESTORE_CONTENT_FAILED", WriteToUs = "SETTINGS_CONTACT_US_CONFIRM_DESCRIPTION",
        EndCopy = "CLOUD_SAVE_DISABLE_GENERIC_DESCRIPTION", EndCopyHint = "CLOUD_SAVE_DISABLE_EXTRA", EndCopyYes = "CLOUD_SAVE_DISABLE_BUTTON",
        Cancel = "BUTTON_CANCEL", StartOver = "SETTINGS_CLEAR_PROGRESS_CONFIRM_DESCRIPTION", StartOverYes = "SETTINGS_CLEAR_PROGRESS_CONFIRM_BUTTON_YES",
        StartOverNo = "SETTINGS_CLEAR_PROGRESS_CONFIRM_BUTTON_NO", Quit = "QUIT_APPLICATION_MESSAGE", Yes = "CONFIRM_TOOLTIP_YES",
        No = "CONFIRM_TOOLTIP_NO";

    public static MessageTooltipScript ShowChangelogMessage(Template template, string text, Action<MessageTooltipScript>? confirmed)
    {
        var dialog = ShowMessage(template,
            new() { title = "Changelog", text = text, okText = Text(Agree), showCloseButton = true, expanded = true }, confirmed);
        dialog.SetAlignmentLeft();
        return dialog;
    }

    public static MessageTooltipScript ShowRemoteServiceMessage(Template template, bool showExtra, Action<MessageTooltipScript>? confirmed)
    {
        var text = Text(CopyOffer);
        if (showExtra) text = $"{text}\n\n{Text(CopyHint)}";
        return ShowMessage(template, new() { text = text, okText = Text(Agree), showCloseButton = true, backgroundClose = false }, confirmed);
    }

    public static MessageTooltipScript ShowRemoteServiceErrorMessage(Template template) =>
        ShowMessage(template, new() { text = Text(CopyFailed), okText = Text(Close), showCloseButton = true });

    public static MessageTooltipScript ShowBetterSavegameMessage(Template template, Action<MessageTooltipScript>? confirmed) =>
        ShowMessage(template, new() { text = Text(BetterCopy), okText = Text(TakeCopy), popupCloseEnabled = false }, confirmed);

    public static MessageTooltipScript ShowCantLoadNewsMessage(Template template, Action<MessageTooltipScript>? confirmed) =>
        ShowMessage(template, new() { text = Text(NoNews), okText = Text(Ok), popupCloseEnabled = false }, confirmed);

    public static MessageTooltipScript ShowRemoteContentResultMessage(Template template, bool success) =>
        ShowMessage(template, new() { text = Text(success ? Restored : NotRestored), okText = Text(Close) });

    public static MessageTooltipScript ShowContactUsDialog(Template template, Action<MessageTooltipScript>? confirmed) =>
        ShowMessage(template, new() { text = Text(WriteToUs), okText = Text(Agree), showCloseButton = true }, confirmed);

    public static ConfirmDialogScript ShowDisableRemoteSavegameServiceWarning(Template template,
        Action<ConfirmDialogScript>? confirm, Action<ConfirmDialogScript>? cancel, Action<ConfirmDialogScript>? finished = null) =>
        Ask(template, $"{Text(EndCopy)}\n\n{Text(EndCopyHint)}", EndCopyYes, Cancel, confirm, cancel, finished);

    public static ConfirmDialogScript ShowClearProgressConfirmDialog(Template template, Action<ConfirmDialogScript>? confirm,
        Action<ConfirmDialogScript>? cancel, Action<ConfirmDialogScript>? finished = null) =>
        Ask(template, Text(StartOver), StartOverYes, StartOverNo, confirm, cancel, finished);

    public static ConfirmDialogScript ShowQuitGameDialog(Template template, Action<ConfirmDialogScript>? confirm,
        Action<ConfirmDialogScript>? cancel, Action<ConfirmDialogScript>? finished = null) =>
        Ask(template, Text(Quit), Yes, No, confirm, cancel, finished);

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
