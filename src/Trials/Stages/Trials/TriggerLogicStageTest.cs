using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>A stage that begins without its HUD. The right mouse button adds the HUD, the first goal with its mark, and a way to lose.</summary>
internal sealed class TriggerLogicStageTest : TriggerLogicCampaign
{
    [NameOf("text")] private const string Activate = "OBJECTIVE_STAGE_2_DESCRIPTION_REACTIVE_COMSAT", Protect = "OBJECTIVE_STAGE_2_DESCRIPTION_PROTECT_COMSAT";
    [NameOf("object")] private const string Place = "Checkpoint2";

    private static readonly Vector3 aboveFog = new(0, 50, 0);

    private GameHudScript gameHudScript = null!;
    private int objective_active_comsat;

    protected override void OnStart()
    {
        gameHudScript = UniqueGameObjects.GetGameHud()!;
        gameHudScript.Hide(animate: true);
        base.OnStart();
        TrialKeys.Of(this).Released(Key.Mouse1, "the HUD, a goal, and a way to lose", Begin);
    }

    protected override void CreateMissions()
    {
        base.CreateMissions();
        objective_active_comsat = AddObjective(Activate);
        AddObjective(Protect);
        primaryMission.EventObjectiveChanged.Add(OnObjectiveChanged);
    }

    protected override StageCinematic CreateCinematic() => new StageCinematicStartDefault(this) { AnimateHud = false };

    private void Begin()
    {
        gameHudScript.Show();
        InCinematicMode = false;
        primaryMission.SetCurrentObjective(objective_active_comsat);
        customDefeatConditions.Add(new AllUnitLostDefeatCondition());
    }

    private void OnObjectiveChanged(Mission mission, Objective objective)
    {
        if (mission.GetCurrentObjectiveIndex() == objective_active_comsat)
            MissionsManager.ShowObjectiveIndicator(SceneObject.Find(Place)!, objective, overFogOffset: aboveFog);
    }
}
