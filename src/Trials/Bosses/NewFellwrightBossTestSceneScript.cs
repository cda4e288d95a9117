using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>
/// The whole fight against Old Grumble on plain ground. He comes immediately. If the player captures all bases, a pack attacks too. Left
/// makes him use his blast, Down makes him hide, and L shakes the camera. The panel (F3) has more.
/// </summary>
public sealed partial class NewFellwrightBossTestSceneScript : TriggerLogicFellwrightBoss
{
    [NameOf("object")] private const string North = "SpawnerExt0", East = "SpawnerExt1", South = "SpawnerExt2", FarEast = "SpawnerExt3";
    [NameOf("object")] private const string Zone0 = "PatrolZone0", Zone1 = "PatrolZone1", Zone2 = "PatrolZone2", NorthBase = "Checkpoint2";
    [NameOf("pack")] private const string Runners = "Runners", MoreRunners = "MoreRunners", Swarm = "Swarm";
    [NameOf("pack")] private const string Spitterbug = "Spitterbug", Direbomber = "Direbomber", BlightMother = "BlightMother", Hammergrub = "Hammergrub";

    // Seconds.
    private const float BossDelay = 3, DelayAfterPack = 2.5f, WayToBoss = 2, EnemiesFall = 2, EndDelay = 10, KeyBlast = 2;

    private readonly ShakeWhileTravelingParams shakeWhileTravelingParams = new();
    private int objectiveCaptureCheckpoints, objectiveDefendBases, objectiveKillBoss;

    /// <summary>Shakes the camera now and then, as if the boss were digging below.</summary>
    public void ShakeWhileTraveling(float duration, float delayBetweenShakes)
    {
        shakeWhileTravelingParams.active = true;
        shakeWhileTravelingParams.delayCooldown.total = delayBetweenShakes;
        shakeWhileTravelingParams.delayCooldown.Fill();
        shakeWhileTravelingParams.totalCooldown.total = duration;
        shakeWhileTravelingParams.totalCooldown.Deplete();
    }

    public override void OnBossShown(FellwrightBossController controller)
    {
        if (CurrentLocation == 0 && IsBossCycle(0)) Send(North, Runners, 0, NorthBase);
    }

    // The enemies that come while it hides. They depend on its place and on how often it has hidden there.
    public override void OnBossHidden(FellwrightBossController controller)
    {
        switch (CurrentLocation, controller.CurrentCycle)
        {
            case (0, 0):
                Send(North, Runners, 0, Zone0);
                break;
            case (0, 1 or 2):
                Send(North, Runners, 0, Zone0);
                Send(North, Runners, 0, Zone0);
                break;
            case (0, 4):
                Send(North, Swarm, 0, Zone0);
                Send(North, Runners, 0, Zone0);
                Send(North, Swarm, 0, Zone0);
                break;
            case (1, 1):
                SpawnerDelayPack(East, 60);
                Send(East, MoreRunners, 1, Zone1);
                Send(East, MoreRunners, 2, Zone1);
                break;
            case (1, 2):
                SpawnerDelayPack(East, 60);
                Send(East, Spitterbug, 1, Zone1);
                break;
            case (1, 3):
                SpawnerDelayPack(East, 60);
                Send(East, Spitterbug, 1, Zone1);
                SpawnerDelayPack(East, 240);
                Send(East, BlightMother, 2, Zone1);
                break;
            case (1, 4):
                SpawnerDelayPack(East, 60);
                Send(East, BlightMother, 1, Zone1);
                SpawnerDelayPack(East, 120);
                SpawnerDelayPack(South, 120);
                Send(East, Hammergrub, 1, Zone1);
                Send(South, BlightMother, 2, Zone1);
                SpawnerDelayPack(East, 60);
                SpawnerDelayPack(South, 60);
                Send(East, Swarm, 1, Zone1);
                Send(South, Swarm, 2, Zone1);
                break;
            case (2, 1 or 4):
                Send(FarEast, Direbomber, 5, Zone2);
                SpawnerDelayPack(FarEast, 240);
                Send(FarEast, Runners, 5, Zone2);
                SpawnerDelayPack(South, IsBossCycle(1) ? 360 : 240);
                Send(East, BlightMother, 3, Zone2);
                Send(South, Hammergrub, 4, Zone2);
                break;
        }
    }

