using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Storage;
using Quellmarch.Meta;
using Quellmarch.Windows;

namespace Quellmarch.Services;

/// <summary>
/// Shows notices in every scene, one after the other: in a simple window, or in a line at the edge while the player is fighting. It
/// also reports problems with the player's data, and keeps the game from closing until everything is stored.
/// </summary>
public sealed class NoticeBoard : Component
{
    private const int Order = 30000; // above everything else
    private const float SecondsOfLine = 10;
    private const float Width = 500, Margin = 24, TitleHeight = 62, ButtonsHeight = 84, Gap = 10;

    private SceneObject? shown;
    private EscapeTaker? escape; // null for a line
    private int lineEnd; // the call that closes the line
    private bool pausedHere, closesWhenSafe;

    /// <summary>Creates the only instance, which lives as long as the program.</summary>
    public static void Create()
    {
        var board = new SceneObject("~NoticeBoard").Add<NoticeBoard>();
        board.Object.KeepAcrossScenes();
        GameLoop.MayClose = board.MayClose;
    }

    protected override void OnFrame()
    {
        while (StoredSettings.TryTakeNews(out var news)) Notices.Tell(TextOf(news));
        if (closesWhenSafe && StoredSettings.IsSafe) GameLoop.RequestQuit();
        if (escape != null) escape.ComeFirst(); // the next scene may have loaded behind the window
        if (shown == null && IsSceneReady && Notices.TakeNext() is { } notice) Show(notice);
    }

    // Only a fully loaded scene can tell whether it is a battle, and a pause would end with the previous scene.
    private static bool IsSceneReady => Scenes.ActiveName != "" && !LoadingSceneScript.IsChanging;

    internal static string TextOf(StorageNews news) => news switch
    {
        StorageNews.DiskFull => "NOTICE_DISK_FULL",
        StorageNews.CannotWrite => "NOTICE_CANNOT_WRITE",
        StorageNews.SafeAgain => "NOTICE_SAFE_AGAIN",
        StorageNews.CannotKeep => "NOTICE_CANNOT_KEEP",
        StorageNews.TookVersionBefore => "NOTICE_TOOK_VERSION_BEFORE",
        StorageNews.TookRest => "NOTICE_TOOK_REST",
        _ => "NOTICE_LOST_ALL",
    };

    private void Show(Notice notice)
    {
        var canvas = Widgets.Canvas("Notice", Order);
        canvas.Object.KeepAcrossScenes();
        shown = canvas.Object;
        if (notice.Answers.Length == 0 && Exists(SceneObject.FindFirst<IUndisturbed>())) ShowLine(canvas, notice);
        else ShowWindow(canvas, notice);
    }

    private void ShowLine(Canvas canvas, Notice notice)
    {
        var line = Widgets.Panel(canvas, "", 0, 0, 0, 0);
        line.TakesPointer = false;
        var text = Widgets.Label(line, Localization.GetLocalizedString(notice.TextKey + "_SHORT"), 16, 0, 0, 0, 0);
        text.Rect.Stretch();
        line.Rect.Pin(new Vector2(0.5f, 0), new Vector2(0, 8), new Vector2(text.PreferredWidth + 44, 40));
        lineEnd = Work.Call(this, SecondsOfLine, Close, unscaled: true);
    }

    private void ShowWindow(Canvas canvas, Notice notice)
    {
        pausedHere = !GamePause.Instance.IsPaused();
        if (pausedHere) GamePause.Instance.Pause();

        var shade = Widgets.Image(canvas, default, 0, 0, 0, 0);
        shade.Rect.Stretch();
        shade.Color = new Color(0, 0, 0, 0.45f); // it also keeps clicks from the buttons below
        var window = Widgets.Panel(canvas, Localization.GetLocalizedString("NOTICE_TITLE"), 0, 0, Width, 0);
        var text = Widgets.Paragraph(window, Localization.GetLocalizedString(notice.TextKey), 17, 0, 0, Width - 2 * Margin, 0);
        text.Rect.Height = text.PreferredHeight;
        window.Rect.Height = TitleHeight + text.PreferredHeight + ButtonsHeight;
        text.Rect.AnchoredPosition = new Vector2(0, (ButtonsHeight - TitleHeight) / 2);

        var answers = notice.Answers.Length > 0 ? notice.Answers : [new NoticeAnswer("NOTICE_FINE")];
        var step = (Width - 2 * Margin + Gap) / answers.Length;
        for (var i = 0; i < answers.Length; i++) AddAnswer(window, answers[i], i == 0, (i - (answers.Length - 1) / 2f) * step, Math.Min(step - Gap, 220));
        escape = window.Object.Add<EscapeTaker>();
        escape.Taken.Add(() => Choose(answers[0]));
    }

    private void AddAnswer(Image window, NoticeAnswer answer, bool isFirst, float x, float width)
    {
        var text = Localization.GetLocalizedString(answer.TextKey);
        var button = Widgets.Button(window, text, isFirst ? Tone.Green : Tone.Blue, x, 38 - window.Rect.Height / 2, width, 48);
        button.Object.Name = answer.TextKey;
        button.Clicked.Add(() => Choose(answer));
    }

    private void Choose(NoticeAnswer answer)
    {
        Close();
        answer.Chosen?.Invoke();
    }

    private void Close()
    {
        Work.Cancel(lineEnd);
        if (shown != null) shown.Destroy();
        (shown, escape) = (null, null);
        if (pausedHere) GamePause.Instance.Resume();
        pausedHere = false;
    }

    private bool MayClose()
    {
        GameManager.SaveProgress();
        if (StoredSettings.WriteNow()) return true;
        if (shown != null && escape == null) Close(); // the question can't wait for a line
        var (playOn, quit) = (new NoticeAnswer("NOTICE_PLAY_ON", () => closesWhenSafe = false), new NoticeAnswer("NOTICE_QUIT_ANYWAY", GameLoop.RequestQuit));
        if (!closesWhenSafe && StoredSettings.HasOlder) Notices.Tell("NOTICE_CLOSE_OLDER_PROGRESS", playOn, quit);
        else if (!closesWhenSafe) Notices.Tell("NOTICE_CLOSE_UNSAVED", playOn, new NoticeAnswer("NOTICE_TRY_AGAIN", TryAgain), quit);
        closesWhenSafe = true;
        return false;
    }

    private void TryAgain()
    {
        closesWhenSafe = false;
        if (MayClose()) GameLoop.RequestQuit();
    }
}
