namespace Quellmarch.Meta;

/// <summary>The stages of the main campaign in order. Their numbers start at 1.</summary>
public sealed class CampaignDefinition(IEnumerable<StageDefinition> stages)
{
    private readonly List<StageDefinition> stages = [.. stages];

    public int GetStagesCount() => stages.Count;

    public StageDefinition GetStageDefinitionByNumber(int stageNumber) => stages[stageNumber - 1];

    public StageDefinition? GetStageDefinition(string stageId) => stages.Find(stage => stage.stageId == stageId);

    /// <summary>0 if the stage isn't part of the campaign.</summary>
    public int GetStageNumber(StageDefinition? stage) => stage == null ? 0 : stages.IndexOf(stage) + 1;

    public int GetStageNumberById(string stageId) => GetStageNumber(GetStageDefinition(stageId));

    /// <summary>Null after the last stage, and for stages outside the campaign.</summary>
    public StageDefinition? GetNextStage(string stageId) =>
        GetStageNumberById(stageId) is > 0 and var number && number < stages.Count ? stages[number] : null;
}
