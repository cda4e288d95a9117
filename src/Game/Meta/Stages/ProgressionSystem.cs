namespace Quellmarch.Meta;

/// <summary>How far the player came in a stage, for whoever pays him.</summary>
public interface MissionInfoProvider
{
    /// <summary>True as well for a stage without a mission.</summary>
    bool IsMainMissionCompleted();

    /// <summary>From 0 to 1.</summary>
    float GetMainMissionFactorCompleted();
}

public interface ProgressionSystem
{
    /// <summary>Pays the player for a stage that has just ended, and stores it. To be asked once.</summary>
    MissionStatus CalculateProgression(string stageId, float playedTime);

    /// <summary>What the hero has found on the way.</summary>
    void AddExtraHiddenCredits(float credits);

    void SetExtraHiddenXpMultiplier(float multiplier);
}

/// <summary>Who leads a stage, for heroes who earn something in it.</summary>
public interface ProgressionSystemOwner
{
    /// <summary>Null until the stage begins.</summary>
    ProgressionSystem? ProgressionSystem { get; }
}
