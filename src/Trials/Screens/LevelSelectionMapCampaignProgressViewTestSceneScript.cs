using Quellmarch.Engine.Drawing;
using Quellmarch.Menus;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Wins the stages of the first planet one after the other, and shows how the map changes.</summary>
internal sealed class LevelSelectionMapCampaignProgressViewTestSceneScript : Component
{
    public PlanetInstance planet = null!;
    public Camera planetCamera = null!;

    /// <summary>Seconds from one dot to the next while this test is open.</summary>
    public float duration = 1;

    private readonly float usualDuration = ProgressionRoad.speed;
    private PlanetViewImplScript view = null!;
    private StagesProgressView progression = null!;
    private int nextStage;

    private static StagesManager Stages => GameManager.GetInstance().GetStagesManager();

    protected override void OnStart()
    {
        planet.Configure(planetCamera);
        (view, progression) = (planet.GetInChildren<PlanetViewImplScript>()!, planet.GetInChildren<StagesProgressView>()!);
        view.Configure(Stages);
        Reset();
        ProgressionRoad.speed = duration;
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "the next stage is won", CompleteStage);
        keys.Released(Key.Alpha2, "back to the beginning", Reset);
    }

    protected override void OnDestroy() => ProgressionRoad.speed = usualDuration;

    private void CompleteStage()
    {
        var stage = Stages.GetCampaignDefinition().GetStageDefinitionByNumber(nextStage + 1);
        if (stage.planet != Planet.Fellwright) return;
        nextStage++;
        Stages.CompleteStage(stage);
        LoadCurrentCampaignState();
        progression.DisableStageForAnimation(stage.stageId);
        progression.CompleteStage(stage.stageId, null);
    }

    private void Reset()
    {
        nextStage = 0;
        DebugStaticGeneralUtils.ClearStagesProgress(1, GameManager.GetInstance().GetCurrentSavegame());
        LoadCurrentCampaignState();
    }

    private void LoadCurrentCampaignState()
    {
        view.UpdateStages();
        progression.SetCurrentState(Stages, Planet.Fellwright);
    }
}
