using Quellmarch.Battlefield;
using Quellmarch.Enemies;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// The sixteenth stage: no squad can land, but the Gaar come out of the tents that the player pitches for them. Those at the bridges besiege the
/// machine in the middle. What else happens stands in the story.
/// </summary>
public sealed class TriggerLogicStage16 : TriggerLogicCampaign
{
    [NameOf("object")] private const string Camp = "GaarCamp", CampZone = "Around the camp", Ship = "First ship to land";
    [NameOf("event")] private const string FirstTent = "First tent";
    [NameOf("text")] private const string WhereToLive = "STAGE_16_BRIDGES";

    private const float Groans = 0.1f; // each time that the machine has lost so much of its health
    private const float CampLostDelay = 3, ShipRoom = 230;

    public EnemyRaadEnergyExtractorController extractor = null!;

    public List<SiegeTent> tents = [];
    public List<RaadGate> gates = [];

    /// <summary>They get stronger with each tenth that the machine has lost. The last one stands for all that follow.</summary>
    [NameOf("pack")] public List<string> attackPacks = [];

    /// <summary>Seconds until the first attack, from one to the next, and when the machine has lost half.</summary>
    public float firstPause = 2, pause = 38, shortPause = 30;

    private HealthBehaviour machine = null!; // from the start on
    private float groanBelow = 1 - Groans;

    /// <summary>From 0 to 1.</summary>
    private float Lost => 1 - machine.GetFactor();

    [TriggerEventHandler(FirstTent)]
    public void OnFirstTent(TriggerEvent pitched) => StageHint.Show(this, WhereToLive);

    /// <summary>The machine is broken: nobody else comes, and nothing can be lost any more.</summary>
    public void EndAttacks()
    {
        SecureVictory();
        GenericLogic.KillAllLeftoverEnemies();
        CinematicHelperMethods.MovePlayerUnitsAwayFromPoint(SceneObject.Find(Ship)!.Transform.Position.ToVector2(), ShipRoom);
        Work.Start(this, Cheering.Cheer(Players.PLAYER_0));
    }

    protected override void CreateMissions()
    {
        base.CreateMissions();
        player!.AddCommandPoints(-player.extraCommandPoint); // nobody can land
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
        if (UniqueGameObjects.GetGameHud() is var hud && hud != null && hud.GetInChildren<ResourcesViewScript>(includeInactive: true) is var resources
            && resources != null) resources.HideCommandPoints();
        Work.Start(this, Attack());
    }

    /// <summary>One warrior lives there. All others are asked in by the player, and nobody else has followed him here.</summary>
    private static void Settle(BarracksStructure tent, PatrolZoneBehaviourBase? siege)
    {
        for (var i = 0; i < tent.unitsGroups.Count; i++) tent.unitsGroups[i].totalUnits = i == 0 ? 1 : 0;
        if (siege != null) tent.patrolZone = siege;
    }

    private void Groan()
    {
        if (machine.GetFactor() > groanBelow) return;
        while (groanBelow >= machine.GetFactor()) groanBelow -= Groans;
        extractor.Hit();
    }

    /// <summary>The gates take turns.</summary>
    private IEnumerator<Wait> Attack()
    {
        yield return Wait.Seconds(firstPause);
        for (var turn = 0; !HasWon; turn++)
        {
            Send(gates[turn % gates.Count], attackPacks[Math.Min(Math.Max(turn / 2, (int)(Lost * 10)), attackPacks.Count - 1)]);
            yield return Wait.Seconds(Lost < 0.5f ? pause : shortPause);
        }
    }

    /// <summary>To a tent, and where there is none yet, on to the camp.</summary>
    private void Send(RaadGate gate, string pack)
    {
        var targets = gate.roads.FindAll(static road => road.tent == null || !road.tent.IsEmpty);
        var road = targets.Count > 0 ? targets[Rng.Range(0, targets.Count)] : gate.roads[0];
        var zone = road.tent == null || road.tent.IsEmpty || road.zone == null ? CampZone : road.zone.Object.Name;
        SendPatrol(gate.portal.Object.Name, new SendPackParameter { pack = pack, pathId = road.path, patrolId = zone });
    }
}

/// <summary>A tent's place, and what those who live there besiege. Without that they guard the tent.</summary>
public sealed class SiegeTent
{
    public TowerHolderScript holder = null!;
    public PatrolZoneBehaviourBase? siege;
}

/// <summary>A portal and the ways that lead from it.</summary>
public sealed class RaadGate
{
    public Spawner portal = null!;
    public List<RaadRoad> roads = [];
}

public sealed class RaadRoad
{
    public int path;

    /// <summary>At its end. Without one it leads to the camp.</summary>
    public TowerHolderScript? tent;
    public PatrolZoneBehaviourBase? zone;
}
