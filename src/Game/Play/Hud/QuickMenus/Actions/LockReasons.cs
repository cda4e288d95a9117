using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>The texts that explain why something isn't available.</summary>
internal static class LockReasons
{
    /// <summary>For anything that becomes available later, or again.</summary>
    [NameOf("text")] public const string NotNow = "TOOLTIP_LOCKED_NOW";

    /// <summary>For what the player gets in the middle of the battle, or in the next one.</summary>
    [NameOf("text")] public const string NotYet = "TOOLTIP_LOCKED_UNTIL_LATER";

    [NameOf("text")] private const string NotHere = "TOOLTIP_LOCKED_HERE", FirstWin = "TOOLTIP_LOCKED_FOR_STAGE_DESCRIPTION";

    /// <summary>
    /// The text for a squad or tower, by the name of its template: either the stage in which it becomes available, or that this stage
    /// doesn't have it.
    /// </summary>
    public static string Of(string? template)
    {
        var before = template == null ? 0 : FirstStages.Of(template) - 1;
        return before <= Math.Max(0, GameManager.GetInstance().GetStagesManager().GetLastCompletedStageNumber()) ? Localization.GetLocalizedString(NotHere)
            : Utils.GetDefaultTextFormatter().Format(Localization.GetLocalizedString(FirstWin), new Dictionary<string, string> { ["UnlockStage"] = $"{before}" });
    }
}
