using System.Text.Json;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Menus;

/// <summary>Shows and unlocks stages when others are completed. This applies to special missions and to the campaign.</summary>
public sealed class MinigamesProgressionController
{
    /// <summary>The maximum number of stages that can lock another one.</summary>
    public const int MaxLocks = 10;

    private readonly Dictionary<string, StageDependecies> minigamesDependencies = [];
    private readonly StagesManager stagesManager;

    public MinigamesProgressionController(StagesManager stages, string settingsPath)
    {
        stagesManager = stages;
        LoadConfiguration(settingsPath);
    }

    /// <summary>Unlocked stages aren't changed.</summary>
    public void UpdateMinigamesProgression()
    {
        foreach (var (stageId, stage) in minigamesDependencies)
        {
            if (stagesManager.GetStageProgress(stageId, createIfNotExists: false) is { } progress && !progress.IsLocked()) continue;
            if (!AreCompleted(stage.dependencies)) continue;
            stagesManager.SetStageVisible(stageId);
            if (AreCompleted(stage.lockedBy)) stagesManager.UnlockStage(stageId);
        }
    }

    private bool AreCompleted(List<string> stageIds) => stageIds.TrueForAll(stagesManager.GetStagesProgress().IsCompleted);

    private void LoadConfiguration(string settingsPath)
    {
        foreach (var entry in ConfigurationFactory.getJsonData(settingsPath).GetProperty("stages").EnumerateObject())
        {
            // A stage that doesn't depend on another one has an empty dependency, which is never completed. It doesn't have to be unlocked either.
            var stage = new StageDependecies { stageId = entry.Name, dependencies = [stagesManager.GetStageDefinition(entry.Name).dependencyStageId] };
            if (entry.Value.TryGetProperty("lockedby", out var locks)) stage.lockedBy = locks.Deserialize<List<string>>()!;
            if (stage.lockedBy.Count > MaxLocks) throw new FormatException($"{entry.Name} is locked by more than {MaxLocks} stages");
            minigamesDependencies.Add(entry.Name, stage);
        }
    }
}
