namespace Quellmarch.Meta;

/// <summary>A stage's outcome and its rewards, as displayed afterward.</summary>
public interface MissionStatus
{
    bool Successful { get; }

    /// <summary>The hero's experience within the current level, after the stage.</summary>
    int GetHeroXP();
    int GetCredits();
    int GetTechPoints();
    int GetHeroXPGained();

    /// <summary>The key of the hero that took part.</summary>
    string? GetSelectedHero();

    /// <summary>One entry for each level that the hero passed through, at least one.</summary>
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

/// <summary>The part of the gained experience that belongs to one hero level.</summary>
public sealed class HeroXpGainedInfo
{
    public int level;
    public int initialXP;
    public int finalXP;
    /// <summary>The experience that the level requires.</summary>
    public int maxLevelXP;

    public float GetXpAlpha() => (float)finalXP / maxLevelXP;
}
