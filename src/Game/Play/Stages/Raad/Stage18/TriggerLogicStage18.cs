using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Stages;

/// <summary>The eighteenth stage: bones as big as houses, and a cave behind them. The story has the timeline.</summary>
public sealed class TriggerLogicStage18 : TriggerLogicCampaign
{
    [NameOf("text")] private const string StepAside = "STAGE_18_STEP_ASIDE", Leans = "STAGE_18_LEANS", Tenant = "STAGE_18_TENANT";

    private const float InTheDark = 46; // units this close to the cave are no longer visible

    private const int BreakBones = 0; // the goal's index
    private const int AllBones = 3;
    private const int SecondLeg = 2; // the bones' state

    public SceneObject cave = null!;
    public Stage18BonesSpecialController bones = null!;

    public void ExplainBones() => StageHint.Show(this, StepAside);

    public void GreetAlpha() => StageHint.Show(this, Tenant);

    /// <summary>The units walk into the cave one after the other. The stage counts as won from now on.</summary>
    public void EnterCave()
    {
        SecureVictory(); // units inside the cave don't count as lost
        Work.Start(this, WalkIn());
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        bones.EventStateChanged.Add(CountBroken);
        CountBroken(bones.currentState);
        bones.EventPlaceMarked.Add(WarnOfSecondLeg);
    }

    /// <summary>The base is far from the end of the stage, so it doesn't prevent the defeat.</summary>
    protected override void AddDefeatConditions() => customDefeatConditions.Add(new AllUnitLostDefeatCondition(buildingsCount: false));

    /// <summary>The others fall away from those who break them.</summary>
    private void WarnOfSecondLeg(int state)
    {
        if (state == SecondLeg) StageHint.Show(this, Leans);
    }

    private void CountBroken(int state) => primaryMission.UpdateObjectiveProgress(BreakBones, state - 1, AllBones, notify: false);

    private IEnumerator<Wait> WalkIn()
    {
        var mouth = cave.Transform.Position.ToVector2();
        foreach (var squad in world!.GetSquads()) squad.ChangeSquadPosition(mouth, showFeedback: false);
        while (true)
        {
            foreach (var soldier in world.GetPlayerUnits(Players.PLAYER_0).ToList())
                if (soldier.targetType == TargetType.Unit && Vector2.Distance(soldier.GetPosition(), mouth) < InTheDark) soldier.Object.SetActive(false);
            yield return Wait.Seconds(0.1f);
        }
    }
}