    [TriggerEventHandler("TimeTriggerInit")]
    public void OnTime(TriggerEvent time)
    {
        if (CurrentLocation == 0 && BossIsHidden) Send(North, Runners, 0, NorthBase);
    }

    [TriggerEventHandler("Checkpoint1TriggerDamage")]
    public void OnEastHit(TriggerEvent hit) => WakeStones(1, 4, "Checkpoint1");

    [TriggerEventHandler("AreaTrigger0")]
    public void OnHomeRoad(TriggerEvent there) => WakeStones(5, 6, Home);

    [TriggerEventHandler("AreaTrigger2")]
    public void OnNorthRoad(TriggerEvent there) => WakeStones(7, 12, NorthBase);

    [TriggerEventHandler("Checkpoint2TriggerDeath")]
    public void OnNorthLost(TriggerEvent lost) => WakeStones(7, 12, NorthBase);

    protected override void Init()
    {
        base.Init();
        Work.Call(this, BossDelay, () => ActivateBoss());
        if (UniqueGameObjects.GetDebugPanel() is { Exists: true } panel) AddTo(panel);
    }

    protected override void CreateMissions()
    {
        base.CreateMissions();
        objectiveCaptureCheckpoints = AddObjective("OBJECTIVE_STAGE_8_CAPTURE_CHECKPOINTS");
        objectiveDefendBases = AddObjective("OBJECTIVE_STAGE_8_DEFEND_BASES");
        objectiveKillBoss = AddObjective("OBJECTIVE_STAGE_8_KILL_BOSS");
        primaryMission.SetCurrentObjective(objectiveCaptureCheckpoints);
        ShowBases(objectiveCaptureCheckpoints);
    }

    protected override void OnBossLeaves()
    {
        base.OnBossLeaves();
        SendCommandPoint();
    }

    protected override void OnCheckpointCaptured(int place)
    {
        if (!CapturingCheckpoints) return;
        heldBases.Take(place);
        if (!heldBases.AreAllHeld) return;
        primaryMission.MarkObjectiveDone(objectiveCaptureCheckpoints);
        SendPreBossPack(() => Work.Call(this, DelayAfterPack, () =>
        {
            if (!heldBases.AreAllHeld) return;
            primaryMission.MarkObjectiveDone(objectiveDefendBases);
            ActivateBoss();
        }));
    }

    protected override void OnCheckpointLost(int place)
    {
        if (CapturingCheckpoints) heldBases.Lose(place);
    }

    protected override void StartEndCinematic()
    {
        primaryMission.MarkObjectiveDone(objectiveKillBoss);
        SetPlayerWatching(true);
        scrollManager.TweenCameraPosition(Location.View, round: true, WayToBoss, Easing.QuadOut);
        GenericLogic.KillPlayerUnits(Players.PLAYER_1, 0, EnemiesFall);
        Work.Call(this, EndDelay, GenericLogic.Victory);
    }

    protected override void OnFrame()
    {
        if (Input.Pressed(Key.LeftArrow)) bossController.ForceBlast(KeyBlast);
        if (Input.Pressed(Key.DownArrow)) Boss.EnterHiddenState();
        if (Input.Pressed(Key.L)) ShakeAtBoss();
        if (!shakeWhileTravelingParams.active) return;
        shakeWhileTravelingParams.delayCooldown.CallOnFull(Time.Delta, ShakeAtBoss);
        shakeWhileTravelingParams.active = !shakeWhileTravelingParams.totalCooldown.CallOnFull(Time.Delta, static () => { });
    }

    private void Send(string spawner, string pack, int path, string zone) =>
        SendPatrol(spawner, new SendPackParameter { pack = pack, pathId = path, patrolId = zone });

    private void WakeStones(int first, int last, string zone) =>
        WakeUpFromList([.. Enumerable.Range(first, last - first + 1).Select(static number => $"EnemyFellwrightGrimcrusher{number}")], zone);

    private void ShakeAtBoss() => scrollManager.ShakeCamera(bossTravelShakeCameraParameters, bossControllerObject.Transform.Position);

    /// <summary>How the camera shakes while it digs.</summary>
    private sealed class ShakeWhileTravelingParams
    {
        public readonly Accumulator delayCooldown = new(), totalCooldown = new();
        public bool active;
    }
}
