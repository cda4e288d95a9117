using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

// The last stand: the batteries fill up while the whole swarm is on its way.
public partial class TriggerLogicStage4
{
    [NameOf("object")] private const string Countdown = "TimeTriggerFinalWave";

    [NameOf("object")] private const string Film = "EndCinematic";
    [NameOf("event")] private const string LastWave = "FinalPack";

    private const string LastSeconds = "SecondsBeforeFinalTrigger", Alarm = "CheckpointTriggerFinalWave";

    // Seconds.
    private const float OverviewTime = 1.5f, LastWaveDelay = 1, LastWaveAgain = 20, SafeAtEnd = 3, FilmDelay = 1.5f;
    private const float DefeatDelay = 2.5f, ShortCharge = 20, WidestView = 0.5f;

    private static readonly Vector2 overview = new(220, 45);

    private TimeTrigger finalWaveTimeTrigger = null!, secondsBeforeFinalTimeTrigger = null!; // from the stage's start on

    public bool IsCharging => levelState == LevelState.Finale;

    /// <summary>Its walls are hit for the first time while the cannon charges.</summary>
    [TriggerEventHandler("CheckpointTriggerFinalWave1"), TriggerEventHandler("CheckpointTriggerFinalWave2"), TriggerEventHandler("CheckpointTriggerFinalWave3")]
    public void OnBaseHit(TriggerEvent hit)
    {
        var point = bases[HeldBases.NumberOf(hit)];
        if (point.GetStructure() is var refinery && refinery == null) return;
        var alarm = point.Object.Add<DamageAlertController>(); // one of its own, or the sign would blink at home
        alarm.Configure(refinery.Get<HealthBehaviour>()!);
        if (point.GetInChildren<MainRefineryAlertScript>(includeInactive: true) is var sign && sign != null) alarm.AddObserver(sign);
    }

    [TriggerEventHandler(Countdown)]
    public void OnCharged(TriggerEvent charged)
    {
        if (GenericLogic.IsGameFinished) return; // the main refinery fell first
        if (UniqueGameObjects.GetTimerView() is var clock && clock != null) clock.StopTimer();
        primaryMission.MarkObjectiveDone(objectiveHold);
        CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_0);
        Work.Call(this, FilmDelay, PlayEndCinematic);
    }

    /// <summary>They can't be lost any more, and the batteries are full.</summary>
    private void ProtectBases(TriggerEvent late)
    {
        foreach (var held in bases)
            if (held.GetStructure() is var refinery && refinery != null) refinery.Get<HealthBehaviour>()!.SetInvulnerable(true);
        Work.Call(this, SafeAtEnd, () => batteries.ForEach(static battery =>
        {
            battery.Pause(); // its clock begins anew now
            battery.DoFinalAnimation();
        }));
    }

    /// <summary>For developers: the end is near, the refineries are nearly lost, and each has a squad.</summary>
    public void HackFinal()
    {
        finalWaveTimeTrigger.cooldown.total = ShortCharge;
        secondsBeforeFinalTimeTrigger.cooldown.total = ShortCharge - SafeAtEnd;
        foreach (var point in bases)
        {
            if (point.GetStructure() is var refinery && refinery != null) refinery.Get<HealthBehaviour>()!.currentHealth = 1;
            GenericLogic.SpawnSquad(new SpawnUnitConfiguration(SquadType.ARMY_RANGER, point.Transform.Position.ToVector2()) { teleportAnimation = true });
        }
    }

    private void PrepareCharge()
    {
        finalWaveTimeTrigger = SceneObject.Find(Countdown)!.Get<TimeTrigger>()!;
        var late = CreateTimeTrigger(LastSeconds, finalWaveTimeTrigger.cooldown.total - SafeAtEnd);
        secondsBeforeFinalTimeTrigger = late.Get<TimeTrigger>()!;
        secondsBeforeFinalTimeTrigger.Enabled = false;
        AddTriggerHandler(late, ProtectBases);
    }

    private void StartCharge()
    {
        if (IsCharging || GenericLogic.IsGameFinished) return;
        levelState = LevelState.Finale;
        disableAllAssaults();
        Work.Call(this, LastWaveDelay, SendLastWave);
        Work.Call(this, LastWaveAgain, SendLastWave);
        for (var i = 1; i <= bases.Count; i++) GenericLogic.ActivateTriggerByName(Alarm + i);
        finalWaveTimeTrigger.Object.SetActive(true);
        finalWaveTimeTrigger.Enabled = secondsBeforeFinalTimeTrigger.Enabled = true;
        Work.Call(this, OverviewTime, () =>
        {
            if (finalWaveTimeTrigger.Enabled && UniqueGameObjects.GetTimerView() is var clock && clock != null) clock.StartTimer(finalWaveTimeTrigger.cooldown);
        });
        cameraScrollBehaviour.minZoomFactor = WidestView; // all that may burn now lies inside
        cameraScrollBehaviour.CenterOn(overview, OverviewTime, block: true);
        cameraScrollBehaviour.SetZoomFactor(cameraScrollBehaviour.minZoomFactor, OverviewTime, block: true, Easing.Linear, delay: 0);
        foreach (var battery in batteries) battery.Init(finalWaveTimeTrigger.cooldown);
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToHighCombatFellwrightSound", "HighCombat2");
    }

    /// <summary>Once the cannon charges, every one of them counts.</summary>
    private void LoseCharge(CheckpointScript lost)
    {
        finalWaveTimeTrigger.Enabled = secondsBeforeFinalTimeTrigger.Enabled = false;
        GenericLogic.Defeat(lost.Transform.Position.ToVector2(), DefeatDelay, DefeatScrollSpeed);
    }

    private void SendLastWave()
    {
        if (Enabled && finalWaveTimeTrigger.Enabled) Get<StageWaves>()!.Send(LastWave);
    }

    // Without the film the stage is won all the same.
    private void PlayEndCinematic()
    {
        var films = GameObjectExtensions.Find<CinematicsController>(UniqueGameObjects.CINEMATICS_CONTROLLER_ID);
        if (films == null || !films.PlayCinematic(Film)) GenericLogic.Victory();
    }
}
