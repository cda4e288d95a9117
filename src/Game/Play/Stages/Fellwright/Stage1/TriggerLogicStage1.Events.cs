using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

// The events, in the order in which the player meets them.
public sealed partial class TriggerLogicStage1
{
    [NameOf("object")] private const string North = "SpawnerPoint", East = "SpawnerPoint3", Behind = "SpawnerPoint7";
    [NameOf("object")] private const string Forest1 = "SpawnerPoint4", Forest2 = "SpawnerPoint5", Forest3 = "SpawnerPoint6";
    [NameOf("object")] public const string BesideBase = "PatrolZone2", Pass = "PatrolZone3", BeforeCrystals = "PatrolZone4", BesideHero = "PatrolZone5";
    [NameOf("object")] private const string BesideBarrier = "SecondSquadTutorialPatrolZone";
    [NameOf("pack")] private const string Trickle = "Trickle", LatePlagues = "LatePlagues", Scouts = "Scouts", Crowd = "Crowd";
    [NameOf("pack")] private const string Plagues = "Plagues", HeroFound = "HeroFound", TwoRows = "TwoRows", ThreeRows = "ThreeRows";

    private const string LastWave = "Checkpoint2TriggerCaptured";
    [NameOf("text")] private const string LastWaveCaption = "STAGE_1_LAST_WAVE";
    [NameOf("text")] private const string RoomForSquad = "NOTICE_ROOM_FOR_SQUAD_TITLE", BaseSendsIt = "NOTICE_ROOM_FOR_SQUAD_DESCRIPTION";
    [NameOf("text")] private const string ThisIsTheLast = "NOTICE_LAST_WAVE_TITLE", ThenYouWin = "NOTICE_LAST_WAVE_DESCRIPTION";

    // Seconds.
    private const float ViewTime = 1;
    private const float LongestSearch = 8; // how long the player searches before a marker appears
    private const float CrystalsMarkDelay = 4;
    private const float QuietAfterForest = 2.5f, WayToPickup = 2, PickupDelay = 0.5f, PickupPause = 2.1f;

    private const int MostLost = 3; // enemies who may have got stuck somewhere
    private const int MostForEachSoldier = 2; // enemies that he can take on
    private const float NearHero = 350;
    private const int CrowdForHero = 6;
    private const float MostAside = 350; // how far the pickup can be from the middle of the view

    /// <summary>The enemies of the current lesson. Stays set until the last of them has died.</summary>
    private SpawningEnemyGroup? currentAttack;
    private int attacksAtPass;
    private bool isBehindPass;
    private Notification roomNotice, lastWaveNotice;
    private int roomCall; // waits until the hero isn't attacked

    /// <summary>True once the player deploys a squad while there is room for two, which completes the lesson.</summary>
    public bool IsSecondSquad() => !playerSecondDeploy && player!.totalCommandPoints == 2;

    [TriggerEventHandler("SquadDeployedTrigger")]
    public void OnSquadDeployed(TriggerEvent deployed)
    {
        HideSquadDeployHint();
        BattleNotices.Withdraw(roomNotice);
        if (playerFirstDeploy) return;
        playerFirstDeploy = true;
        primaryMission.MarkObjectiveDone(objectiveDeployFirstSquad);
        ShowNotification("ranger", CardDelay); // explains how to lead the squad, before there is anybody to fight
        GenericLogic.ActivateTriggerByName("TimeTriggerDrag");
    }

    [TriggerEventHandler("AreaTriggerObjectiveClearForest", 1)]
    public void OnForestReached(TriggerEvent reached)
    {
        HideCurrentObjectiveIndicator();
        currentAttack = new SpawningEnemyGroup();
        SendFromForest(Forest1, 3, Trickle);
        SendFromForest(Forest2, 6, LatePlagues);
        SendFromForest(Forest3, 7, Trickle);
        CreateCallbackOnEnemyGroupDeath("ObjectiveClearForest", currentAttack, () => Work.Call(this, QuietAfterForest, () =>
        {
            PoliteCamera.Offer(this, FindViewOfPickup(), WayToPickup);
            Work.Call(this, PickupDelay, ShowPickup);
        }));
    }

    /// <summary>The story calls this directly in response to the deployed squad, because only then is it known which squad it was.</summary>
    public void SecondSquadDeployTutorialStart()
    {
        var current = TriggerLogicDebug.CurrentTrigger;
        if (current == null) throw new InvalidOperationException("Current trigger not set.");
        if (current.GetCurrentTrigger() is not SquadDeployedTrigger { DeployedSquad: var squad })
            throw new InvalidOperationException("Trigger should be SquadDeployedTrigger");
        playerSecondDeploy = true;
        HideCurrentObjectiveIndicator();
        secondSquad.Reference = squad;
        primaryMission.MarkObjectiveDone(objectiveDeploySecondSquad);
        Work.Call(this, 0.25f, LeadToBarrier);
    }

