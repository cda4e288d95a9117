namespace Quellmarch.Scripting;

/// <summary>One goal of a mission. Its texts can contain {Current}, {Total}, {Remaining}, {Percentage} and {Guarded}.</summary>
public sealed class Objective
{
    public Objective(string description, string? smallDescriptionText = null, string? progressText = null)
    {
        if (string.IsNullOrEmpty(description)) throw new ArgumentException("Objective cant be created with null description", nameof(description));
        (Description, SmallDescriptionText, ProgressText) = (description, smallDescriptionText, progressText);
    }

    public string Description { get; }
    public string? SmallDescriptionText { get; }
    public string? ProgressText { get; }
    public bool IsDone { get; private set; }

    /// <summary>True while a marker is shown at the goal's place.</summary>
    public bool IsActive { get; private set; }

    public int CurrentProgress { get; private set; }
    public int TotalProgress { get; private set; }

    /// <summary>How many are left of those whom the player has to protect in the meantime, or the health of a single building in percent.</summary>
    public int Guarded { get; set; }

    public int RemainingProgress => TotalProgress - CurrentProgress;
    public int PercentageProgress => TotalProgress == 0 ? 0 : CurrentProgress * 100 / TotalProgress;

    /// <summary>Only the description must have a text. The short description and the progress text are optional.</summary>
    public static Objective CreateLocalizedObjective(string localizationKey) => new(
        Localization.GetLocalizedString(localizationKey),
        Localization.GetLocalizedString(localizationKey + "_SMALL_DESCRIPTION", null),
        Localization.GetLocalizedString(localizationKey + "_PROGRESS", null));

    public static string FormatString(Objective objective, string text) => Utils.GetDefaultTextFormatter().Format(text, new Dictionary<string, string>
    {
        ["Current"] = $"{objective.CurrentProgress}",
        ["Total"] = $"{objective.TotalProgress}",
        ["Remaining"] = $"{objective.RemainingProgress}",
        ["Percentage"] = $"{objective.PercentageProgress}",
        ["Guarded"] = $"{objective.Guarded}",
    });

    /// <summary>Without the progress as long as there is nothing to count.</summary>
    public static string FormatObjectiveDescriptionWithProgress(Objective objective)
    {
        if (string.IsNullOrEmpty(objective.ProgressText) || objective.TotalProgress == 0) return objective.Description;
        var format = Localization.GetLocalizedString("OBJECTIVES_PROGRESS_FORMAT");
        return string.Format(format, FormatString(objective, objective.Description), FormatString(objective, objective.ProgressText));
    }

    public void MarkDone() => (IsDone, IsActive) = (true, false);

    public void SetActive(bool active) => IsActive = active;

    public void UpdateProgress(int currentProgress, int totalProgress) => (CurrentProgress, TotalProgress) = (currentProgress, totalProgress);
}
