namespace Quellmarch.Developer;

/// <summary>How a battle stands at one moment. The names and their order are those of the file.</summary>
internal struct GameBalanceStatisticsData
{
    /// <summary>Whole seconds since the battle began.</summary>
    public float time;

    /// <summary>What happened just then; null for a look at the clock.</summary>
    public string? eventName;

    public float playerEnergyTotal, playerEnergyCurrent;
    public int playerCommandPointsTotal, playerCommandPointsCurrent;
    public float playerArmyValue;

    /// <summary>First whether the hero is there, then how many squads there are of each kind.</summary>
    public int[] squadsByType;

    public float enemyArmyValue;
}
