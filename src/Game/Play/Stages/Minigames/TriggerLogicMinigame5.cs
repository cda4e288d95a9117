using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Effects;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>Three prisons, a great egg, and its mother, who has to be killed in time. The units that the player frees fight for the player.</summary>
public sealed class TriggerLogicMinigame5 : TriggerLogicMinigame
{
    [NameOf("object")] private const string EggBase = "EnemyFellwrightEggBase", EggMark = "ObjectiveIndicatorReferenceEgg", Landing = "Diplomats";
    [NameOf("object")] private const string BossZone = "PatrolZoneboss", GateZone = "PatrolZoneGate";
    [NameOf("event")] private const string SecondAttack = "AreaTriggerStart";
    [NameOf("text")] private const string AtHerFeet = "MINIGAME_5_AT_HER_FEET", BroodComes = "MINIGAME_5_BROOD_COMES", Friends = "MINIGAME_5_FRIENDS", Goodbye = "MINIGAME_5_GOODBYE";

    [NameOf("object")] private static readonly string[] prisonMarks =
        ["ObjectiveIndicatorReferencePrisoners1", "ObjectiveIndicatorReferencePrisoners2", "ObjectiveIndicatorReferencePrisoners3"];

    private const int Prisoners = 6, InEachPrison = 2;
    private const float MarkOverFog = 50;

    // Seconds.
    private const float BetweenAttacks = 20, BetweenStones = 7, TimeToWin = 135, TimeForMedal = 45;
    private const float DiplomatsDelay = 1.5f, NewsDelay = 7.5f, GoalDelay = 0.5f, ClockDelay = 15, DyingTime = 1, HomeDelay = 3, VictoryDelay = 2;

    /// <summary>When the mother falls, so does the rest of her egg.</summary>
    private static readonly ShakeCameraParameters fall = new() { time = 1.2f, magnitude = 8 };

    /// <summary>The larva in the egg.</summary>
    public Template larvaTemplate = null!;

    private readonly ObjectiveIndicatorScript?[] prisonIndicators = new ObjectiveIndicatorScript?[prisonMarks.Length];
    private int objectiveFreePrisoners, objectiveBreakTheEgg, objectiveKillBoss;
    private SceneObject enemyFellwrightLarva = null!;
    private TriggerEvent? defeatTimer;
    private IAchievement? achievement;
    private bool timeOfAchievementPassed;

    /// <summary>The second attack comes later, because a player who is still alone couldn't handle both.</summary>
    [TriggerEventHandler("AreaTriggerbegin")]
    public void OnFirstAttack(TriggerEvent begun) => Work.Call(this, BetweenAttacks, static () => GenericLogic.ActivateTriggerByName(SecondAttack));

    [TriggerEventHandler("EnemyFellwrightGuardianPrisonDeathTrigger1")]
    public void OnFirstPrisonBroken(TriggerEvent broken)
    {
        UpdateFreePrisonersMission(0);
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1FellwrightSound", "Combat1");
    }

    [TriggerEventHandler("EnemyFellwrightGuardianPrisonDeathTrigger2")]
    public void OnSecondPrisonBroken(TriggerEvent broken) => UpdateFreePrisonersMission(1);

    [TriggerEventHandler("EnemyFellwrightGuardianPrisonDeathTrigger3")]
    public void OnThirdPrisonBroken(TriggerEvent broken)
    {
        UpdateFreePrisonersMission(2);
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToHighCombatFellwrightSound", "HighCombat1");
    }

