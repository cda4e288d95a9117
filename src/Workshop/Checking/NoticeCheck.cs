using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Settings;

namespace Quellmarch.Workshop.Checking;

/// <summary>Finds notices without texts or pictures, and enemies that no notice would explain.</summary>
internal sealed class NoticeCheck(string content) : IComponentCheck, IFileCheck
{
    private const string File = "settings/SecondaryNotificationSettings.json";

    private static readonly string[] types =
    [
        PauseNotificationTypes.Unit, PauseNotificationTypes.Tutorial, PauseNotificationTypes.Enemy, PauseNotificationTypes.Tower,
        PauseNotificationTypes.PlayerSpecial, PauseNotificationTypes.EnemySpecial, PauseNotificationTypes.StandaloneTutorial,
    ];

    private readonly ContentNode? notices = FileCheck.Read(content, File);
    private readonly List<ContentProblem> problems = [];

    public bool Has(string id) => id.Length == 0 || notices == null || notices[id] != null;

    /// <summary>A defeated enemy is explained by the name in its settings.</summary>
    public static void AddTo(ContentRules rules, CheckedContent content) => rules.Add<GameSettingsConfigurationScript>((unit, review) =>
    {
        if (content.Settings.Find(unit.configurationKey)?.GetString("notificationId", null) is { } id && !content.Notices.Has(id)) review.Report($"{File} has no notice \"{id}\"");
    });

    public static IEnumerable<ContentProblem> Run(CheckedContent content) => content.Notices.Run(content.SpriteNames.Contains, content.Texts.Has);

    public List<ContentProblem> Run(Func<string, bool> hasSprite, Func<string, bool> hasText)
    {
        foreach (var (id, notice) in notices?.Members ?? [])
        {
            if (!types.Contains(notice.TextOf("type"))) Report(notice, id, "type", $"it is one of {string.Join(", ", types)}");
            foreach (var icon in (ReadOnlySpan<string>)["icon", "bigIcon"])
                if (!hasSprite(notice.TextOf(icon) ?? "")) Report(notice, id, icon, $"there is no sprite \"{notice.TextOf(icon)}\"");
            foreach (var ending in (ReadOnlySpan<string>)["TITLE", "DESCRIPTION"])
                if ($"{notice.TextOf("localizationKey")}_{ending}".ToUpperInvariant() is var key && !hasText(key))
                    Report(notice, id, "localizationKey", $"there is no text \"{key}\"");
        }
        return problems;
    }

    private void Report(ContentNode notice, string id, string field, string message) =>
        problems.Add(new ContentProblem(File, (notice[field] ?? notice).Line, id, field, message));
}
