namespace Quellmarch.Meta;

/// <summary>The player's progress in a stage, used to calculate the rewards.</summary>
public interface MissionInfoProvider
{
    /// <summary>Also true if the stage has no mission.</summary>
    bool IsMainMissionCompleted();

    /// <summary>From 0 to 1.</summary>
    float GetMainMissionFactorCompleted();
}

public interface ProgressionSystem
{
    /// <summary>Pays the rewards for a stage that has just ended, and stores them. Must be called only once.</summary>
    MissionStatus CalculateProgression(string stageId, float playedTime);

    /// <summary>Credits that the hero found in the stage.</summary>
    void AddExtraHiddenCredits(float credits);

    void SetExtraHiddenXpMultiplier(float multiplier);
}

/// <summary>The director of a stage, for heroes that earn something there.</summary>
public interface ProgressionSystemOwner
{
    /// <summary>Null until the stage begins.</summary>
    ProgressionSystem? ProgressionSystem { get; }
}
