namespace Quellmarch.Meta;

/// <summary>What the choice of planets shows of one.</summary>
public struct PlanetInfo
{
    public Planet planet;
    public string nameLocalizationKey;
    public string infoLocalizationKey;
    /// <summary>Completed stages and missions of all, 0 to 100.</summary>
    public float percentage;
    public int stagesCompleted;
    public int stageCount;
    public int missionsCompleted;
    public int missionCount;
    public bool readyToUnlock;
    public bool locked;
    public bool comingSoon;
}
