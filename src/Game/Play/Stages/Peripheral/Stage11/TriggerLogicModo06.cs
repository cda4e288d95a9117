using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>Barriers that kill whoever enters them. The player turns them against the machines, and the three of the core are counted.</summary>
public sealed class TriggerLogicModo06 : TriggerLogicCampaign
{
    [NameOf("text")] private const string LetThemCome = "MODE_6_LET_THEM_COME";

    private const int Necks = 0; // index of the goal

    /// <summary>The core's barriers, when they are the player's.</summary>
    public List<SwitchableScript> necks = [];

    /// <summary>Nothing is marked while the machines try the first barrier.</summary>
    public void ExplainBarrier() => StageHint.Show(this, LetThemCome);

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        foreach (var neck in necks)
        {
            neck.EventOnTurnedOn.Add(_ => CountNecks());
            neck.EventOnTurnedOff.Add(_ => CountNecks()); // the machines can take it back
        }
        CountNecks();
    }

    private void CountNecks() => primaryMission.UpdateObjectiveProgress(
        Necks, necks.Count(static neck => neck.state == SwitchState.TurnedOn), necks.Count, notify: false);
}
