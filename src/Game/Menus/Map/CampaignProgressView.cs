using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>
/// The path of the campaign on one planet. Road k connects marker k with the next one. It shows completed stages and the first one
/// that isn't; later ones are hidden.
/// </summary>
public sealed class CampaignProgressView
{
    private readonly List<ProgressionRoad> roads;
    private readonly List<StageIndicatorScript> stageIndicators;

    public CampaignProgressView(List<ProgressionRoad> roads, List<StageIndicatorScript> markers, StagesManager stages, Planet planet)
    {
        this.roads = roads;
        stageIndicators = markers.FindAll(marker => stages.GetCampaignDefinition().GetStageDefinition(marker.StageId)?.planet == planet);
        stageIndicators.ForEach(static marker => marker.Hide());

        var isReached = true;
        for (var k = 0; k < stageIndicators.Count; k++)
        {
            var isCompleted = stages.GetStagesProgress().IsCompleted(stageIndicators[k].StageId);
            if (isCompleted) EnableRoad(k);
            else DisableRoad(k);
            if (isCompleted || isReached) EnableIndicator(k, isCompleted);
            isReached = isCompleted;
        }
    }

    /// <summary>Starts at 1; −1 if the stage has no marker here.</summary>
    public int GetStageNumberById(string stageId) => stageIndicators.FindIndex(marker => marker.StageId == stageId) is >= 0 and var index ? index + 1 : -1;

    public void EnableRoad(int k) => RoadAt(k)?.ShowWithouthAnimation();

    public void DisableRoad(int k) => RoadAt(k)?.Reset();

    public void EnableIndicator(int k, bool completed)
    {
        if (k >= stageIndicators.Count) return;
        stageIndicators[k].Show();
        if (completed) stageIndicators[k].PlayCompletedLoop();
        else stageIndicators[k].PlayIncompleteLoop();
    }

    public void DisableStageForAnimation(string stageId)
    {
        var number = GetStageNumberById(stageId);
        if (number < 1 || number >= stageIndicators.Count) return;
        stageIndicators[number].Hide();
        DisableRoad(number - 1);
        if (number > 1) stageIndicators[number - 1].PlayIncompleteLoop();
    }

    public void CompleteLevel(string stageId, Action? completed)
    {
        var number = GetStageNumberById(stageId);
        if (number < 1)
        {
            completed?.Invoke();
            return;
        }

        var next = number < stageIndicators.Count ? stageIndicators[number] : null;
        if (next != null)
        {
            next.Hide();
            DisableRoad(number - 1);
        }

        _ = new StageCompletedAnimation(stageIndicators[number - 1], next, next == null ? null : RoadAt(number - 1), completed);
    }

    public void CompletePreviouslyWonLevel(string stageId, Action? completed)
    {
        var number = GetStageNumberById(stageId);
        if (number < 1) completed?.Invoke();
        else _ = new StageCompletedAnimation(stageIndicators[number - 1], null, null, completed);
    }

    public void Reset()
    {
        roads.ForEach(static road => road.Reset());
        stageIndicators.ForEach(static marker => marker.Hide());
        if (stageIndicators.Count > 0) stageIndicators[0].Show();
    }

    private ProgressionRoad? RoadAt(int k) => k < roads.Count ? roads[k] : null;
}
