using System.Text.Json;
using Quellmarch.Settings;

namespace Quellmarch.Meta;

public sealed class StagesManagerImpl : StagesManager
{
    private const string ModeStagePrefix = "stages_modo";

    private readonly CampaignDefinition campaignDefinition;
    private readonly Dictionary<string, StageDefinition> stages = [];
    private readonly ISavegamesManager savegames;

    public StagesManagerImpl(ISavegamesManager savegames)
    {
        this.savegames = savegames;
        var catalogue = ConfigurationFactory.getJsonData(StageDefinition.DefaultStagesSettingsFile).GetProperty("stages");
        if (catalogue.ValueKind == JsonValueKind.Object)
            foreach (var stage in catalogue.EnumerateObject()) stages.Add(stage.Name, Read(stage.Name, stage.Value));
        campaignDefinition = new CampaignDefinition(stages.Values.Where(stage => !stage.specialMission));
    }

    public static bool IsModeStage(string stageId) => stageId.StartsWith(ModeStagePrefix, StringComparison.Ordinal);

    public static StageProgress CreateEmptyStageProgress(string stageId) => new() { stageId = stageId };

    /// <summary>The data of a planet without any progress.</summary>
    public static PlanetInfo GetPlanetData(Planet planet) => new()
    {
        planet = planet,
        nameLocalizationKey = $"PLANET_{planet.ToString().ToUpperInvariant()}_NAME",
        infoLocalizationKey = $"PLANET_{planet.ToString().ToUpperInvariant()}_DESCRIPTION",
        locked = true,
        comingSoon = planet == Planet.UNKNOWN,
    };

    public CampaignDefinition GetCampaignDefinition() => campaignDefinition;

    public StageDefinition GetCurrentStageDefinition() => FirstOpenStage() ?? campaignDefinition.GetStageDefinitionByNumber(1);

    public int GetLastCompletedStageNumber() => LastCompletedStage() is { } stage ? campaignDefinition.GetStageNumber(stage) : -1;

    public StageProgress? GetStageProgress(string stageId, bool createIfNotExists) =>
        GetStagesProgress().GetStageProgress(stageId) ?? (createIfNotExists ? CreateEmptyStageProgress(stageId) : null);

    public void UpdateStageProgress(StageProgress progress)
    {
        GetStagesProgress().UpdateStageProgress(progress);
        savegames.SaveSavegame();
    }

    public StageDefinition GetStageDefinition(string stageId) => stages[stageId];

    public StageDefinition? FindStage(string scene) =>
        stages.Values.FirstOrDefault(stage => stage.localizationKey.Equals(scene, StringComparison.OrdinalIgnoreCase));

    public void CompleteStage(StageDefinition stage) =>
        Change(stage.stageId, progress => progress.Complete(savegames.GetCurrentSavegame().GetSelectedDifficulty()));

    public StageProgress? GetNotShownCompletedAnimationStage()
    {
        var progress = LastCompletedStage() is { } stage ? GetStageProgress(stage.stageId, createIfNotExists: false) : null;
        return progress is { completedAnimationShown: false } ? progress : null;
    }

    public void MarkStageCompletedAnimationAsShown(string stageId) => Change(stageId, progress => progress.completedAnimationShown = true);

    public void MarkStageUnlockedAnimationAsShown(string stageId) => Change(stageId, progress => progress.unlockedAnimationShown = true);

    public StagesProgress GetStagesProgress() => savegames.GetCurrentSavegame().GetStagesProgress();

    public bool IsMainCampaignCompleted() => campaignDefinition.GetStagesCount() > 0 && FirstOpenStage() == null;

    public void UnlockStage(string stageId) => Change(stageId, progress => progress.Unlock());

    public void SetStageVisible(string stageId) => Change(stageId, progress => progress.SetVisible(true));

    public Dictionary<string, StageDefinition> GetStageDefinitions() => stages;

