using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>What the player reads of something that he can't have.</summary>
internal static class LockReasons
{
    /// <summary>Whatever comes later, or comes back.</summary>
    [NameOf("text")] public const string NotNow = "TOOLTIP_LOCKED_NOW";

    [NameOf("text")] private const string NotHere = "TOOLTIP_LOCKED_HERE", FirstWin = "TOOLTIP_LOCKED_FOR_STAGE_DESCRIPTION";

    /// <summary>Of a squad or tower, by the name of its template: which stage brings it, or that this one goes without.</summary>
    public static string Of(string? template)
    {
        var before = template == null ? 0 : FirstStages.Of(template) - 1;
        return before <= Math.Max(0, GameManager.GetInstance().GetStagesManager().GetLastCompletedStageNumber()) ? Localization.GetLocalizedString(NotHere)
            : Utils.GetDefaultTextFormatter().Format(Localization.GetLocalizedString(FirstWin), new Dictionary<string, string> { ["UnlockStage"] = $"{before}" });
    }
}
