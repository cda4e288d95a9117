using Quellmarch.Battlefield;
using Quellmarch.Engine.Ground;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>Collects the curves, markers and masks of a planet, and creates the path of the campaign from them.</summary>
public sealed class LevelSelectionProgressViewScript : Component, StagesProgressView
{
    public Template pointTemplate = null!;

    /// <summary>Contains the dots.</summary>
    public SceneObject parent = null!;

    public float distanceBetweenPoints = 10;

    /// <summary>Dots inside the colliders below this object are hidden.</summary>
    public SceneObject? pathMasksContainer;

    private CampaignProgressView? campaingProgression;
    private List<ProgressionRoad>? roads; // only created once, because that uses up their curves

    public void SetCurrentState(StagesManager stages, Planet planet)
    {
        roads ??= BuildRoads();
        var markers = new List<StageIndicatorScript>();
        Object.GetAllInChildren(markers, includeInactive: true);
        campaingProgression = new CampaignProgressView(roads, markers, stages, planet);
    }

    public void CompleteStage(string stageId, Action<StagesProgressView>? completed) =>
        campaingProgression?.CompleteLevel(stageId, () => completed?.Invoke(this));

    public void CompletePreviouslyWonStage(string stageId, Action<StagesProgressView>? completed) =>
        campaingProgression?.CompletePreviouslyWonLevel(stageId, () => completed?.Invoke(this));

    public void DisableStageForAnimation(string stageId) => campaingProgression?.DisableStageForAnimation(stageId);

    private List<ProgressionRoad> BuildRoads()
    {
        var curves = new List<BezierPath>();
        Object.GetAllInChildren(curves, includeInactive: true);
        var made = new ProgressionRoadFactory().CreateRoads(curves, pointTemplate, parent, distanceBetweenPoints);

        var masks = new List<Collider>();
        if (pathMasksContainer != null) pathMasksContainer.GetAllInChildren(masks, includeInactive: true);
        var boxes = masks.ConvertAll(static mask => mask.Bounds);
        made.ForEach(road => road.ApplyMask(boxes));

        foreach (var curve in curves) curve.Object.Destroy();
        return made;
    }
}