    /// <summary>For the story: sends the enemies that are waiting in the forest.</summary>
    public void SecondSquadTutorialSendEnemies()
    {
        var zone = SceneObject.Find(BesideBarrier)!.Get<EnemiesPatrolZoneBehaviour>()!;
        var enemies = new List<PatrolZoneAIActionBehaviour>();
        secondSquadTutorialEnemiesParent.GetAllInChildren(enemies, includeInactive: true);
        foreach (var enemy in enemies) enemy.SetPatrolZone(zone);
    }

    /// <summary>The player has passed the gap.</summary>
    [TriggerEventHandler("AreaTrigger", 1)]
    public void OnGapPassed(TriggerEvent passed) => Send(North, Scouts, Pass);

    [TriggerEventHandler("AreaTrigger1")]
    public void OnMarchEast(TriggerEvent marching)
    {
        currentAttack = new SpawningEnemyGroup();
        Send(East, Crowd, BesideHero, group: currentAttack);
        GenericLogic.ActivateTriggerByName("TimeTriggerLastPack");
        primaryMission.MarkObjectiveDone(objectiveActivateHero);
        if (marked == SceneObject.Find(Crystals)) MarkCrystals();
        else Work.Call(this, CrystalsMarkDelay, MarkCrystals);
    }

    [TriggerEventHandler("AreaTrigger2")]
    public void OnPassNear(TriggerEvent near)
    {
        Send(North, Plagues, Pass, group: currentAttack);
        SpawnerDelayPackFloat(North, BetweenAttacks);
        Send(North, Crowd, Pass, group: currentAttack);
        SpawnerDelayPackFloat(North, BetweenAttacks);
        Send(North, Scouts, Pass, group: currentAttack);
        LeadOutOfPass();
        Work.Call(this, LongestSearch, MarkCrystals); // whoever has beaten the first of them can already go on
    }

    [TriggerEventHandler("TimeTriggerLastPack")]
    public void OnLastPack(TriggerEvent late)
    {
        Send(East, TwoRows, BeforeCrystals, group: currentAttack);
        GenericLogic.ActivateTriggerByName("TimeTriggerGroupAllEnemies");
        LeadOutOfPass();
    }

    [TriggerEventHandler("AreaTrigger3")]
    public void OnPassReached(TriggerEvent reached)
    {
        currentAttack = new SpawningEnemyGroup();
        Send(East, ThreeRows, BeforeCrystals, group: currentAttack);
        CreateCallbackOnEnemyGroupDeath("Crystals", currentAttack, MarkCrystals);
        Work.Call(this, LongestSearch, MarkCrystals);
        GenericLogic.ActivateTriggerByName("TimeTriggerGroupAllEnemies");
        primaryMission.SetCurrentObjective(objectiveCaptureCheckpoint);
        isBehindPass = true;
    }

    /// <summary>Enemies that got lost on the way come to the player.</summary>
    [TriggerEventHandler("TimeTriggerGroupAllEnemies")]
    public void OnEnemiesGather(TriggerEvent gathering) => GenericLogic.GroupAllLeftoverEnemies(isBehindPass ? Crystals : Pass);

    /// <summary>The player has captured the crystals. A refinery is built there, and the player learns what the crystals are for.</summary>
    [TriggerEventHandler("CheckpointTriggerObjectiveCaptureCheckpoint", 1)]
    public void OnCrystalsTaken(TriggerEvent taken)
    {
        Work.Call(this, 3, ShowEnergyNotification);
        GenericLogic.DeactivateTriggerByName("CaptureObjectiveVisionTrigger");
        if (captureRefineryVision != null) captureRefineryVision.SetActive(false);
    }

    [TriggerEventHandler("CheckpointTriggerCaptured")]
    public void OnLastGoal(TriggerEvent captured)
    {
        primaryMission.MarkObjectiveDone(objectiveCaptureCheckpoint); // later it would never be ticked off
        primaryMission.SetCurrentObjective(objectiveKillEverything);
        HideCurrentObjectiveIndicator();
        GenericLogic.ActivateTriggerByName(LastWave);
        UniqueGameObjects.GetTimerView()?.StartTimer(SceneObject.Find(LastWave)!.Get<TimeTrigger>()!.cooldown, LastWaveCaption);
    }

