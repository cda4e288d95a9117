using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Stages;

// The egg, the time until it hatches, and the larva.
public sealed partial class TriggerLogicStage7
{
    [NameOf("object")] private const string Countdown = "TimeTriggerBeforeEggExplosion";
    [NameOf("object")] private const string CraterNest1 = "SpawnerEnemyBase", CraterNest2 = "SpawnerEnemyBase2", CraterNest3 = "SpawnerEnemyBase3";
    [NameOf("object")] private const string GateBoulder = "EnemyFellwrightGrimcrusher26 (6)"; // the middle one
    [NameOf("wave")] private const string FinalPack = "FinalPack";

    public const string Larva = "FellwrightMiniBoss";

    // Seconds.
    private const float HatchingTime = 900, MedalTime = 240, CountdownDelay = 15, TimeUpDelay = 1;
    private const float LookTime = 1, HatchDelay = 0.2f, LarvaCardDelay = 1.5f;
    private const float SightTime = 0.5f, NearSight = 150, FullSight = 280;

    private const float ReadingTime = 7;

    /// <summary>Seconds from the last hit until it hatches. That is too short for a warning, so it comes when the egg is nearly broken.</summary>
    private const float StepBackTime = 1.5f;

    private const float NearlyBroken = 0.25f; // of its health

    [NameOf("text")] private const string Hatches = "NOTICE_EGG_HATCHES_TITLE", StepBack = "NOTICE_EGG_HATCHES_DESCRIPTION";
    [NameOf("text")] private const string Boulders = "NOTICE_GATE_BOULDERS_TITLE", BuildTowers = "NOTICE_GATE_BOULDERS_DESCRIPTION";

    private static readonly Vector2 beforeEgg = new(400, 800);

    public SceneObject eggBase = null!;
    public Template larvaTemplate = null!;

    /// <summary>Lets the player see the larva hatching.</summary>
    public SceneObject? larvaVision;

    /// <summary>Lets the player see the egg, and once they are near, everything around it.</summary>
    public FixedUnitVisionScript? armyTemporaryVision;

    /// <summary>These spawners have nothing more to do once the egg is broken.</summary>
    public List<Spawner> beforeLarvaSpawners = [];

    /// <summary>Without this film, the stage is won immediately.</summary>
    public TriggerLogicCinematic? endCinematic;

    private HealthBehaviour checkpointFellwrightEggHealth = null!;
    private TimeTrigger beforeEggExplosionTimeTrigger = null!;
    private IAchievement? achievementBreakEgg;
    private Notification hatchNotice;
    private double warnedUntil;

    public SceneObject enemyFellwrightLarva { get; private set; } = null!;

    /// <summary>The egg is broken, which completes the first goal.</summary>
    public void FirstObjectiveCheckpointCaptured() => primaryMission.MarkObjectiveDone(objectiveEgg);

    [TriggerEventHandler("NearEggTrigger")]
    public void OnEggNear(TriggerEvent near) => ShowEgg();

    [TriggerEventHandler(Countdown)]
    public void OnTimeUp(TriggerEvent hatched)
    {
        UniqueGameObjects.GetTimerView()?.StopTimer();
        ShowEgg(); // the player may never have been there
        GenericLogic.Defeat(beforeEgg, TimeUpDelay, DefeatScrollSpeed);
    }

    /// <summary>They get up when the egg breaks, and then it is too late to build. Taking the refinery in the west wakes them, too.</summary>
    public void WarnOfBoulders()
    {
        if (idleStoneDictionary[GateBoulder] is { Exists: true, IsAsleep: true } boulder)
            BattleNotices.Tell(NotificationType.None, Boulders, BuildTowers, ReadingTime, ref hatchNotice, place: boulder.Object, isUrgent: true);
    }

    private void ShowEgg()
    {
        if (armyTemporaryVision is not { Exists: true } sight) return;
        sight.visionRange = NearSight;
        sight.Object.SetActive(true);
        Tween.Value(sight.Object, NearSight, FullSight, SightTime, range => sight.visionRange = range).Ease(Easing.QuadOut);
    }

    private void PrepareEgg()
    {
        checkpointFellwrightEggHealth = eggBase.Get<HealthBehaviour>()!;
        checkpointFellwrightEggHealth.EventPreProcessDamage.Add(PreProcessEggDamageHandler);
        checkpointFellwrightEggHealth.EventDeath.Add(OnEnemyBaseDeath);
        checkpointFellwrightEggHealth.Object.Add<ToughShellHint>();
        if (armyTemporaryVision is { Exists: true } sight) // so that the first goal isn't a flag in the dark
        {
            sight.visionRange = NearSight;
            sight.Object.SetActive(true);
        }
        beforeEggExplosionTimeTrigger = SceneObject.Find(Countdown)!.Get<TimeTrigger>()!;
        Work.Call(this, CountdownDelay, StartCountdown);

        enemyFellwrightLarva = PoolManager.Spawn(larvaTemplate)!;
        enemyFellwrightLarva.Name = Larva;
        enemyFellwrightLarva.Transform.Place(eggBase.Transform.Position);
        enemyFellwrightLarva.SetActive(false);
        enemyFellwrightLarva.Get<LarvaDeathControllerScript>()?.SetHandleDeath(false); // the film handles it instead
        if (larvaVision != null) larvaVision.SetActive(false);
    }

