using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Ground;
using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>Gathers a planet's curves, markers and masks, and makes the way of the campaign from them.</summary>
public sealed class LevelSelectionProgressViewScript : Component, StagesProgressView
{
    public Template pointTemplate = null!;

    /// <summary>Holds the dots.</summary>
    public SceneObject parent = null!;

    public float distanceBetweenPoints = 10;

    /// <summary>No dots show inside the colliders below it.</summary>
    public SceneObject? pathMasksContainer;

    private CampaignProgressView? campaingProgression;
    private List<ProgressionRoad>? roads; // built once: their curves are used up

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
