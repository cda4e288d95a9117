using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The last stage on Sienna. Who holds three bases calls Old Grumble, who wrecks them one after the other, and has to fell him before he
/// has done that. Who comes beside him stands in the part "Waves" and in the story.
/// </summary>
public sealed partial class TriggerLogicStage8 : TriggerLogicFellwrightBoss
{
    // Seconds.
    private const float LongestWait = 30, BossDelay = 3, NextPlaceDelay = 0.25f, CommandPointDelay = 8;

    private const int BrawlersForMedal = 4;

    /// <summary>How he falls.</summary>
    public TriggerLogicStage8EndCinematic? endCinematic;

    /// <summary>They rest while he is on his way.</summary>
    public SceneObject spawnersParent = null!;

    private int objectiveCaptureCheckpoints, objectiveDefendBases;
    private bool hasSentPack, alreadyActive;

    public CommonGameLogicObjects CommonGameLogicObjects { get; } = new();

    /// <summary>Those who come before him have fallen.</summary>
    public bool PreBossPackDeath { get; set; }

    /// <summary>Long enough to leave.</summary>
    private float BlastTimeHere => fellwrightBossConfiguration!.locationConfigurations[CurrentLocation].attackingStateConfigurations[0].blastTime;

    /// <summary>It forgets whom it still had to send.</summary>
    public static void DisableSpawner(string name)
    {
        if (SceneObject.Find(name) is var spawner && spawner != null) spawner.Get<Spawner>()!.Stop();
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
        if (alreadyActive || !PreBossPackDeath || !heldBases.AreAllHeld || GenericLogic.IsGameFinished) return;
        alreadyActive = true;
        primaryMission.MarkObjectiveDone(objectiveCaptureCheckpoints); // not before: what is lost again has to be taken again
        ActivateBoss(BossDelay);
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToHighCombatFellwrightSound", "HighCombat2");
    }

    protected override void OnCheckpointCaptured(int place)
    {
        heldBases.Take(place);
        if (hasSentPack || !heldBases.AreAllHeld) return;
        hasSentPack = true;
        Work.Start(this, HurryAfter(SendPreBossPack(() => PreBossPackDeath = true)));
    }

    protected override void OnCheckpointLost(int place)
    {
        heldBases.Lose(place);
        if (place > 0 && !HasWon && LocationOf(place) == CurrentLocation && bossControllerObject.ActiveSelf) bossController.ForceBlast(BlastTimeHere);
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
        if (GenericLogic.IsGameFinished) return; // he fell too late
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

    /// <summary>Whoever is slow has both at once.</summary>
    private IEnumerator<Wait> HurryAfter(SpawningEnemyGroup pack)
    {
        while (pack.IsSpawning) yield return Wait.Seconds(1);
        yield return Wait.Seconds(LongestWait);
        PreBossPackDeath = true;
    }
}
