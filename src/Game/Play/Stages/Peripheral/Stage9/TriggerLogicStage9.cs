using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// The ninth stage: a console in the pupil of an eye. The player captures it and holds it for seven minutes, while everything still alive
/// on the two lids sends enemies. The stage is decided by who owns the console when the time is up, or by an enemy capturing it earlier.
/// </summary>
public sealed class TriggerLogicStage9 : TriggerLogicCampaign
{
    [NameOf("event")] private const string TimeUp = "FinalTrigger", AtTheEye = "AreaTriggerSwitch";

    /// <summary>Named after the seconds since the capture.</summary>
    [NameOf("event")]
    private const string Siege15 = "Siege15", SiegeEach40 = "SiegeEach40", Siege50 = "Siege50", Siege90 = "Siege90", Siege120 = "Siege120",
        Siege225 = "Siege225", Siege240 = "Siege240", Siege275 = "Siege275", Siege290 = "Siege290", Siege315 = "Siege315",
        Siege370 = "Siege370", Siege380 = "Siege380", Siege400 = "Siege400", Siege410 = "Siege410",
        Raid25 = "Raid25", Raid60 = "Raid60", Raid95 = "Raid95", Raid130 = "Raid130", Raid165 = "Raid165",
        Raid200 = "Raid200", RaidInstead = "Raid instead", Raid240 = "Raid240",
        Crawler80 = "Crawler80", Crawler145 = "Crawler145", Crawler210 = "Crawler210",
        Ambush110 = "Ambush110", Ambush180 = "Ambush180", Ambush245 = "Ambush245";

    // Seconds.
    private const float ArmyNeeds = 7, OthersNeed = 15, SightOpens = 1.5f, HighSongDelay = 240, KillFrom = 4.9f, KillUntil = 5.5f, HudFade = 0.5f;
    private const float AlarmTime = 6;

    private const float ScrollSpeed = 100;

    public PeripheralSpecialEyeScript eyeScript = null!;

    /// <summary>The console in the pupil.</summary>
    public CapturableScript beholderCapturable = null!;

    /// <summary>The player's short way home. The enemies can use it to get there too.</summary>
    public PeripheralBridgeScript? bridgeLeft;

    /// <summary>What the player sees from the console.</summary>
    public FixedUnitVisionScript armyVisionOnCapture = null!;

    /// <summary>Those farthest from the console. Whoever has them takes all the others on the way.</summary>
    public CheckpointScript upperCrystals = null!;

    private TimeTrigger finalTimeTrigger = null!;
    private int objectiveCapture;
    private Notification alarm;
    private double alarmEnd;
    private int nextAlarm;
    private float taken, heldUp; // seconds of the machines' capture, and since when it hasn't grown
    private bool isOver; // the first outcome counts from the moment its film begins

    protected override void Init()
    {
        base.Init();
        armyVisionOnCapture.Object.SetActive(false);
        beholderCapturable.Capture(Players.PLAYER_1);
        beholderCapturable.Enabled = false;
        eyeScript.EventDeathExplosion1Completed.Add(() => beholderCapturable.Object.SetActive(false));
    }

