using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

// Once the player captures the crystals beside the dish, the dish starts calling for help. The stage is won when its time is up, and lost if
// the dish is destroyed.
public sealed partial class TriggerLogicStage2
{
    [NameOf("object")] public const string Dish = "ArmyStructureSatcom";
    private const string CallGetsThrough = "TimeTriggerFinalWave", EnemiesGather = "TimeTriggerGroupAllEnemies";

    private const float BelowDish = 75, ScrollSpeed = 600;

    // Seconds.
    private const float LookTime = 1.5f, TurnTime = 1, ClockDelay = 11, DropgunDelay = 12, GatherDelay = 25, EndDelay = 0.55f, DefeatDelay = 2.5f;

    [NameOf("text")] private const string RoomForSquad = "STAGE_2_ROOM_FOR_SQUAD";

    [NameOf("sound")] public string satcomActivatedSoundName = "", satcomSearchingLoopSoundName = "";

    private ArmyStructureSatcomScript satcom = null!;
    private HealthBehaviour satcomHealth = null!;
    private AudioHandlerSoundGroup satcomActivatedSound = null!, satcomSearchingLoopSound = null!;

    public void PlaySatcomActivatedSound() => satcomActivatedSound.Play(satcom.Transform);

    public void StartSatcomSearchingLoopSound() => satcomSearchingLoopSound.Play(satcom.Transform);

    public void StopSatcomSearchingLoopSound() => satcomSearchingLoopSound.Stop();

    public void AnnounceCommandPoint() => StageHint.Show(this, RoomForSquad);

    /// <summary>The crystals are captured: the dish turns and starts calling.</summary>
    [TriggerEventHandler("Checkpoint2TriggerCaptured", 1)]
    public void OnDishTaken(TriggerEvent taken)
    {
        primaryMission.MarkObjectiveDone(objective_active_comsat);
        satcom.Repair();
        PlaySatcomActivatedSound();
        PoliteCamera.Offer(this, satcom.Transform.Position.ToVector2() - new Vector2(0, BelowDish), LookTime);
        Work.Call(this, TurnTime, () =>
        {
            StartSatcomSearchingLoopSound();
            GenericLogic.ActivateTriggerByName(CallGetsThrough);
            PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToHighCombatFellwrightSound", "HighCombat2");
        });
        Work.Call(this, TurnTime + ClockDelay, ShowClock);
        Work.Call(this, DropgunDelay, TeachDropgun);
        Work.Call(this, GatherDelay, GenericLogic.ActivateTriggerByName, EnemiesGather);
    }

    [TriggerEventHandler(CallGetsThrough, 1)]
    public void OnCallGetsThrough(TriggerEvent through)
    {
        if (!satcomHealth.IsAlive() || GenericLogic.IsGameFinished) return;
        HasWon = true;
        satcomHealth.SetInvulnerable(true);
        UniqueGameObjects.GetTimerView()?.StopTimer();
        Work.Call(this, EndDelay, () =>
        {
            primaryMission.MarkObjectiveDone(objective_protect_comsat);
            StartEndCinematic();
        });
    }

    /// <summary>Anything that the stage still had planned is canceled.</summary>
    private void StartEndCinematic()
    {
        Work.Cancel(Object);
        GenericLogic.StopAllSpawners();
        GenericLogic.DeactivateTriggerByName(EnemiesGather);
        StopSatcomSearchingLoopSound();
        if (endCinematic == null)
        {
            Log.Error($"{nameof(endCinematic)} isn't set, so nobody sees how help comes", this);
            GenericLogic.Victory();
            return;
        }
        endCinematic.EventCinematicCompleted.Add(static _ => GenericLogic.Victory());
        endCinematic.PlayCinematic();
    }

    /// <summary>The dish is shown again when the film is over.</summary>
    private void HideDish()
    {
        satcomActivatedSound = new AudioHandlerSoundGroup(satcomActivatedSoundName);
        satcomSearchingLoopSound = new AudioHandlerSoundGroup(satcomSearchingLoopSoundName);
        var dish = SceneObject.Find(Dish)!;
        satcom = dish.Get<ArmyStructureSatcomScript>()!;
        satcomHealth = dish.Get<HealthBehaviour>()!;
        satcomHealth.EventDeath.Add(OnSatcomDeath);
        satcom.SetBroken();
        dish.SetActive(false);
        Work.Call(this, 1, () => CreateDefeatAlertForCheckpoint(satcomHealth));
    }

    private void OnSatcomDeath(HealthBehaviour dish)
    {
        StopSatcomSearchingLoopSound();
        GenericLogic.Defeat(satcom.Transform.Position.ToVector2(), DefeatDelay, ScrollSpeed);
    }

    private static void ShowClock()
    {
        var call = SceneObject.Find(CallGetsThrough);
        if (call != null && UniqueGameObjects.GetTimerView() is { } clock) clock.StartTimer(call.Get<TimeTrigger>()!.cooldown);
    }
}
