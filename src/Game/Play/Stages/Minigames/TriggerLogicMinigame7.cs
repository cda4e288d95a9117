using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>Behind a bridge, Tinka has to reach three consoles that no one else can use. The first one starts a clock.</summary>
public sealed class TriggerLogicMinigame7 : TriggerLogicMinigame
{
    [NameOf("clip")] private const string AtWork = "army_technician_work";
    [NameOf("event")] private const string TimeUp = "DefeatTimeTrigger";
    [NameOf("text")] private const string TooEarly = "MINIGAME_7_TOO_EARLY";

    private const string Portrait = "hero_special_technician";
    private const float BeforeClock = 3, TimeUpDelay = 3, DefeatDelay = 2.5f; // seconds

    public SceneObject technician = null!;
    public Template technicianSquad = null!;

    /// <summary>Only Tinka can capture these.</summary>
    public ArmyPeripheralSwitchScript[] technicianSwitches = [];

    private TimerViewScript? timerView; // set when the clock starts
    private TimeTrigger timeTrigger = null!;
    private IdleBehaviour idle = null!; // Tinka's; set when the mission begins
    private Clip? rest, work;

    public void PlayCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "Combat1Peripherals");

    public void PlayHighCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "HighCombat1Peripherals");

    /// <summary>She stands at her last console, which doesn't work yet.</summary>
    public void TellOfFirstSwitch() => StageHint.Show(this, TooEarly);

    public void TeleportAll() => GenericLogic.TeleportEveryOne();

    public void StartTimer()
    {
        if (HasWon || GenericLogic.IsGameFinished) return;
        GenericLogic.ActivateTriggerByName(TimeUp);
        timerView = UniqueGameObjects.GetTimerView();
        if (timerView != null) timerView.StartTimer(timeTrigger.cooldown);
    }

    /// <summary>Only stops the clock, if it is running.</summary>
    public void PlayVictory()
    {
        if (timerView != null) StopTimer();
    }

    /// <summary>Tinka has captured the first of her consoles.</summary>
    [TriggerEventHandler("TechnicianFirstSwitchCapturableTrigger")]
    public void OnFirstSwitch(TriggerEvent taken)
    {
        primaryMission.MarkObjectiveDone(1);
        Work.Call(this, BeforeClock, StartTimer);
    }

    [TriggerEventHandler("TechnicianDeathTrigger")]
    public void OnTechnicianDeath(TriggerEvent fallen)
    {
        if (!HasWon) GenericLogic.Defeat(technician.Transform.Position.ToVector2(), DefeatDelay, DefeatScrollSpeed);
    }

    [TriggerEventHandler(TimeUp)]
    public void OnTimeUp(TriggerEvent over)
    {
        StopTimer();
        if (!HasWon) GenericLogic.Defeat(TimeUpDelay);
    }

    /// <summary>Everyone is beamed home.</summary>
    [TriggerEventHandler("TechnicianVictorySwitchCapturableTrigger")]
    public void OnLastSwitch(TriggerEvent taken)
    {
        if (!SecureVictory()) return;
        PlayVictory();
        primaryMission.MarkObjectiveDone(2);
        TeleportAll();
        GenericLogic.Victory();
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        timeTrigger = SceneObject.Find(TimeUp)!.Get<TimeTrigger>()!;
        CreateDefeatConditionAlert(technician.Get<HealthBehaviour>()!);
        LeadTechnician();
        foreach (var console in technicianSwitches) console.Get<CapturableScript>()!.fixedTargets.Add(technician.Get<TargetableBehaviour>()!);
        idle = technician.Get<IdleBehaviour>()!;
        (rest, work) = (idle.GetIdleClip(), SpriteCache.Instance.GetAnimation(AtWork));
    }

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        // While she captures a console, her hands are busy with it.
        idle.SetIdleClip(Array.Exists(technicianSwitches, static console => console.Get<CapturableScript>()!.IsHeldBy(Players.PLAYER_0)) ? work : rest);
    }

    private void LeadTechnician()
    {
        var o = technicianSquad.Instantiate();
        o.Name = "TechnicianSquad";
        o.Get<GameSettingsConfigurationScript>()!.Configure();
        var squad = o.Get<HeroSquadBehaviour>()!;
        squad.ForceRelocate(technician.Transform.Position.ToVector2());
        squad.unit = null; // she is already on the field
        squad.SpawnUnits();
        squad.AddUnit(technician, 0);
        squad.Init();
        player!.AddPriorityUnit(technician.Get<TargetableBehaviour>()!);
        if (GenericLogic.CreateSecondaryHeroPortrait(squad, Portrait, show: true) is { Exists: true } portrait) portrait.DisableRecallPermanently();
    }

    private void StopTimer()
    {
        timeTrigger.Enabled = false;
        if (timerView != null) timerView.StopTimer();
    }
}
