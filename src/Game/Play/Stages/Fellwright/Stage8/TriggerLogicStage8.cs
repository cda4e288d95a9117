using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The last stage on Sienna. When the player holds three bases, Old Grumble appears and wrecks them one after the other. He has to be
/// killed before the last one falls. The part "Waves" and the story have the enemies that accompany him, the part "LastBlast" his end.
/// </summary>
public sealed partial class TriggerLogicStage8 : TriggerLogicFellwrightBoss
{
    // Seconds.
    private const float BossDelay = 3, NoticeTime = 6, NextPlaceDelay = 0.25f, CommandPointDelay = 8, LookBackTime = 0.4f, BlastAfterLoss = 2;

    private const int BrawlersForMedal = 4;

    /// <summary>The film of his death.</summary>
    public TriggerLogicStage8EndCinematic? endCinematic;

    /// <summary>The spawners pause while he is on his way.</summary>
    public SceneObject spawnersParent = null!;

    [NameOf("text")] private const string GroundShakes = "NOTICE_GROUND_SHAKES_TITLE", HoldUntilHeComes = "NOTICE_GROUND_SHAKES_DESCRIPTION";

    [NameOf("text")] private const string BlastComes = "NOTICE_GRUMBLE_NEXT_TITLE", FlagShowsNext = "NOTICE_GRUMBLE_NEXT_DESCRIPTION";

    [NameOf("text")] private const string Hides = "NOTICE_GRUMBLE_HIDES_TITLE", NothingHurtsHim = "NOTICE_GRUMBLE_HIDES_DESCRIPTION";

    private Notification notice, blastNotice, hidingNotice;
    private ObjectiveIndicatorScript? nextBase;
    private int objectiveCaptureCheckpoints, objectiveDefendBases;
    private bool hasSentPack, alreadyActive;

    public CommonGameLogicObjects CommonGameLogicObjects { get; } = new();

    /// <summary>True once the enemies that come before him have been beaten.</summary>
    public bool PreBossPackDeath { get; set; }

    /// <summary>The spawner also forgets everything in its queue.</summary>
    public static void DisableSpawner(string name)
    {
        SceneObject.Find(name)?.Get<Spawner>()!.Stop();
    }

    /// <summary>Players have to be on their way before he is there, so they see now where he goes next.</summary>
    public override void OnBlastAnnounced(FellwrightBossController controller)
    {
        if (CurrentLocation + 1 >= bossLocations.Count)
        {
            BeginLastBlast(controller);
            return;
        }
        BattleNotices.Tell(NotificationType.None, BlastComes, FlagShowsNext, float.MaxValue, ref blastNotice, isUrgent: true);
        if (nextBase is { Exists: true, IsShowing: true }) return;
        var next = bossLocations[CurrentLocation + 1].blastCenterReferenceObject;
        nextBase = MissionsManager.ShowObjectiveIndicator(next, primaryMission.GetObjective(objectiveDefendBases));
    }

    public override void OnBlastOver(FellwrightBossController controller)
    {
        BattleNotices.Withdraw(blastNotice);
        EndLastBlast();
    }

    /// <summary>Whoever has gone ahead to the next base still sees the blast. Whoever has just lost sees why.</summary>
    public override void OnLocationDestroyed(FellwrightBossController controller)
    {
        if (!GenericLogic.IsGameFinished) scrollManager.TweenCameraPosition(Location.View, round: true, LookBackTime, Easing.QuadOut);
        base.OnLocationDestroyed(controller);
    }

    protected override void Init()
    {
        base.Init();
        CommonGameLogicObjects.CollectSpawners(spawnersParent);
    }

    protected override void CreateMissions()
    {
        base.CreateMissions();
        objectiveCaptureCheckpoints = AddObjective("OBJECTIVE_STAGE_8_CAPTURE_CHECKPOINTS");
        objectiveDefendBases = AddObjective("OBJECTIVE_STAGE_8_DEFEND_BASES");
        primaryMission.SetCurrentObjective(objectiveCaptureCheckpoints);
        ShowBases(objectiveCaptureCheckpoints);
    }

    protected override void CreateAchievementLogics()
    {
        base.CreateAchievementLogics();
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_8_BRAWLERS,
            new AchievementLogicSquadsAtSameTime(new() { [SquadType.MECHA_BRAWLER] = BrawlersForMedal }));
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_8_NORMAL_MODE,
            new AchievementLogicCompleteCampaignStageDifficulty(GameDifficulty.Normal));
        AddAchievementLogic(AchievementsIdentifiers.ACHIEVEMENT_STAGE_8_IMPOSSIBLE_MODE,
            new AchievementLogicCompleteCampaignStageDifficulty(GameDifficulty.Impossible));
    }

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        lastBlast?.Increase(Time.Delta);
        if (alreadyActive || !PreBossPackDeath || !heldBases.AreAllHeld || GenericLogic.IsGameFinished) return;
        alreadyActive = true;
        primaryMission.MarkObjectiveDone(objectiveCaptureCheckpoints); // not earlier, because a base that is lost again has to be captured again
        ActivateBoss(BossDelay);
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToHighCombatFellwrightSound", "HighCombat2");
    }

    protected override void OnCheckpointCaptured(int place)
    {
        heldBases.Take(place);
        if (hasSentPack || !heldBases.AreAllHeld) return;
        hasSentPack = true;
        BattleNotices.Tell(NotificationType.None, GroundShakes, HoldUntilHeComes, NoticeTime, ref notice);
        SendPreBossPack(() => PreBossPackDeath = true);
    }

    protected override void OnCheckpointLost(int place)
    {
        heldBases.Lose(place);
        if (place > 0 && !HasWon && LocationOf(place) == CurrentLocation && bossControllerObject.ActiveSelf) bossController.ForceBlast(BlastAfterLoss);
    }

    protected override void OnBossLeaves()
    {
        MoveBossToCurrentLocation(NextPlaceDelay);
        Work.Call(this, CommandPointDelay, SendCommandPoint);
    }

    protected override IEnumerator<Wait> LocationInitialCinematic(float initialDelay, float delayAfterCameraMovement)
    {
        CommonGameLogicObjects.SetSpawnersEnabled(false);
        var arrival = base.LocationInitialCinematic(initialDelay, delayAfterCameraMovement);
        while (!GenericLogic.IsGameFinished && arrival.MoveNext()) yield return arrival.Current;
        if (!GenericLogic.IsGameFinished && !HasWon) CommonGameLogicObjects.SetSpawnersEnabled(true);
    }

    protected override void StartEndCinematic()
    {
        if (GenericLogic.IsGameFinished) return; // the stage was already lost
        HasWon = true;
        primaryMission.MarkObjectiveDone(objectiveDefendBases);
        if (endCinematic == null)
        {
            Log.Error($"{nameof(endCinematic)} isn't set, so nobody sees how he falls", this);
            GenericLogic.Victory();
            return;
        }
        endCinematic.EventCinematicCompleted.Add(static _ => GenericLogic.Victory(delay: 0, stopMovingUnits: true));
        endCinematic.PlayCinematic();
    }
}
