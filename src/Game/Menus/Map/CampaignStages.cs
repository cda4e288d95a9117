using Quellmarch.Engine;
using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Menus;

/// <summary>
/// The stages of the campaign and how far the player is. The catalogue is that of the settings; what is won stands in the
/// scene, until a savegame tells it.
/// </summary>
[Order(-500)]
public sealed class CampaignStages : Component
{
    private const string Settings = "Settings/StagesSettings";

    public List<WonStage> won = [];

    private readonly List<StageDefinition> campaign = [];

    /// <summary>In the order of the campaign.</summary>
    public IReadOnlyList<StageDefinition> Campaign => campaign;

    public StageDefinition? Find(string stageId) => campaign.Find(stage => stage.stageId == stageId);

    /// <summary>From 1; 0 for what is no part of the campaign.</summary>
    public int NumberOf(string stageId) => campaign.FindIndex(stage => stage.stageId == stageId) + 1;

    public bool IsCompleted(string stageId) => won.Exists(stage => stage.stageId == stageId);

    /// <summary>The hardest at which it was won; null when it never was.</summary>
    public GameDifficulty? DifficultyOf(string stageId) => won.Find(stage => stage.stageId == stageId)?.difficulty;

    protected override void OnCreate()
    {
        var stages = ConfigurationFactory.createConfigurationFromJSON(Settings).GetConfiguration("stages");
        foreach (var id in stages.GetKeys()!)
        {
            var entry = stages.GetConfiguration(id);
            if (entry.GetBool("specialMission", false)) continue;
            campaign.Add(new StageDefinition(id, entry.GetString("localizationKey"), Enum.Parse<Planet>(entry.GetString("planet")), entry.GetInt("techpoints", 0), entry.GetInt("credits", 0)));
        }
    }
}

/// <summary>A stage of the campaign, and what its victory pays.</summary>
public sealed record StageDefinition(string stageId, string localizationKey, Planet planet, int techpoints, int credits);

public sealed class WonStage
{
    public string stageId = "";
    public GameDifficulty difficulty;
}
