using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>Buttons on the panel make a goal's marker follow a unit, stay in place, or hide.</summary>
internal sealed class PeripheralSpeedlinesTestSceneController : BaseTestSceneScript
{
    public ObjectiveIndicatorScript testIndicator = null!;
    public SceneObject unit = null!;

    /// <summary>The goal's index in the story.</summary>
    public int objectiveIndex;

    private Objective Goal => ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetObjective(objectiveIndex);

    public void ShowTestFollowIndicator()
    {
        testIndicator.Object.SetActive(true);
        testIndicator.Show(unit, Vector3.Zero, Vector3.Zero, Goal);
    }

    public void ShowTestStaticIndicator()
    {
        testIndicator.Object.SetActive(true);
        testIndicator.Show(Vector2.Zero, Goal);
    }

    public void HideIndicator() => testIndicator.TemporaryHide();

    protected override void AddTo(DebugPanelScript panel)
    {
        panel.AddButton("Follow", _ => ShowTestFollowIndicator());
        panel.AddButton("Stand", _ => ShowTestStaticIndicator());
        panel.AddButton("Hide", _ => HideIndicator());
    }
}
