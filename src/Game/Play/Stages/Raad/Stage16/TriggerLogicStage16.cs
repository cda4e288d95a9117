using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The sixteenth stage: no squads can land, but the player can build Gaar barracks. The Gaar from the barracks at the bridges besiege the
/// machine in the middle. The story has everything else.
/// </summary>
public sealed class TriggerLogicStage16 : TriggerLogicCampaign
{
    [NameOf("object")] private const string Camp = "GaarCamp", CampZone = "Around the camp", Ship = "First ship to land";
    [NameOf("event")] private const string FirstTent = "First tent";
    [NameOf("text")] private const string WhereToLive = "STAGE_16_BRIDGES", OnTheirWay = "STAGE_16_ON_THEIR_WAY";

    private const float Groans = 0.1f; // plays each time the machine has lost this share of its health
    private const float CampLostDelay = 3, ShipRoom = 230, AtMachine = 350;

    public EnemyRaadEnergyExtractorController extractor = null!;

    /// <summary>The film at the beginning: the ship with the squads turns away.</summary>
    public SceneObject turnedAway = null!;

    public List<SiegeTent> tents = [];
    public List<RaadGate> gates = [];

    /// <summary>The packs get stronger with each tenth of its health that the machine has lost. The last one is used for the rest.</summary>
    [NameOf("pack")] public List<string> attackPacks = [];

    /// <summary>Seconds until the first attack, between two attacks, and between two attacks once the machine has lost half its health.</summary>
    public float firstPause = 2, pause = 38, shortPause = 30;

    private HealthBehaviour machine = null!;
    private float groanBelow = 1 - Groans;

    /// <summary>The share of its health that the machine has lost, from 0 to 1.</summary>
    private float Lost => 1 - machine.GetFactor();

    [TriggerEventHandler(FirstTent)]
    public void OnFirstTent(TriggerEvent pitched) => StageHint.Show(this, WhereToLive);

    /// <summary>A hero who is there before the Gaar hardly scratches it, and would wonder what he does wrong.</summary>
    [TriggerEventHandler("First hit")]
    public void OnFirstHit(TriggerEvent hit)
    {
        var besiegers = tents.FindAll(static tent => tent.siege != null && !tent.holder.IsEmpty);
        if (!besiegers.Exists(IsAtMachine)) StageHint.Show(this, besiegers.Count > 0 ? OnTheirWay : WhereToLive);
    }

    /// <summary>The machine is broken. No more enemies come, and the stage can't be lost anymore.</summary>
    public void EndAttacks()
    {
        SecureVictory();
        GenericLogic.KillAllLeftoverEnemies();
        CinematicHelperMethods.MovePlayerUnitsAwayFromPoint(SceneObject.Find(Ship)!.Transform.Position.ToVector2(), ShipRoom);
        SendGaarHome();
        Work.Start(this, Cheering.Cheer(Players.PLAYER_0));
    }

    /// <summary>They are in no squad, so nobody else sends them away from the ship's place. Those who are still on their way there turn back.</summary>
    private void SendGaarHome()
    {
        foreach (var tent in tents)
            if (tent.siege != null) tent.siege.Transform.Place(tent.holder.Transform.Position);
        foreach (var unit in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0))
            if (unit.Get<PatrolZoneAIActionBehaviour>() is { isActive: true } patrol) patrol.StopRunning();
    }

    /// <summary>The HUD comes after the film.</summary>
    protected override void InitialCinematic()
    {
        CinematicHelperMethods.HideHud(0);
        new StageCinematicStartDefault(this) { AnimateHud = false }.Play();
        turnedAway.Get<CinematicAnimatorScript>()!.EventCinematicEnd.Add(_ => InCinematicMode = false);
    }

    protected override void CreateMissions()
    {
        base.CreateMissions();
        player!.AddCommandPoints(-player.extraCommandPoint); // no squad can land
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        machine = extractor.Get<HealthBehaviour>()!;
        machine.EventDamageReceived.Add((_, _) => Groan());
        foreach (var tent in tents) tent.holder.EventTowerBuilt.Add((_, tower) => Settle(tower.Get<BarracksStructure>()!, tent.siege));
        var camp = SceneObject.Find(Camp)!.Get<HealthBehaviour>()!;
        CreateDefeatConditionAlert(camp);
        CreateDefeatConditionForObject(camp, CampLostDelay);
        UniqueGameObjects.GetGameHud()?.GetInChildren<ResourcesViewScript>(includeInactive: true)?.HideCommandPoints();
        Work.Start(this, Attack());
    }

    /// <summary>New barracks have a single warrior. The player can add more of the same kind, but other kinds aren't available here.</summary>
    private static void Settle(BarracksStructure tent, PatrolZoneBehaviourBase? siege)
    {
        for (var i = 0; i < tent.unitsGroups.Count; i++) tent.unitsGroups[i].totalUnits = i == 0 ? 1 : 0;
        if (siege != null) tent.patrolZone = siege;
    }

    private bool IsAtMachine(SiegeTent tent) => tent.holder.Tower!.Get<BarracksStructure>()!.unitsGroups.Exists(group =>
    {
        var place = machine.Transform.Position.ToVector2();
        for (var i = 0; i < group.units.Count; i++)
            if (group.units.Get(i) is { Exists: true } unit && Utils.IsInRange(unit.Transform.Position.ToVector2(), place, AtMachine)) return true;
        return false;
    });

    private void Groan()
    {
        if (machine.GetFactor() > groanBelow) return;
        while (groanBelow >= machine.GetFactor()) groanBelow -= Groans;
        extractor.Hit();
    }

    /// <summary>The gates attack in turn.</summary>
    private IEnumerator<Wait> Attack()
    {
        yield return Wait.Seconds(firstPause);
        for (var turn = 0; !HasWon; turn++)
        {
            Send(gates[turn % gates.Count], attackPacks[Math.Min(Math.Max(turn / 2, (int)(Lost * 10)), attackPacks.Count - 1)]);
            yield return Wait.Seconds(Lost < 0.5f ? pause : shortPause);
        }
    }

    /// <summary>Sends the pack to a random road with barracks. If there are none, the pack goes on to the camp.</summary>
    private void Send(RaadGate gate, string pack)
    {
        var targets = gate.roads.FindAll(static road => road.tent == null || !road.tent.IsEmpty);
        var road = targets.Count > 0 ? targets[Rng.Range(0, targets.Count)] : gate.roads[0];
        var zone = road.tent == null || road.tent.IsEmpty || road.zone == null ? CampZone : road.zone.Object.Name;
        SendPatrol(gate.portal.Object.Name, new SendPackParameter { pack = pack, pathId = road.path, patrolId = zone });
    }
}

/// <summary>A site for Gaar barracks, and the zone that their warriors besiege. If no zone is set, they guard the barracks.</summary>
public sealed class SiegeTent
{
    public TowerHolderScript holder = null!;
    public PatrolZoneBehaviourBase? siege;
}

/// <summary>A portal, and the roads that lead from it.</summary>
public sealed class RaadGate
{
    public Spawner portal = null!;
    public List<RaadRoad> roads = [];
}

public sealed class RaadRoad
{
    public int path;

    /// <summary>The site for barracks at the end of the road. If it isn't set, the road leads to the camp.</summary>
    public TowerHolderScript? tent;
    public PatrolZoneBehaviourBase? zone;
}
