namespace Quellmarch.Developer;

/// <summary>The state of a battle at one moment. The names and their order are those of the file.</summary>
internal struct GameBalanceStatisticsData
{
    /// <summary>Whole seconds since the battle began.</summary>
    public float time;

    /// <summary>The event at that moment; null for a regular entry.</summary>
    public string? eventName;

    public float playerEnergyTotal, playerEnergyCurrent;
    public int playerCommandPointsTotal, playerCommandPointsCurrent;
    public float playerArmyValue;

    /// <summary>The first value says whether the hero is there. The others are the numbers of squads of each kind.</summary>
    public int[] squadsByType;

    public float enemyArmyValue;
}
