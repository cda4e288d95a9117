namespace Quellmarch.Meta;

/// <summary>How a stage ended and what it brought, as the outcome is shown.</summary>
public interface MissionStatus
{
    bool Successful { get; }

    /// <summary>Within the hero's level, after the stage.</summary>
    int GetHeroXP();
    int GetCredits();
    int GetTechPoints();
    int GetHeroXPGained();

    /// <summary>The key of the hero who played.</summary>
    string? GetSelectedHero();

    /// <summary>One entry for each level that the hero went through, at least one.</summary>
    List<HeroXpGainedInfo> GetHeroXpGainedInfo();
    bool IsCompletedForFirstTime();
}

public sealed class MissionStatusImplementation : MissionStatus
{
    public int heroXP;
    public int heroXPGained;
    public List<HeroXpGainedInfo> heroXpGainedInfo = [];
    public int credits;
    public bool successful = true;
    public int techPoints;
    public string? selectedHero;
    public bool completedForFirstTime;

    public bool Successful => successful;

    public int GetHeroXP() => heroXP;

    public int GetCredits() => credits;

    public int GetTechPoints() => techPoints;

    public int GetHeroXPGained() => heroXPGained;

    public string? GetSelectedHero() => selectedHero;

    public List<HeroXpGainedInfo> GetHeroXpGainedInfo() => heroXpGainedInfo;

    public bool IsCompletedForFirstTime() => completedForFirstTime;
}

/// <summary>The part of a gain that fell into one level of the hero.</summary>
public sealed class HeroXpGainedInfo
{
    public int level;
    public int initialXP;
    public int finalXP;
    /// <summary>What the level needs.</summary>
    public int maxLevelXP;

    public float GetXpAlpha() => (float)finalXP / maxLevelXP;
}
