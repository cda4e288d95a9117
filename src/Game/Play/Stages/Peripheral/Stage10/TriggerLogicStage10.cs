using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Settings;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// The tenth stage: a staircase with a trap on each step. The machines come down the same way that the player goes up. If the player stays
/// on a step too long, more of them come.
/// </summary>
public sealed partial class TriggerLogicStage10 : TriggerLogicCampaign
{
    [NameOf("event")] private const string FirstPressAhead = "First press ahead", BatteriesSeen = "CheckpointTriggerFinalBatteryVision", LastStand = "Last stand",
        OverPress = "Over the second press";

    [NameOf("text")]
    private const string WaitAtTraps = "STAGE_10_TRAPS", StayBehindPress = "STAGE_10_STAY_BEHIND_PRESS", TakeCrystals = "STAGE_10_TAKE_CRYSTALS",
        ToBase = "STAGE_10_TO_BASE", BaseMustStand = "NOTICE_HOME_ATTACKED";

    // Seconds.
    private const float Press1Open = 12, Press2Open = 9, FireOut = 12, FirstStrike = 0.4f, FirstStrikeOver = 2, SightOpens = 0.5f, PowerFails = 1.6f,
        AllDown = 2, ReadingTime = 7;

    private const float BatteriesSight = 300, NearPress = 100;

    public PeripheralTrapScript trapPress1 = null!, trapPress2 = null!, trapFire1 = null!;

    /// <summary>The object with the film in which the stage is won.</summary>
    public SceneObject endCinematicObject = null!;

    public CheckpointScript checkpointFinal = null!;

    /// <summary>Uncovers the last batteries.</summary>
    public SceneObject batteryVision = null!;

    private Notification baseNotice;
    private bool isWayDown, isMarchWaiting; // they stand at the gap until somebody opens the first bridge

    /// <summary>The player has captured the machines' last crystals, and the victory is certain.</summary>
    public void StartEndCinematic()
    {
        if (!SecureVictory()) return;
        GenericLogic.KillPlayerUnits(Players.PLAYER_1, PowerFails, AllDown);
        endCinematicObject.Get<TriggerLogicStage10EndCinematic>()!.PlayCinematic();
    }

    /// <summary>The press strikes while everyone can see it, unless somebody is ahead of the others and below it already.</summary>
    [TriggerEventHandler(FirstPressAhead)]
    public void ShowFirstPress(TriggerEvent ahead)
    {
        StageHint.Show(this, WaitAtTraps);
        if (world!.GetPlayerUnits(Players.PLAYER_0).Exists(unit => trapPress1.Strikes(unit.GetPosition(), NearPress))) return;
        trapPress1.SetIdleTimes([FirstStrike]);
        Work.Call(this, FirstStrikeOver, () => trapPress1.SetIdleTimes([Press1Open]));
    }

    /// <summary>The press does the work for a player who holds the switch behind it.</summary>
    [TriggerEventHandler(OverPress)]
    public void LetPressStrike(TriggerEvent coming) => StageHint.Show(this, StayBehindPress);

    /// <summary>Their refinery has fallen, but the battle isn't over.</summary>
    [TriggerEventHandler(LastStand)]
    public void SendToCrystals(TriggerEvent stand) => StageHint.Show(this, TakeCrystals);

    [TriggerEventHandler(BatteriesSeen)]
    public void ShowBatteries(TriggerEvent seen)
    {
        var sight = batteryVision.Get<FixedUnitVisionScript>()!;
        batteryVision.SetActive(true);
        Tween.Value(batteryVision, sight.visionRange, BatteriesSight, SightOpens, range => sight.visionRange = range).Ease(Easing.QuadOut);
    }

    protected override void ConfigureStageGameSettings(Configuration settings)
    {
        base.ConfigureStageGameSettings(settings);
        trapPress1.SetIdleTimes([Press1Open]);
        trapPress2.SetIdleTimes([Press2Open]);
        trapFire1.SetIdleTimes([FireOut]);
    }

    protected override void Init()
    {
        base.Init();
        batteryVision.SetActive(false);
        CreateClocks();
    }

    protected override void TriggerLogicUpdate()
    {
        if (HasWon) return;
        base.TriggerLogicUpdate();
        Warn();
    }

    /// <summary>The army has gone ahead, and they don't follow it. A click on the banner shows the base.</summary>
    private void WarnOfMarchToBase()
    {
        if (isWayDown) BattleNotices.Tell(NotificationType.BaseLost, ToBase, BaseMustStand, ReadingTime, ref baseNotice, place: home!.Object);
        else isMarchWaiting = true;
    }
}
