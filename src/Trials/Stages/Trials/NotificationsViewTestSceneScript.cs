using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Banners and the countdown of a stage, and a test of how banners look with the longest goals in all languages.</summary>
internal sealed class NotificationsViewTestSceneScript : Component
{
    private const string ObjectiveTitle = "New Primary Objective", SecondTitle = "New Secondary Objective", Goal = "OBJECTIVE", Texts = "Localization";
    private const int LongestText = 58; // letters
    private const float Seconds = 4;
    private const float BannersEnd = 150; // from the upper edge

    public LanguagesConfigurationDataAsset languages = null!;

    private readonly Accumulator timer = new() { total = 90 };
    private readonly List<(string Language, string Key)> longestTexts = [];
    private NotificationsView notificationsView = null!;
    private TimerViewScript timerView = null!;
    private List<string> allkeys = [];
    private int index = -1;

    /// <summary>The longest text among the goals in all languages with Latin letters.</summary>
    public string GetLongestLatinText() => languages.languageSelectionItems.Select(language => GetLongestTextForLanguage(language.id)).MaxBy(Length)!;

    /// <summary>Also collects the texts that are too long.</summary>
    public string GetLongestTextForLanguage(string language)
    {
        LoadAllObjectivesKeys();
        var before = Localization.GetConfiguredLocale();
        Localization.SwitchLanguage(language);
        foreach (var key in allkeys.Where(static key => Localization.GetLocalizedString(key).Length > LongestText))
        {
            longestTexts.Add((language, key));
            Log.Error($"MAX CHARS REACHED = {language} : {key}");
        }
        var longest = allkeys.Select(Localization.GetLocalizedString).MaxBy(Length)!;
        Localization.SwitchLanguage(before.GetLanguageCode());
        return longest;
    }

    protected override void OnStart()
    {
        (notificationsView, timerView) = (UniqueGameObjects.GetNotificationsView()!, UniqueGameObjects.GetTimerView()!);
        var hud = UniqueGameObjects.GetGameHud()!;
        hud.Hide(animate: false);
        hud.Show();
        Tell(ObjectiveTitle, "Rescue the ambassadress 1.");
        TrialKeys.Of(this).Offset = new Vector2(0, -BannersEnd);
        Declare(Key.Alpha1, "a goal", () => Tell(ObjectiveTitle, "Rescue the ambassadress 2."));
        Declare(Key.Alpha2, "another goal", () => Tell(SecondTitle, "Harvest 1500 Vozovadu cristals."));
        Declare(Key.Alpha3, "no more banners", () => (notificationsView as NotificationsViewScript)!.TurnOffNotifications());
        Declare(Key.Alpha4, "the countdown comes", () => timerView.StartTimer(timer));
        Declare(Key.Alpha5, "the countdown goes", timerView.StopTimer);
        Declare(Key.Alpha6, "the longest goal of all languages", () =>
        {
            longestTexts.Clear();
            Tell(SecondTitle, GetLongestLatinText());
        });
        Declare(Key.Alpha7, "the next goal that is too long", () => ShowLongText(step: 1));
        Declare(Key.Alpha8, "the same again", () => ShowLongText(step: 0));
    }

    private static int Length(string text) => text.Length;

    /// <summary>While the left Shift key is held, nothing happens.</summary>
    private void Declare(Key key, string words, Action act) => TrialKeys.Of(this).Released(key, words, () =>
    {
        if (!Input.Held(Key.LeftShift)) act();
    });

    private void Tell(string title, string text, float seconds = Seconds) =>
        notificationsView.AddNotification(new Notification(title, text) { duration = seconds });

    /// <summary>The game stays in that language until the trial ends.</summary>
    private void ShowLongText(int step)
    {
        if (longestTexts.Count == 0) return;
        index = Math.Max(index + step, 0) % longestTexts.Count;
        Localization.SwitchLanguage(longestTexts[index].Language);
        Tell("", Localization.GetLocalizedString(longestTexts[index].Key), seconds: 1);
    }

    private void LoadAllObjectivesKeys()
    {
        if (allkeys.Count > 0) return;
        var texts = new Dictionary<string, string>();
        LocalizationProviderImpl.LoadLocalizationFile(texts, Assets.LoadTexts(Texts), $"strings-{Localization.DefaultLocale.GetLanguageCode()}");
        allkeys = [.. texts.Keys.Where(static key => key.StartsWith(Goal, StringComparison.Ordinal))];
    }
}