    protected override void CreateMissions()
    {
        base.CreateMissions();
        objectiveCapture = AddObjective("OBJECTIVE_STAGE_9_ACTIVATE_TERMINAL");
        AddObjective("OBJECTIVE_STAGE_9_PROTECT_TERMINAL");
        primaryMission.SetCurrentObjective(objectiveCapture);
        MissionsManager.ShowObjectiveIndicator(beholderCapturable.Object, primaryMission.GetObjective(objectiveCapture));
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        finalTimeTrigger = SceneObject.Find(TimeUp)!.Get<TimeTrigger>()!;
        beholderCapturable.EventOnCaptured.Add(OnArmySwitchEyeCaptured);
        beholderCapturable.EventOnStartCapturing.Add(OnEyeTouched);
        beholderCapturable.EventOnStopCapturing.Add(_ => BattleNotices.Withdraw(alarm));
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_9_WITHOUT_LOSING_SQUADS, new AchievementLogicCompleteWithoutLosingSquad());
    }

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        var now = beholderCapturable.GetCapturePlayer() == Players.PLAYER_1 ? beholderCapturable.captureCooldown.current : 0;
        if (now > taken && taken > 0 && heldUp > AlarmTime) SoundAlarm(); // they go on after a fight
        heldUp = now > taken ? 0 : heldUp + Time.Delta;
        taken = now;
    }

    [TriggerEventHandler(AtTheEye)]
    public void OnEyeReached(TriggerEvent reached) => beholderCapturable.Enabled = true;

    [TriggerEventHandler(TimeUp)]
    public void OnTimeUp(TriggerEvent held) => PlayVictory();

    private void OnEyeTouched(CapturableScript console)
    {
        var isArmy = console.GetCapturePlayer() == Players.PLAYER_0;
        console.SetCaptureCooldown(isArmy ? ArmyNeeds : OthersNeed);
        if (!isArmy) SoundAlarm();
    }

    /// <summary>The player can be anywhere when the machines touch the console, and it costs him the stage.</summary>
    private void SoundAlarm()
    {
        Work.Cancel(nextAlarm);
        if (Time.Now < alarmEnd) // they come and go
        {
            nextAlarm = Work.Call(this, (float)(alarmEnd - Time.Now), () =>
            {
                if (!isOver && beholderCapturable.IsCapturing()) SoundAlarm();
            });
            return;
        }
        alarmEnd = Time.Now + AlarmTime;
        UniqueGameObjects.GetHudAlertView()?.PlayAlertAnimation();
        BattleNotices.Tell(NotificationType.BaseLost, "STAGE_9_ALARM_TITLE", "STAGE_9_ALARM", AlarmTime, ref alarm, place: beholderCapturable.Object,
            isUrgent: true);
    }

    private void OnArmySwitchEyeCaptured(CapturableScript console)
    {
        if (console.currentPlayer != Players.PLAYER_0)
        {
            PlayDefeat();
            return;
        }
        primaryMission.MarkObjectiveDone(objectiveCapture);
        armyVisionOnCapture.Object.SetActive(true);
        armyVisionOnCapture.FadeIn(SightOpens);
        GenericLogic.ActivateTriggerByName(TimeUp);
        UniqueGameObjects.GetTimerView()?.StartTimer(finalTimeTrigger.cooldown);
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "Combat1Peripherals");
        Work.Call(this, HighSongDelay, () =>
        {
            if (!isOver) PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "HighCombat1Peripherals");
        });
        AddPostTimerHandlers();
        if (bridgeLeft != null) bridgeLeft.TurnOn();
    }

    private void AddPostTimerHandlers()
    {
        foreach (var wave in (ReadOnlySpan<string>)
        [
            Siege15, SiegeEach40, Siege50, Siege90, Siege120, Siege225, Siege240, Siege275, Siege290, Siege315,
            Siege370, Siege380, Siege400, Siege410,
            Raid25, Raid60, Raid95, Raid130, Raid165, Raid200, RaidInstead, Raid240,
            Crawler80, Crawler145, Crawler210,
        ])
            GenericLogic.ActivateTriggerByName(wave);
        if (upperCrystals.currentPlayer != Players.PLAYER_0) return;
        foreach (var ambush in (ReadOnlySpan<string>)[Ambush110, Ambush180, Ambush245]) GenericLogic.ActivateTriggerByName(ambush);
    }

    private void PlayVictory()
    {
        if (!End() || !SecureVictory()) return;
        CinematicHelperMethods.HideHud(HudFade);
        GenericLogic.KillPlayerUnits(Players.PLAYER_1, KillFrom, KillUntil);
        ShowEye(eyeScript.PlayDeath, eyeScript.EventDeathCompleted, GenericLogic.Victory);
    }

    private void PlayDefeat()
    {
        if (!End()) return;
        InCinematicMode = true; // no more advice
        GenericLogic.DisableAllTriggers();
        finalTimeTrigger.Enabled = false;
        UniqueGameObjects.GetTimerView()?.StopTimer();
        ShowEye(eyeScript.PlayAttack, eyeScript.EventAttackCompleted, GenericLogic.Defeat);
    }

    private bool End()
    {
        if (isOver || GenericLogic.IsGameFinished) return false;
        isOver = true;
        foreach (var condition in customDefeatConditions) condition.DeactivateCondition();
        beholderCapturable.Enabled = false; // no one can capture it anymore
        return true;
    }

    private void ShowEye(Action play, Event played, Action finish)
    {
        CinematicHelperMethods.BlockInput();
        GenericLogic.MoveCameraToPosition(eyeScript.Transform.Position.ToVector2(), () =>
        {
            played.Add(() =>
            {
                CinematicHelperMethods.UnblockInput();
                finish();
            });
            play();
        }, ScrollSpeed);
    }
}
