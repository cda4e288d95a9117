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
}
