using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Stages;

// The Ambassadress. She waits in her prison, inactive until someone is near. Once she is free, the player leads her like a hero.
public sealed partial class TriggerLogicStage6
{
    [NameOf("object")] private const string Lady = "Ambassadress", Prison = "CapturableAmbassadress", PrisonRefinery = "Checkpoint0";

    private const string Portrait = "hero_special_ambassadress";
    private const float DefeatDelay = 3; // seconds

    public Template ambassadressSquadTemplate = null!;

    /// <summary>Events that can only happen before she is free, and events that can only happen afterward.</summary>
    public List<TriggerEvent> eventsUntilRescue = [], eventsAfterRescue = [];

    private UnitScript ambassadress = null!;
    private AmbassadressSquadBehaviour squad = null!;
    private CapturableScript capturableAmbassadress = null!, capturableAmbassadressCheckpoint = null!;
    private HeroPortrait? ambassadressPortrait;
    private bool isAwake, ambassadresLiberated;

    /// <summary>Someone has come close. From now on, she can be hurt.</summary>
    [TriggerEventHandler("ActivateAmbassadressVisionTrigger")]
    public void OnAmbassadressFound(TriggerEvent found) => Awake();

    public bool WasTriggeredByAmbassadress(TriggerEvent heard) =>
        heard.GetCurrentTrigger() is { Exists: true } cause && cause.GetActivatorObject() == ambassadress.Object;

    private void PrepareAmbassadress()
    {
        var lady = SceneObject.Find(Lady)!;
        var health = lady.Get<HealthBehaviour>()!;
        CreateDefeatConditionAlert(health);
        CreateDefeatConditionForObject(health, DefeatDelay);
        health.EventDamageReceived.Add((_, _) => CallIfAlone());
        ambassadress = lady.Get<UnitScript>()!;
        ambassadress.CanCapture = false;

        var o = ambassadressSquadTemplate.Instantiate();
        o.Name = "AmbassadressSquad";
        squad = o.Get<AmbassadressSquadBehaviour>()!;
        o.Get<GameSettingsConfigurationScript>()!.Configure();
        squad.ForceRelocate(lady.Transform.Position.ToVector2());
        squad.unit = null; // she is already on the field
        squad.SpawnUnits();
        squad.AddUnit(lady, 0);
        squad.Init();
        player!.AddPriorityUnit(lady.Get<TargetableBehaviour>()!);
        squad.SetActive(false);
        ambassadressPortrait = GenericLogic.CreateSecondaryHeroPortrait(squad, Portrait, show: false);
        if (ambassadressPortrait != null) ambassadressPortrait.DisableRecallPermanently();
        foreach (var later in eventsAfterRescue) later.DisableTrigger();
    }

    private void PrepareRescue()
    {
        capturableAmbassadress = SceneObject.Find(Prison)!.Get<CapturableScript>()!;
        capturableAmbassadress.Transform.Place(ambassadress.Transform.Position);
        capturableAmbassadressCheckpoint = SceneObject.Find(PrisonRefinery)!.Get<CapturableScript>()!;
        capturableAmbassadress.EventOnCaptured.Add(HandleAmbassadredCaptured);
        capturableAmbassadressCheckpoint.EventOnCaptured.Add(HandleAmbassadredCaptured);
    }

    private void Awake()
    {
        if (isAwake) return;
        isAwake = true;
        squad.SetActive(true);
        squad.SetSelectable(false);
    }

    private void HandleAmbassadredCaptured(CapturableScript taken)
    {
        if (ambassadresLiberated || taken.GetCurrentPlayer() != Players.PLAYER_0) return;
        Awake();
        ambassadresLiberated = ambassadress.CanCapture = true;
        squad.SetSelectable(true);
        primaryMission.MarkObjectiveDone(objectiveRescueAmbassadress);
        foreach (var earlier in eventsUntilRescue) earlier.DisableTrigger();
        foreach (var later in eventsAfterRescue) later.EnableTrigger();
        ambassadress.Get<AmbassadressBehaviour>()!.PlayCapturedTaunt();
        ShowPortrait();
        Say(TakeMeAlong, AdviceTime);
        MarkShip(objectiveEscortAmbassadress);
        SettleOnRoad();
        DropFirstStone();
        LeadThroughNeck();
        capturableAmbassadress.EventOnCaptured.Remove(HandleAmbassadredCaptured);
        capturableAmbassadressCheckpoint.EventOnCaptured.Remove(HandleAmbassadredCaptured);
        capturableAmbassadress.Capture(Players.PLAYER_0);
        capturableAmbassadress.SetCapturable(false);
    }

    private void ShowPortrait()
    {
        if (ambassadressPortrait == null) return;
        GenericLogic.ShowSecondaryHeroPortrait(ambassadressPortrait);
        UniqueGameObjects.GetGameHud()?.AddElement(ambassadressPortrait.Object);
    }
}
