using Quellmarch.Engine.Content;

namespace Quellmarch.Meta;

/// <summary>When the player is told of a completed achievement.</summary>
public enum AchievementLocation
{
    OnCompleted = 0,
    /// <summary>On the map, after the victory in the stage has been shown.</summary>
    OnStageCompleted = 1,
    OnMapStart = 2,
}

public enum AchievementRewardType
{
    Credits = 0,
    TechPoints = 1,
    SupplyBox = 2,
}

/// <summary>An achievement's conditions and reward.</summary>
public sealed class AchievementDefinition
{
    /// <summary>One of <see cref="AchievementsIdentifiers"/>.</summary>
    public string id = "";
    public AchievementLocation location = AchievementLocation.OnCompleted;
    [NameOf("sprite")] public string iconName = "";
    /// <summary>One entry for each part with its own counter: a stage, a stone, a captain.</summary>
    public int[] totals = [1];
    /// <summary>If false, everything has to happen within one stage.</summary>
    public bool accumulable = true;
    public AchievementReward[] rewards = [];
    /// <summary>The position in the window.</summary>
    public int order;

    public string GetLocalizationKey() => "ACHIEVEMENT_" + id;

    public int GetTotal() => totals.Sum();

    /// <summary>The description with the total filled in.</summary>
    public string GetLocalizedDescription() => Utils.GetDefaultTextFormatter().Format(
        Localization.GetLocalizedString(GetLocalizationKey() + "_DESCRIPTION"), new Dictionary<string, int> { ["Total"] = GetTotal() });
}

public sealed class AchievementReward
{
    public AchievementRewardType rewardType;
    public int count;
    public float multiplier;

    /// <summary>The amount that is paid: a multiple of ten, rounded up. In double precision, 125 × 1.2 would pay 160.</summary>
    public int Count => multiplier <= 0 ? count : (int)MathF.Ceiling(multiplier * count / 10) * 10;
}