    public PlanetInfo GetPlanetInfo(Planet planet)
    {
        var info = GetPlanetData(planet);
        if (planet == Planet.UNKNOWN) return info;
        info.locked = IsLocked(planet);
        info.readyToUnlock = info.locked && IsReached(planet);
        foreach (var stage in stages.Values)
        {
            if (stage.planet != planet || stage.hidden || IsModeStage(stage.stageId)) continue;
            var completed = IsCompleted(stage) ? 1 : 0;
            if (stage.specialMission) (info.missionCount, info.missionsCompleted) = (info.missionCount + 1, info.missionsCompleted + completed);
            else (info.stageCount, info.stagesCompleted) = (info.stageCount + 1, info.stagesCompleted + completed);
        }
        var all = info.stageCount + info.missionCount;
        if (all > 0) info.percentage = (info.stagesCompleted + info.missionsCompleted) * 100f / all;
        return info;
    }

    public int GetFirstStageNumber(Planet planet) =>
        stages.Values.FirstOrDefault(stage => stage.planet == planet && !stage.specialMission) is { } first ? campaignDefinition.GetStageNumber(first) : -1;

    // A planet's stages are listed together in the file.
    public int GetLastStageNumber(Planet planet) =>
        stages.Values.Count(stage => stage.planet == planet && !stage.specialMission) + GetFirstStageNumber(planet) - 1;

    public bool IsPlanetToUnlock() => GetCurrentStageDefinition().planet is var planet && IsLocked(planet) && IsReached(planet);

    public bool IsModesAlertShown() => IsSet(SavegameConstants.ModesTutorialShown, defaultValue: false);

    public bool NewModeToShow() => IsModesAlertShown() && IsSet(SavegameConstants.ModesTutorialNewModeReady, defaultValue: false);

    /// <summary>Null for the last stage, and for stages outside the campaign.</summary>
    public string? GetNextStageId(string stageId) => campaignDefinition.GetNextStage(stageId)?.stageId;

    public int GetStageNumber(StageDefinition stage) => campaignDefinition.GetStageNumber(stage);

    private static StageDefinition Read(string stageId, JsonElement entry) => new()
    {
        stageId = stageId,
        localizationKey = entry.GetProperty("localizationKey").GetString()!,
        planet = Enum.Parse<Planet>(entry.GetProperty("planet").GetString()!),
        dependencyStageId = entry.GetProperty("dependencies").EnumerateArray().Select(stage => stage.GetString()).FirstOrDefault() ?? "",
        specialMission = entry.TryGetProperty("specialMission", out var special) && special.GetBoolean(),
        hidden = entry.TryGetProperty("hidden", out var hidden) && hidden.GetBoolean(),
        xp = entry.TryGetProperty("xp", out var xp) ? xp.GetInt32() : 0,
        techpoints = entry.TryGetProperty("techpoints", out var techpoints) ? techpoints.GetInt32() : 0,
        credits = entry.TryGetProperty("credits", out var credits) ? credits.GetInt32() : 0,
    };

    /// <summary>The first stage of the campaign that isn't completed; null if all are.</summary>
    private StageDefinition? FirstOpenStage()
    {
        for (var number = 1; number <= campaignDefinition.GetStagesCount(); number++)
            if (campaignDefinition.GetStageDefinitionByNumber(number) is var stage && !IsCompleted(stage)) return stage;
        return null;
    }

    private StageDefinition? LastCompletedStage()
    {
        for (var number = campaignDefinition.GetStagesCount(); number > 0; number--)
            if (campaignDefinition.GetStageDefinitionByNumber(number) is var stage && IsCompleted(stage)) return stage;
        return null;
    }

    private bool IsCompleted(StageDefinition stage) => GetStagesProgress().IsCompleted(stage.stageId);

    // The first planet is never locked.
    private bool IsLocked(Planet planet) => planet != Planet.Fellwright && IsSet(SavegameConstants.PlanetLocked + planet, defaultValue: true);

    /// <summary>Whether all stages before the planet's first one are completed.</summary>
    private bool IsReached(Planet planet) => Math.Max(GetLastCompletedStageNumber(), 0) + 1 >= GetFirstStageNumber(planet);

    private bool IsSet(string flag, bool defaultValue) => savegames.GetCurrentSavegame().GetBooleanSetting(flag, defaultValue);

    private void Change(string stageId, Action<StageProgress> change)
    {
        var progress = GetStageProgress(stageId, createIfNotExists: true)!;
        change(progress);
        UpdateStageProgress(progress);
    }
}
