using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>Barriers that kill whoever enters them. The player turns them against the machines, and the three of the core are counted.</summary>
public sealed class TriggerLogicModo06 : TriggerLogicCampaign
{
    [NameOf("text")] private const string LetThemCome = "MODE_6_LET_THEM_COME";

    [NameOf("wave")] private const string Siege = "All necks";

    private const int Necks = 0, Wait = 1; // indexes of the goals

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

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        CountAttackers(Wait, Siege);
    }

    /// <summary>The third one also counts, although the goal is already done by then.</summary>
    private void CountNecks() => primaryMission.GetObjective(Necks).UpdateProgress(
        necks.Count(static neck => neck.state == SwitchState.TurnedOn), necks.Count);
}
