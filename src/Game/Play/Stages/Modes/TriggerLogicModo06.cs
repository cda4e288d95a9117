using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// Barriers that kill whoever enters them. The player turns them against the machines. Those of the core are counted, and machines try to turn
/// them back.
/// </summary>
public sealed class TriggerLogicModo06 : TriggerLogicCampaign
{
    [NameOf("text")] private const string LetThemCome = "MODE_6_LET_THEM_COME", Door = "MODE_6_DOOR", CoreOpen = "MODE_6_CORE_OPEN";
    [NameOf("text")] private const string LeftAttacked = "MODE_6_LEFT_ATTACKED", RightAttacked = "MODE_6_RIGHT_ATTACKED", HoldIt = "MODE_6_HOLD_IT";
    [NameOf("text")] private const string LeftLost = "MODE_6_LEFT_LOST", RightLost = "MODE_6_RIGHT_LOST", WinItBack = "MODE_6_WIN_IT_BACK",
        LetsThemIn = "MODE_6_LETS_THEM_IN";

    private const int Take = 1, Survive = 2; // indexes of the goals
    private const float WarningTime = 4;  // seconds

    /// <summary>The core's barriers, when they are the player's.</summary>
    public List<SwitchableScript> necks = [];

    /// <summary>The switches outside the core.</summary>
    public ConsoleMark left = null!, right = null!;

    private Notification warning;

    /// <summary>Nothing is marked while the machines try the first barrier.</summary>
    public void ExplainBarrier() => StageHint.Show(this, LetThemCome);

    /// <summary>Two switches are marked in that room, and only one belongs to the core.</summary>
    public void ExplainDoor() => StageHint.Show(this, Door);

    public void WarnOfLeft() => Warn(left, LeftAttacked);

    public void WarnOfRight() => Warn(right, RightAttacked);

    public void TellOfLostLeft() => TellOfLoss(left, LeftLost);

    public void TellOfLostRight() => TellOfLoss(right, RightLost);

    public void AnnounceLast() => StageHint.Show(this, CoreOpen);

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        UniqueGameObjects.GetResourcesView()?.HideAll(); // the player can't deploy anyone here
        foreach (var neck in necks)
        {
            neck.EventOnTurnedOn.Add(_ => CountNecks());
            neck.EventOnTurnedOff.Add(_ => CountNecks()); // the machines can take it back
        }
        CountNecks();
    }

    private void Warn(ConsoleMark console, string title)
    {
        if (console.Get<CapturableScript>()!.currentPlayer != Players.PLAYER_0) return; // it is lost already
        console.Warn();
        Tell(console, title, HoldIt);
    }

    /// <summary>The next warning may replace the banner, but not what the hero says.</summary>
    private void TellOfLoss(ConsoleMark console, string title)
    {
        if (GenericLogic.IsGameFinished) return;
        Tell(console, title, WinItBack);
        StageHint.Show(this, LetsThemIn);
    }

    private void Tell(ConsoleMark console, string title, string text) =>
        BattleNotices.Tell(NotificationType.None, title, text, WarningTime, ref warning, place: console.Object, isUrgent: true);

    /// <summary>The third one also counts, although the first of the two goals is already done by then.</summary>
    private void CountNecks()
    {
        var ours = necks.Count(static neck => neck.state == SwitchState.TurnedOn);
        foreach (var goal in (int[])[Take, Survive]) primaryMission.GetObjective(goal).UpdateProgress(ours, necks.Count);
    }
}
