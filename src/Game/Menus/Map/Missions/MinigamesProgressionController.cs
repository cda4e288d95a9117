using System.Text.Json;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Menus;

/// <summary>Shows and opens stages as others are won: special missions, and those of the campaign as well.</summary>
public sealed class MinigamesProgressionController
{
    /// <summary>More stages can't lock another.</summary>
    public const int MaxLocks = 10;

    private readonly Dictionary<string, StageDependecies> minigamesDependencies = [];
    private readonly StagesManager stagesManager;

    public MinigamesProgressionController(StagesManager stages, string settingsPath)
    {
        stagesManager = stages;
        LoadConfiguration(settingsPath);
    }

    /// <summary>What is open already stays as it is.</summary>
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
            // A stage that needs no other has an empty dependency, which is never won: it needs no opening either.
            var stage = new StageDependecies { stageId = entry.Name, dependencies = [stagesManager.GetStageDefinition(entry.Name).dependencyStageId] };
            if (entry.Value.TryGetProperty("lockedby", out var locks)) stage.lockedBy = locks.Deserialize<List<string>>()!;
            if (stage.lockedBy.Count > MaxLocks) throw new FormatException($"{entry.Name} is locked by more than {MaxLocks} stages");
            minigamesDependencies.Add(entry.Name, stage);
        }
    }
}
