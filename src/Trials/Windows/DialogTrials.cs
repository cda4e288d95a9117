using Quellmarch.App;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Toolbox;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>Every message and every question in the game. The answers have no effect.</summary>
internal static class DialogTrials
{
    public static readonly (string Name, Action Open)[] All =
    [
        ("Leave the game", static () => MessageDialogFactory.ShowQuitGameDialog(Question, null, null, Remove)),
        ("Start over", static () => MessageDialogFactory.ShowClearProgressConfirmDialog(Question, null, null, Remove)),
        ("Restart", static () => Ask("RESTART_MISSION")),
        ("Give up", static () => Ask("QUIT_GAME")),
        ("No stage", static () => Tell("STAGE_MISSING")),
        ("Special mission", static () => Tell("TUTORIAL_BRIEFING_SPEC_OPS")),
        ("Second copy", static () => MessageDialogFactory.ShowRemoteServiceMessage(Message, showExtra: true, null)),
        ("Copy failed", static () => MessageDialogFactory.ShowRemoteServiceErrorMessage(Message)),
        ("Better copy", static () => MessageDialogFactory.ShowBetterSavegameMessage(Message, null)),
        ("End the copy", static () => MessageDialogFactory.ShowDisableRemoteSavegameServiceWarning(Question, null, null, Remove)),
        ("Restored", static () => MessageDialogFactory.ShowRemoteContentResultMessage(Message, success: true)),
        ("Not restored", static () => MessageDialogFactory.ShowRemoteContentResultMessage(Message, success: false)),
        ("No news", static () => MessageDialogFactory.ShowCantLoadNewsMessage(Message, null)),
        ("Write to us", static () => MessageDialogFactory.ShowContactUsDialog(Message, null)),
        ("Changes", static () => MessageDialogFactory.ShowChangelogMessage(Message, "A road on the map\nA hero who learns\nMore coffee", null)),
    ];

    /// <summary>Windows that can't be opened in any other way.</summary>
    public static readonly (string Name, Action Open)[] Others =
    [
        ("Age", static () => new AgeQuestion(Assets.LoadTemplate("windows/age")!, GameManager.GetInstance()).ShowPrivacyPolicy()),
        ("Missions", OpenMissions),
    ];

    private static Template Message => Assets.LoadTemplate("windows/message_dialog")!;

    private static Template Question => Assets.LoadTemplate("windows/confirm_dialog")!;

    private static void Ask(string key) =>
        Question.Instantiate().Get<ConfirmDialogScript>()!.Show(ConfirmDialogData.GetConfirmTooltipData(key), null, null, null, Remove);

    private static void Tell(string key) => Message.Instantiate().Get<MessageTooltipScript>()!.Show(MessageTooltipData.GetMessageTooltipData(key, []));

    /// <summary>There are no missions yet, so it lists existing battles.</summary>
    private static void OpenMissions()
    {
        if (SceneObject.FindFirst<MinigamesSelectionView>() is not MinigamesSelectionView missions)
        {
            missions = Assets.LoadTemplate("developer/windows/missions")!.Instantiate().Get<MinigamesSelectionView>()!;
            missions.minigameNames = ["Stage1", "Stage2", "outpost"];
        }

        missions.Show();
    }

    private static void Remove(ConfirmDialogScript dialog) => dialog.Object.Destroy();
}
