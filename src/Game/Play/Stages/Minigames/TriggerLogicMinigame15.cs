using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>Three mechas are lost. Their pilots hold out until a hero lands, and then until new mechas arrive.</summary>
public sealed class TriggerLogicMinigame15 : TriggerLogicMinigame
{
    [NameOf("object")] private const string Place1 = "Pilots1", Place2 = "Pilots2", Place3 = "Pilots3";

    [NameOf("text")] private const string Switches = "MINIGAME_15_SWITCHES", FirstShut = "MINIGAME_15_FIRST_SHUT", BothShut = "MINIGAME_15_BOTH_SHUT";
    [NameOf("text")] private const string SwitchAttacked = "MINIGAME_15_SWITCH_ATTACKED", HoldIt = "MINIGAME_15_HOLD_IT";
    [NameOf("text")] private const string DoorOpen = "MINIGAME_15_DOOR_OPEN", ThrowAgain = "MINIGAME_15_THROW_AGAIN";
    [NameOf("text")] private const string MechasAgain = "MINIGAME_15_MECHAS", OverseerRests = "MINIGAME_15_OVERSEER_RESTS";
    [NameOf("text")] private const string BaseAttacked = "NOTICE_HOME_ATTACKED_TITLE", BaseNeeded = "MINIGAME_15_BASE_NEEDED";

    private const float DropshipDelay = 0.1f, HudDelay = 0.5f, MechaDelay = 1, WarningTime = 4, BaseWarningAgain = 20; // seconds
    private const float Half = 0.5f;

    /// <summary>The mechas that the pilots at each place have lost.</summary>
    private static readonly (string Place, string Mecha)[] places = [(Place1, "MechaBrawler"), (Place2, "MechaFlamewalker"), (Place3, "MechaShellstorm")];

    /// <summary>The template of a squad of pilots.</summary>
    public Template pilots = null!;

    /// <summary>The switches of the doors, which machines want back.</summary>
    public ConsoleMark middle = null!, top = null!;

    /// <summary>Whoever wants the upper switch back comes from here.</summary>
    public Spawner factory = null!;

    /// <summary>Where the only base is.</summary>
    public CheckpointScript beacon = null!;

    /// <summary>For stories that follow the overseer's health, see <see cref="ConfigureVictoryTrigger"/>.</summary>
    public DamageTrigger? overseerVictoryDamageTrigger;

    private readonly List<(SquadBehaviour Squad, string Mecha)> stranded = [];
    private UnitGroupDefeatCondition pilotsFallen = null!;
    private Notification warning;
    private double nextBaseWarning;

