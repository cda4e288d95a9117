using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

// The last stand: the batteries charge while the whole swarm is on its way.
public sealed partial class TriggerLogicStage4
{
    [NameOf("object")] private const string Countdown = "TimeTriggerFinalWave";

    [NameOf("object")] private const string Film = "EndCinematic";
    [NameOf("event")] private const string LastWave = "FinalPack";

    private const string LastSeconds = "SecondsBeforeFinalTrigger", Alarm = "CheckpointTriggerFinalWave";

    // Seconds.
    private const float OverviewTime = 1.5f, LastWaveDelay = 1, LastWaveAgain = 20, ClockDelay = 30, SafeAtEnd = 3, FilmDelay = 1.5f;
    private const float DefeatDelay = 2.5f, ShortCharge = 20, WidestView = 0.5f;

    private static readonly Vector2 overview = new(220, 45);

    private TimeTrigger finalWaveTimeTrigger = null!, secondsBeforeFinalTimeTrigger = null!;

    public bool IsCharging => levelState == LevelState.Finale;

    /// <summary>Called when a base is hit for the first time while the cannon is charging.</summary>
    [TriggerEventHandler("CheckpointTriggerFinalWave1"), TriggerEventHandler("CheckpointTriggerFinalWave2"), TriggerEventHandler("CheckpointTriggerFinalWave3")]
    public void OnBaseHit(TriggerEvent hit)
    {
        var point = bases[HeldBases.NumberOf(hit, baseNames)];
        if (point.GetStructure() is not { Exists: true } refinery) return;
        var alarm = point.Object.Add<DamageAlertController>(); // each base has its own alarm, otherwise the warning would blink at the home base
        alarm.Configure(refinery.Get<HealthBehaviour>()!);
        if (point.GetInChildren<MainRefineryAlertScript>(includeInactive: true) is { } sign) alarm.AddObserver(sign);
    }

    [TriggerEventHandler(Countdown)]
    public void OnCharged(TriggerEvent charged)
    {
        if (GenericLogic.IsGameFinished) return; // the main refinery fell first
        HasWon = true;
        UniqueGameObjects.GetTimerView()?.StopTimer();
        primaryMission.MarkObjectiveDone(objectiveHold);
        CinematicHelperMethods.MakePlayerInvulnerable(Players.PLAYER_0);
        Work.Call(this, FilmDelay, PlayEndCinematic);
    }

    /// <summary>The refineries can't be lost anymore, and the batteries are full.</summary>
    private void ProtectBases(TriggerEvent late)
    {
        bases.ForEach(MakeStructureInvulnerable);
        Work.Call(this, SafeAtEnd, () => batteries.ForEach(static battery =>
        {
            battery.Pause(); // its clock restarts now
            battery.DoFinalAnimation();
        }));
    }

    /// <summary>For developers: moves the end close, with the refineries nearly lost and a squad at each.</summary>
    public void HackFinal()
    {
        finalWaveTimeTrigger.cooldown.total = ShortCharge;
        secondsBeforeFinalTimeTrigger.cooldown.total = ShortCharge - SafeAtEnd;
        foreach (var point in bases)
        {
            if (point.GetStructure() is { Exists: true } refinery) refinery.Get<HealthBehaviour>()!.currentHealth = 1;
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
        Work.Call(this, ClockDelay, () =>
        {
            if (finalWaveTimeTrigger.Enabled && UniqueGameObjects.GetTimerView() is { } clock) clock.StartTimer(finalWaveTimeTrigger.cooldown);
        });
        StartBatteries(finalWaveTimeTrigger.cooldown);
        PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToHighCombatFellwrightSound", "HighCombat2");
    }

    /// <summary>The player sees everything that can still burn. The batteries fill up with the time.</summary>
    private void StartBatteries(Accumulator time)
    {
        cameraScrollBehaviour.minZoomFactor = WidestView;
        PoliteCamera.OfferOverview(this, overview, WidestView, OverviewTime);
        foreach (var battery in batteries) battery.Init(time);
    }

    private static void MakeStructureInvulnerable(CheckpointScript point)
    {
        if (point.GetStructure() is { Exists: true } refinery) refinery.Get<HealthBehaviour>()!.SetInvulnerable(true);
    }

    /// <summary>Once the cannon is charging, losing any base loses the stage.</summary>
    private void DoDefeatCinematic(Transform lost)
    {
        finalWaveTimeTrigger.Enabled = secondsBeforeFinalTimeTrigger.Enabled = false;
        GenericLogic.Defeat(lost.Position.ToVector2(), DefeatDelay, DefeatScrollSpeed);
    }

    private void SendLastWave()
    {
        if (Enabled && finalWaveTimeTrigger.Enabled) Get<StageWaves>()!.Send(LastWave);
    }

    // Without the film, the stage is won anyway.
    private void PlayEndCinematic()
    {
        var films = UniqueGameObjects.GetCinematicsController();
        if (films == null || !films.PlayCinematic(Film)) GenericLogic.Victory();
    }
}
