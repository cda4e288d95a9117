namespace Quellmarch.Meta;

/// <summary>The data of one planet on the planet selection screen.</summary>
public struct PlanetInfo
{
    public Planet planet;
    public string nameLocalizationKey;
    public string infoLocalizationKey;
    /// <summary>The completed stages and missions as a percentage, from 0 to 100.</summary>
    public float percentage;
    public int stagesCompleted;
    public int stageCount;
    public int missionsCompleted;
    public int missionCount;
    public bool readyToUnlock;
    public bool locked;
    public bool comingSoon;

    /// <summary>All stages of the campaign on this planet are completed, whatever special missions are left.</summary>
    public readonly bool IsWon => stageCount > 0 && stagesCompleted == stageCount;
}