    public void PlayCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "Combat1Peripherals");

    public void PlayHighCombatMusic() => PlaylistHandlerSoundGroup.PlayTransitionAndSong("TransitionToCombat1PeripheralsSound", "HighCombat1Peripherals");

    /// <summary>From now on, the mission is only lost when the hero has fallen too.</summary>
    public void CreateHero()
    {
        DeactivateDefeatCondition(pilotsFallen);
        customDefeatConditions.Add(new AllUnitLostDefeatCondition());
        AllowSendingHome(true);
        var hero = SpawnHero();
        if (hero != null) player!.LaunchDropship(hero, DropshipDelay);
        Work.Call(this, HudDelay, ShowHero);
    }

    /// <summary>A surviving pilot of each pair calls the mecha, and the other one joins in.</summary>
    public void EnableMechsForPilots()
    {
        var isAnyoneLeft = false;
        foreach (var (squad, mecha) in stranded)
        {
            if (FindPilot(squad) == null) continue;
            Work.Start(this, CallMecha(squad, mecha));
            player!.AddCommandPoints(); // each mecha brings its own command point, and uses it
            player.ConsumeSlots(1);
            isAnyoneLeft = true;
        }
        if (isAnyoneLeft) StageHint.Show(this, MechasAgain);
    }

    [TriggerEventHandler("Doors can be shut")]
    public void OnDoorsExplained(TriggerEvent begun) => StageHint.Show(this, Switches);

    /// <summary>The doors are beyond the edge of the screen.</summary>
    [TriggerEventHandler("One door shut")]
    public void OnOneDoorShut(TriggerEvent captured) => StageHint.Show(this, FirstShut);

    [TriggerEventHandler("Both doors shut")]
    public void OnBothDoorsShut(TriggerEvent captured) => StageHint.Show(this, BothShut);

    public void WarnOfMiddle() => Warn(middle);

    public void WarnOfTop()
    {
        if (factory != null && factory.IsAlive()) Warn(top);
    }

    public void TellOfOpenMiddle() => Tell(middle, DoorOpen, ThrowAgain);

    public void TellOfOpenTop() => Tell(top, DoorOpen, ThrowAgain);

    [TriggerEventHandler("Overseer rests")]
    public void OnOverseerRests(TriggerEvent beamed) => StageHint.Show(this, OverseerRests);

    public void ConfigureVictoryTrigger() => WatchOverseer(overseerVictoryDamageTrigger);

    /// <summary>Once the Overseer leaves, nothing can be lost.</summary>
    public void SaveEveryone() => SecureVictory();

    private static SceneObject? FindPilot(SquadBehaviour squad) => squad == null || !squad.Object.ActiveInScene ? null
        : squad.squadSlots.Find(static slot => slot.unit != null && slot.unit.Get<HealthBehaviour>()!.IsAlive())?.unit;

    /// <summary>If he falls before that, the other one calls it.</summary>
    private IEnumerator<Wait> CallMecha(SquadBehaviour squad, string mecha)
    {
        while (FindPilot(squad) is { Exists: true } pilot)
        {
            var call = pilot.Get<MechaPilotCallMechaActionBehaviour>()!;
            call.mechaSquadToCall = player!.GetSquadTemplate(mecha);
            call.Init(MechaDelay);
            call.abilityEnabled = true;
            yield return Wait.Until(() => FindPilot(squad) != pilot);
        }
    }

    protected override void AddDefeatConditions() { } // the pilots' own condition is used instead

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        AllowSendingHome(false); // pilots at home would neither fall nor hold out
        var units = new List<TargetableBehaviour>();
        foreach (var (place, mecha) in places)
        {
            var at = SceneObject.Find(place)!.Transform.Position.ToVector2();
            var squad = player!.SpawnSquad(at, pilots, at, doTeleportAnim: false, unitTemplate: null, showFeedback: false);
            if (squad == null) continue;
            stranded.Add((squad, mecha));
            units.AddRange(squad.squadSlots.Select(static slot => slot.unit!.Get<TargetableBehaviour>()!));
        }
        pilotsFallen = new UnitGroupDefeatCondition();
        pilotsFallen.Configure(units);
        customDefeatConditions.Add(pilotsFallen);
        beacon.RaiseControlPointStructureBuiltEvent.Add(WatchBase);
        CinematicHelperMethods.HideHeroHud();
        CinematicHelperMethods.HidePowersHud();
    }

    private void WatchBase(CheckpointScript point)
    {
        if (point.currentPlayer != Players.PLAYER_0) return;
        if (point.GetStructure() is not { Exists: true } structure || structure.Get<HealthBehaviour>() is not { } health) return;
        CreateDefeatConditionAlert(health, below: Half);
        health.EventDamageReceived.Add(WarnOfBase);
    }

    /// <summary>It can be lost within seconds, while the player looks after a switch or the hero.</summary>
    private void WarnOfBase(HealthBehaviour health, DamageData damage)
    {
        if (health.GetFactor() > Half || Time.Now < nextBaseWarning) return;
        nextBaseWarning = Time.Now + BaseWarningAgain;
        BattleNotices.Tell(NotificationType.BaseLost, BaseAttacked, BaseNeeded, WarningTime, ref warning, place: health.Object, isUrgent: true);
    }

    private void Warn(ConsoleMark console)
    {
        var ring = console.Get<CapturableScript>()!;
        if (ring.currentPlayer != Players.PLAYER_0) return; // its door is open anyway
        console.Warn();
        var middle = console.Transform.Position.ToVector2();
        var isGuarded = world!.GetPlayerUnits(Players.PLAYER_0).Exists(soldier => Utils.IsInRange(middle, soldier.GetPosition(), ring.range));
        if (!isGuarded) Tell(console, SwitchAttacked, HoldIt);
    }

    private void Tell(ConsoleMark console, string title, string text) =>
        BattleNotices.Tell(NotificationType.None, title, text, WarningTime, ref warning, place: console.Object, isUrgent: true);

    private static void ShowHero()
    {
        CinematicHelperMethods.ShowHeroHud();
        var powers = GameObjectExtensions.Find<HudAnimationScript>(UniqueGameObjects.POWERS_VIEW_ID);
        if (powers == null) return;
        powers.AnimationEnabled = true;
        powers.Show();
    }
}