    private void StartCountdown()
    {
        if (!checkpointFellwrightEggHealth.IsAlive()) return;
        beforeEggExplosionTimeTrigger.Configure(HatchingTime);
        beforeEggExplosionTimeTrigger.Enabled = true;
        UniqueGameObjects.GetTimerView()?.StartTimer(beforeEggExplosionTimeTrigger.cooldown);
    }

    /// <summary>The last hit cracks the egg. The player steps back, and then it hatches. From then on, the time can't run out.</summary>
    private void PreProcessEggDamageHandler(HealthBehaviour.HealthEvent hit)
    {
        var egg = checkpointFellwrightEggHealth;
        var isLast = hit.damageData.instakill || egg.currentHealth <= hit.damageData.damage;
        if (isLast || egg.GetFactor() < NearlyBroken) WarnOfLarva();
        if (!isLast) return;
        (hit.damageData.damage, hit.damageData.instakill) = (0, false);
        if (GenericLogic.IsGameFinished) return; // the egg has hatched, or the player's base has fallen
        egg.EventPreProcessDamage.Remove(PreProcessEggDamageHandler);
        beforeEggExplosionTimeTrigger.Enabled = false;
        egg.SetInvulnerable(true);
        egg.LifebarVisible = false;
        egg.Targetable!.CanBeTarget = false; // nobody keeps shooting at it instead of leaving
        PoliteCamera.Offer(this, beforeEgg, LookTime);
        Work.Start(this, Hatch(egg));
    }

    /// <summary>Again and again while somebody hits the egg.</summary>
    private void WarnOfLarva()
    {
        if (Time.Now < warnedUntil) return;
        warnedUntil = Time.Now + ReadingTime;
        BattleNotices.Tell(NotificationType.BaseLost, Hatches, StepBack, ReadingTime, ref hatchNotice, isUrgent: true);
    }

    private IEnumerator<Wait> Hatch(HealthBehaviour egg)
    {
        egg.Get<LarvaEggControllerScript>()!.Crack();
        yield return Wait.Seconds(StepBackTime);
        if (GenericLogic.IsGameFinished) yield break; // the player's base fell in the meantime
        egg.SetInvulnerable(false);
        egg.ForceKill();
    }

    private void StopSpawners()
    {
        foreach (var name in (ReadOnlySpan<string>)[CraterNest1, CraterNest2, CraterNest3])
            SceneObject.Find(name)?.SetActive(false);
        foreach (var spawner in beforeLarvaSpawners)
            if (spawner != null) spawner.Stop();
    }

    private void OnEnemyBaseDeath(HealthBehaviour egg)
    {
        egg.EventDeath.Remove(OnEnemyBaseDeath);
        FirstObjectiveCheckpointCaptured();
        if (achievementBreakEgg is { } medal && !medal.IsCompleted() && beforeEggExplosionTimeTrigger.cooldown.current <= MedalTime) medal.IncrementProgress(1);
        UniqueGameObjects.GetTimerView()?.StopTimer();
        StopSpawners();
        InitLarva();
        SendWave(AtTheGate);
    }

    private void InitLarva()
    {
        GenericLogic.KillAllLeftoverEnemies();
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToHighCombatFellwrightSound", "HighCombat1");
        Work.Call(this, HatchDelay, () =>
        {
            enemyFellwrightLarva.SetActive(true);
            BattleNotices.Withdraw(hatchNotice);
            MissionsManager.ShowObjectiveIndicator(enemyFellwrightLarva, primaryMission.GetObjective(objectiveLarva));
            NotificationsManager!.ShowNotification("fellwright_miniboss", LarvaCardDelay);
            enemyFellwrightLarva.Get<HealthBehaviour>()!.EventDeath.Add(OnLarvaDeath);
            enemyFellwrightLarva.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZoneId(Home);
            ShowLarva();
            SendWave(FinalPack);
        });
    }

    /// <summary>The player sees it everywhere. Otherwise, nobody who was sent against it could find it again once it is away.</summary>
    private void ShowLarva()
    {
        if (larvaVision == null) return;
        larvaVision.AddComponentIfNotExist<FollowObjectScript>().target = enemyFellwrightLarva;
        larvaVision.SetActive(true);
    }

    private void OnLarvaDeath(HealthBehaviour larva)
    {
        larva.EventDeath.Remove(OnLarvaDeath);
        if (GenericLogic.IsGameFinished) return; // the larva reached the player's base first
        primaryMission.MarkObjectiveDone(objectiveLarva);
        if (endCinematic == null)
        {
            Log.Error($"{nameof(endCinematic)} isn't set, so nobody sees how the larva dies", this);
            GenericLogic.Victory();
            return;
        }
        endCinematic.EventCinematicCompleted.Add(static _ => GenericLogic.Victory());
        endCinematic.PlayCinematic();
    }
}