    protected override void Init()
    {
        base.Init();
        achievement = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_STAGE_MINIGAME_5_FAST_BOSS);
        if (player == null) return;
        foreach (var useless in (string[])[ItemConstants.POWER_VOZOVADU_SURGE, ItemConstants.POWER_ACCUMULATOR])
            player.PlayerPowers.SetPowerEnabled(useless, false);
    }

    protected override void CreateMissions()
    {
        base.CreateMissions();
        objectiveFreePrisoners = AddObjective("OBJECTIVES_MINIGAME_STAGE_5_FREE_PRISONERS");
        objectiveBreakTheEgg = AddObjective("OBJECTIVES_MINIGAME_STAGE_5_BREAK_THE_EGG");
        objectiveKillBoss = AddObjective("OBJECTIVES_MINIGAME_STAGE_5_KILL_THE_BOSS");
        primaryMission.SetCurrentObjective(objectiveFreePrisoners);
        primaryMission.UpdateObjectiveProgress(objectiveFreePrisoners, 0, Prisoners, notify: false);
        for (var i = 0; i < prisonMarks.Length; i++)
            if (SceneObject.Find(prisonMarks[i]) is { } mark)
                prisonIndicators[i] = MissionsManager.ShowObjectiveIndicator(
                    mark, primaryMission.GetObjective(objectiveFreePrisoners), overFogOffset: new(0, MarkOverFog, 0));
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        var egg = SceneObject.Find(EggBase)!;
        enemyFellwrightLarva = larvaTemplate.Instantiate();
        enemyFellwrightLarva.Name = "FellwrightMiniBoss";
        enemyFellwrightLarva.Transform.Place(egg.Transform.Position);
        enemyFellwrightLarva.SetActive(false);
        enemyFellwrightLarva.Get<LarvaDeathControllerScript>()?.SetHandleDeath(false);
        enemyFellwrightLarva.Get<HealthBehaviour>()!.EventDeath.Add(OnBossDeath);
        egg.Get<HealthBehaviour>()!.EventDeath.Add(OnEnemyBaseDeath);
    }

    private void UpdateFreePrisonersMission(int prison)
    {
        if (prisonIndicators[prison] is { Exists: true } mark) mark.Hide();
        var freedPrisoners = primaryMission.GetObjective(objectiveFreePrisoners)!.CurrentProgress + InEachPrison;
        primaryMission.UpdateObjectiveProgress(objectiveFreePrisoners, freedPrisoners, Prisoners, notify: true);
        if (freedPrisoners < Prisoners || defeatTimer != null) return;
        primaryMission.MarkObjectiveDone(objectiveFreePrisoners);
        primaryMission.SetCurrentObjective(objectiveBreakTheEgg);
        ShowObjectiveIndicator(EggMark);
    }

    private void OnEnemyBaseDeath(HealthBehaviour egg)
    {
        Work.Call(this, DiplomatsDelay, CallDiplomats);
        enemyFellwrightLarva.SetActive(true);
        enemyFellwrightLarva.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZoneId(BossZone);
        defeatTimer = CreateTimeTrigger("TimeTriggerDefeat", TimeToWin);
        AddTriggerHandler(defeatTimer, _ =>
        {
            StopClock();
            GenericLogic.Defeat();
        });
        AddTriggerHandler(CreateTimeTrigger("AchievementTimeTrigger", TimeForMedal), _ => timeOfAchievementPassed = true);
        HideCurrentObjectiveIndicator();
        primaryMission.MarkObjectiveDone(objectiveBreakTheEgg);
        Work.Call(this, GoalDelay, () => primaryMission.SetCurrentObjective(objectiveKillBoss));
        Work.Start(this, WakeStones());
        StageHint.Show(this, AtHerFeet);
        Work.Call(this, NewsDelay, GreetDiplomats);
        Work.Call(this, ClockDelay, StartClock);
    }

    /// <summary>The longer she lives, the more of the stones that nobody has woken on the way get up for her.</summary>
    private IEnumerator<Wait> WakeStones()
    {
        var mother = enemyFellwrightLarva.Get<HealthBehaviour>()!;
        while (true)
        {
            yield return Wait.Seconds(BetweenStones);
            var nearest = idleStoneDictionary.Values.Where(static stone => stone is { Exists: true, IsAsleep: true })
                .MinBy(stone => Vector3.Distance(stone.Transform.Position, mother.Transform.Position));
            if (nearest == null || !mother.IsAlive()) yield break;
            nearest.WakeUp(GateZone, 0);
        }
    }

    private static void CallDiplomats() =>
        GenericLogic.SpawnSquad(SceneObject.Find(Landing)!.Transform.Position.ToVector2(), SquadType.MASTER_DIPLOMAT, doTeleportAnim: true);

    /// <summary>They land behind the player, who is watching the mother. She leaves him for them, and the rest of the fight is at the gate.</summary>
    private void GreetDiplomats()
    {
        if (!enemyFellwrightLarva.Get<HealthBehaviour>()!.IsAlive()) return;
        StageHint.Show(this, Friends);
        currentObjectiveIndicator = MissionsManager.ShowObjectiveIndicator(enemyFellwrightLarva, primaryMission.GetObjective(objectiveKillBoss));
        enemyFellwrightLarva.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZoneId(GateZone);
        enemyFellwrightLarva.Get<ChangeRallyPointBehaviour>()!.ChangeRallyPoint(SceneObject.Find(Landing)!.Transform.Position.ToVector2(), showFeedback: false);
    }

    private void StartClock()
    {
        if (!enemyFellwrightLarva.Get<HealthBehaviour>()!.IsAlive() || UniqueGameObjects.GetTimerView() is not { } clock) return;
        clock.StartTimer(defeatTimer!.GetInChildren<TimeTrigger>()!.cooldown);
        StageHint.Show(this, BroodComes);
    }

    private static void StopClock()
    {
        UniqueGameObjects.GetTimerView()?.StopTimer();
    }

    /// <summary>From here on, time doesn't matter anymore.</summary>
    private void OnBossDeath(HealthBehaviour boss)
    {
        if (!SecureVictory()) return;
        if (defeatTimer != null) defeatTimer.DisableTrigger();
        StopClock();
        HideCurrentObjectiveIndicator();
        fall.Shake(boss.Transform.Position);
        GenericLogic.KillAllLeftoverEnemies();
        boss.Get<LarvaDeathControllerScript>()?.StartDeath(boss.Transform.Position.ToVector2(), DyingTime);
        if (!timeOfAchievementPassed) achievement?.Complete();
        primaryMission.MarkObjectiveDone(objectiveKillBoss);
        StageHint.LetSoldierSpeak(Goodbye);
        Work.Call(this, HomeDelay, () =>
        {
            TeleportEveryOne();
            GenericLogic.Victory(VictoryDelay, stopMovingUnits: true);
        });
    }

    /// <summary>The mother is beamed along too: someone will want to take a look at her.</summary>
    private void TeleportEveryOne()
    {
        GenericLogic.TeleportEveryOne();
        if (SceneObject.FindFirst<LarvaSpecialScript>() is not { } mother) return;
        var teleport = world!.EffectsController!.CreateTeleport();
        teleport.EventTeleportEffectSwitch.Add(TeleportEffectScript.HideTarget);
        teleport.TeleportOut(mother.Object, 0);
    }
}
