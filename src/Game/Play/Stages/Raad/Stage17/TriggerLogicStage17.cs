using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The seventeenth stage: a gate, and a king with a horn. The story has the timeline, and this class has the operations that it calls.
/// </summary>
public sealed class TriggerLogicStage17 : TriggerLogicCampaign
{
    [NameOf("event")] private const string HornThawed = "Horn thawed", Boards = "Somebody boards";
    [NameOf("wave")] private const string ClansCome = "Clans", GateDefended = "Forecourt reached";
    [NameOf("text")] private const string Frozen = "STAGE_17_HORN_FROZEN", EmptyVehicles = "STAGE_17_VEHICLES";

    private const int GateGuards = 1; // the group of the units that are at the gate from the beginning

    // Seconds.
    private const float DefeatDelay = 3, RaadFallFrom = 2, RaadFallFor = 2.5f;

    /// <summary>Where the first squads appear, and where they march to.</summary>
    public SceneObject squad1SpawnPosition = null!, squad2SpawnPosition = null!, squad3SpawnPosition = null!;
    public SceneObject squad1MovePosition = null!, squad2MovePosition = null!, squad3MovePosition = null!;

    public EscortedWalkerScript king = null!;
    public KingsHornScript horn = null!;

    /// <summary>The gate, and the radius in which no Raad can be left.</summary>
    public SceneObject gate = null!;
    public float gateRange = 450;

    /// <summary>The zone where the gate's guards find vehicles.</summary>
    public PatrolZoneBehaviourBase vehicles = null!;

    /// <summary>The film with the horn.</summary>
    public SceneObject ending = null!;

    private readonly List<TargetableBehaviour> near = [];

    public void SpawnAndMoveSquads()
    {
        MarchIn(SquadType.ARMY_RANGER, squad1SpawnPosition, squad1MovePosition);
        MarchIn(SquadType.ARMY_RANGER, squad2SpawnPosition, squad2MovePosition);
        MarchIn(SquadType.MECHA_FLAMEWALKER, squad3SpawnPosition, squad3MovePosition);
    }

    public void PrepareKingForHorn() => horn.PrepareKingForHorn();

    public void BlowHorn() => horn.BlowHorn();

    public void OpenDoors() => horn.OpenDoors();

    /// <summary>Portals and empty vehicles don't count, but units that have yet to come out of a portal do.</summary>
    public bool IsGateClear()
    {
        if (Get<StageWaves>()!.GetAttack(GateDefended) is { IsSpawning: true }) return false;
        near.Clear();
        Utils.CollectTargetsInArea(Players.PLAYER_1, new TargetsFilter
        {
            areaCenter = gate.Transform.Position.ToVector2(),
            range = gateRange,
            targets = near,
            movementSpaceType = MovementSpaceType.All,
            targetType = TargetType.Unit,
        });
        return !near.Exists(static enemy => enemy.NavMovementBehaviour != null && enemy.IsAlive());
    }

    /// <summary>The guards have seen someone.</summary>
    public void SendGuardsToVehicles()
    {
        near.Clear();
        world!.CollectGroupUnits(GateGuards, near);
        foreach (var guard in near)
            guard.Get<PatrolZoneAIActionBehaviour>()?.SetPatrolZone(vehicles);
    }

    public void ThawHorn()
    {
        GenericLogic.ActivateTriggerByName(HornThawed);
        var time = SceneObject.Find(HornThawed)!.Get<TimeTrigger>()!.cooldown;
        UniqueGameObjects.GetTimerView()?.StartTimer(time);
        king.Say(Frozen);
        horn.ThawHorn(time.total);
    }

    /// <summary>The clans run past the king and beat the Raad.</summary>
    public void CallClans()
    {
        Get<StageWaves>()!.Send(ClansCome);
        GenericLogic.KillPlayerUnits(Players.PLAYER_1, RaadFallFrom, RaadFallFor);
    }

    [TriggerEventHandler(Boards)]
    public void OnSomebodyBoards(TriggerEvent boards) => StageHint.Show(this, EmptyVehicles);

    /// <summary>From now on, nothing can stop him from blowing the horn.</summary>
    [TriggerEventHandler(HornThawed)]
    public void OnHornThawed(TriggerEvent thawed)
    {
        if (!king.Get<HealthBehaviour>()!.IsAlive() || !SecureVictory(closeSpawners: false)) return; // the clans have yet to come
        UniqueGameObjects.GetTimerView()?.StopTimer();
        ending.SetActive(true);
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        var health = king.Get<HealthBehaviour>()!;
        CreateDefeatConditionAlert(health);
        CreateDefeatConditionForObject(health, DefeatDelay);
    }

    private static void MarchIn(SquadType type, SceneObject from, SceneObject to) =>
        GenericLogic.SpawnSquad(new SpawnUnitConfiguration(type, from.Transform.Position.ToVector2()) { rallyPoint = to.Transform.Position.ToVector2() });
}