    [TriggerEventHandler(LastWave)]
    public void OnLastWave(TriggerEvent captured)
    {
        UniqueGameObjects.GetTimerView()?.StopTimer();
        BattleNotices.Tell(NotificationType.None, ThisIsTheLast, ThenYouWin, ReadingTime, ref lastWaveNotice, isUrgent: true);
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToHighCombatFellwrightSound", "HighCombat1");
        currentAttack = null; // whoever stands idle elsewhere is needed at the crystals
        GenericLogic.GroupAllLeftoverEnemies(Crystals);
        foreach (var spawner in (ReadOnlySpan<string>)[North, East, Behind]) StopSpawner(spawner); // the last wave doesn't queue
        var wave = new SpawningEnemyGroup();
        Send(East, ThreeRows, Crystals, 8, wave);
        Send(East, Crowd, Crystals, 8, wave);
        SpawnerDelayPackFloat(North, BetweenAttacks);
        Send(North, TwoRows, Crystals, 8, wave);
        SpawnerDelayPackFloat(Behind, BetweenAttacks);
        Send(Behind, Crowd, Crystals, group: wave);
        SpawnerDelayPackFloat(Behind, BetweenAttacks);
        Send(Behind, Crowd, Crystals, group: wave); // the last of them come from all sides at once
        Work.Start(this, CountDown(wave));
        WhenBeaten(wave, "EnemyGroupEndTriggerFinal", () => Work.Start(this, AwaitTheLast()));
    }

    /// <summary>
    /// Shows in the goal how many are left. When all have come and the soldiers can take them on, they leave the refinery alone and go for the
    /// soldiers: it can't fall, so they would shoot at it forever if nobody stands on their side of it.
    /// </summary>
    private IEnumerator<Wait> CountDown(SpawningEnemyGroup wave)
    {
        var refinery = SceneObject.Find(Crystals)!.Get<CheckpointScript>()!.GetStructure();
        while (true)
        {
            var left = CountUnits(Players.PLAYER_1) + wave.CountLeft() - wave.EnemiesAlive.Count;
            primaryMission.GetObjective(objectiveKillEverything).UpdateProgress(left, left);
            var areTooMany = wave.IsSpawning || left > MostForEachSoldier * CountUnits(Players.PLAYER_0);
            if (refinery != null) refinery.Get<TargetableBehaviour>()!.CanBeTarget = areTooMany;
            yield return Wait.Seconds(LookForSurvivors);
        }
    }

    /// <summary>
    /// Waits until all enemies are dead, so that the player doesn't win next to a crowd of them. The last few have limited time, in case one
    /// can't be found.
    /// </summary>
    private IEnumerator<Wait> AwaitTheLast()
    {
        GenericLogic.GroupAllLeftoverEnemies(Crystals);
        yield return Wait.While(() => CountUnits(Players.PLAYER_1) > MostLost);
        yield return CinematicPatience.Until(() => CountUnits(Players.PLAYER_1) == 0);
        primaryMission.MarkObjectiveDone(objectiveKillEverything);
        endCinematic.EventCinematicCompleted.Add(static _ =>
        {
            GenericLogic.KillAllLeftoverEnemies();
            GenericLogic.Victory();
        });
        endCinematic.PlayCinematic();
    }

    private int CountUnits(string player) =>
        world!.GetPlayerUnits(player).Count(static unit => unit.targetType == TargetType.Unit && unit.IsAlive());

    [TriggerEventHandler("CaptureObjectiveVisionTrigger")]
    public void OnCrystalsNear(TriggerEvent near)
    {
        if (captureRefineryVision == null) return;
        captureRefineryVision.Get<TemporaryVisionWardScript>()?.Refresh();
        captureRefineryVision.SetActive(true);
    }

    /// <summary>Called for each of the two attacks that meet in the pass. With the second call, all enemies are on their way.</summary>
    private void LeadOutOfPass()
    {
        if (++attacksAtPass == 2 && !isBehindPass) CreateCallbackOnEnemyGroupDeath("Pass", currentAttack!, MarkCrystals);
    }

    /// <summary>Shows the way east, as soon as the hero can come along.</summary>
    private void MarkCrystals()
    {
        var crystals = SceneObject.Find(Crystals)!;
        var (number, goal) = (primaryMission.GetCurrentObjectiveIndex(), primaryMission.GetCurrentObjective());
        if (number != objectiveCaptureCheckpoint && !(number == objectiveActivateHero && isHeroFound)) return;
        // The flag of the goal before this one disappears with that goal.
        if (marked != crystals || currentObjectiveIndicator.Reference?.IsFor(goal) != true) ShowIndicator(crystals, goal);
    }

