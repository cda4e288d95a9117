using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Meta;

/// <summary>When the player is told.</summary>
public enum AchievementLocation
{
    OnCompleted = 0,
    /// <summary>On the map, after the stage has shown that it is won.</summary>
    OnStageCompleted = 1,
    OnMapStart = 2,
}

public enum AchievementRewardType
{
    Credits = 0,
    TechPoints = 1,
    SupplyBox = 2,
}

/// <summary>What there is to achieve, and what for.</summary>
public sealed class AchievementDefinition
{
    /// <summary>One of <see cref="AchievementsIdentifiers"/>.</summary>
    public string id = "";
    public AchievementLocation location = AchievementLocation.OnCompleted;
    [NameOf("sprite")] public string iconName = "";
    /// <summary>One for each part that counts by itself: a stage, a stone, a captain.</summary>
    public int[] totals = [1];
    /// <summary>Otherwise all of it has to happen in one stage.</summary>
    public bool accumulable = true;
    public AchievementReward[] rewards = [];
    /// <summary>The place in the window.</summary>
    public int order;

    public string GetLocalizationKey() => "ACHIEVEMENT_" + id;

    public int GetTotal() => totals.Sum();

    /// <summary>With the total in its place.</summary>
    public string GetLocalizedDescription() => Utils.GetDefaultTextFormatter().Format(
        Localization.GetLocalizedString(GetLocalizationKey() + "_DESCRIPTION"), new Dictionary<string, int> { ["Total"] = GetTotal() });
}

public sealed class AchievementReward
{
    public AchievementRewardType rewardType;
    public int count;
    public float multiplier;

    /// <summary>What is paid: tens, rounded up. As doubles 125 × 1.2 would pay 160.</summary>
    public int Count => multiplier <= 0 ? count : (int)MathF.Ceiling(multiplier * count / 10) * 10;
}