    private void ShowPickup()
    {
        primaryMission.MarkObjectiveDone(objectiveClearForest);
        var pickup = firstPickup.Object;
        if (world!.EffectsController is { } effects)
        {
            var teleport = effects.CreateTeleport();
            teleport.EventTeleportEffectSwitch.Add(_ => pickup.SetActive(true));
            pickup.SetActive(true); // an object that was never active has no size yet
            pickup.SetActive(false);
            teleport.TeleportIn(pickup, 0, withEffect: true);
        }
        else pickup.SetActive(true);
        ShowIndicator(pickup, primaryMission.GetCurrentObjective(), MissionsManager.IndicatorType.Small);
        GenericLogic.ActivateTriggerByName("AreaTriggerSecondDrag");
        ShowSecondDragHint();
    }

    private void SendFromForest(string spawner, int path, string pack) => Send(spawner, pack, BesideBase, path, currentAttack);

    private void OnPickupCaptured(CapturableScript pickup)
    {
        pickup.EventOnCaptured.Remove(OnPickupCaptured);
        primaryMission.MarkObjectiveDone(objectiveCaptureCommandPoint);
        pickupCollected = true;
        UniqueGameObjects.GetInputBlocker()?.Block(PickupPause);
        ShowPickupNotification();
    }

    /// <summary>Base and soldiers are far apart by now, so the player may not think of it.</summary>
    private void OnRoomForSquad(CapturableScript pickup)
    {
        Work.Cancel(roomCall); // one banner is enough for two points
        roomCall = Work.Start(this, TellOfRoom());
    }

    /// <summary>The banner calls the player away, so it waits while his hero is attacked, or about to be.</summary>
    private IEnumerator<Wait> TellOfRoom()
    {
        while (IsHeroInDanger()) yield return Wait.Seconds(LookForSurvivors);
        if (player!.currentCommandPoints <= 0) yield break; // the squad is there already
        BattleNotices.Tell(NotificationType.None, RoomForSquad, BaseSendsIt, ReadingTime, ref roomNotice, findPlace: static () =>
        {
            var bases = new List<UnitDeployerScript>();
            SceneObject.FindAll(bases);
            return HandyPlace.Find(bases) is { } site ? site.Object : null;
        });
    }

    private bool IsHeroInDanger()
    {
        if (heroSquad is not { Exists: true, IsActiveAndEnabled: true } squad || squad.GetHeroUnit() is not { Exists: true } hero
            || !hero.Get<HealthBehaviour>()!.IsAlive()) return false;
        var place = squad.Transform.Position.ToVector2();
        return !squad.CanRespawnUnits() || world!.GetPlayerUnits(Players.PLAYER_1).Count(enemy =>
            enemy.IsAlive() && VisiblityLayers.IsVisible(enemy.Object) && enemy.CollidesRange(place, NearHero)) >= CrowdForHero;
    }

    private void LeadToBarrier()
    {
        HideSquadDeployHint();
        var (first, second) = (firstSquad, secondSquad.Reference);
        if (first != null && first != second) first.ChangeSquadPosition(squadOneReference.Position.ToVector2(), showFeedback: true);
        if (second != null) second.ChangeSquadPosition(squadTwoReference.Position.ToVector2(), showFeedback: true);
        BattleNotices.Tell(NotificationType.None, ToBarrier, BlastingIt, ReadingTime, ref barrierNotice,
            place: SceneObject.Find(BarrierView), // the barrier itself is about to go
            isUrgent: true); // they are on their way already
    }

    private void OnObjectiveChanged(Mission mission, Objective current)
    {
        var goal = mission.GetCurrentObjectiveIndex();
        if (goal != objectiveCaptureCommandPoint) HideDragHint();
        if (goal == objectiveActivateHero) OpenBarrier();
    }

    /// <summary>Between the pickup and the squad that has to get it, because the player may not know how to scroll yet.</summary>
    private Vector2 FindViewOfPickup()
    {
        var pickup = firstPickup.Transform.Position.ToVector2();
        if (firstSquad is not { Exists: true } squad) return pickup;
        var way = squad.Transform.Position.ToVector2() - pickup;
        return pickup + way * Math.Min(0.5f, MostAside / Math.Max(1, way.Length()));
    }

    private static void StopSpawner(string spawner) => SceneObject.Find(spawner)!.Get<Spawner>()!.Stop();

    private void Send(string spawner, string pack, string zone, int path = Utils.NO_PATH, SpawningEnemyGroup? group = null) =>
        SendPatrol(spawner, new SendPackParameter { pack = pack, pathId = path, patrolId = zone }, spawningEnemyGroup: group);
}
