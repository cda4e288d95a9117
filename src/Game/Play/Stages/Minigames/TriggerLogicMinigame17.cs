using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// Two villages with a bridge between them. Gaar from barracks on the bridge don't belong to either village, and run to the one that is
/// attacked. The first village to beat its last attack marches over to help the other.
/// </summary>
public sealed class TriggerLogicMinigame17 : TriggerLogicMinigame
{
    [NameOf("sound")] private const string Drums = "NativeDrumsSound";

    private const float Near = 420;
    private const float LookAgain = 1, DefeatDelay = 3; // seconds

    public List<GaarVillage> villages = [];

    /// <summary>The site for barracks between the villages.</summary>
    public TowerHolderScript bridge = null!;

    /// <summary>The houses of each village.</summary>
    [Authored] private SceneObject _area1 = null!, _area2 = null!;

    private BarracksStructure? tent; // the barracks on the bridge
    private bool isOneSafe;

    /// <summary>Nobody on the left can be hurt from now on.</summary>
    public void ProtectArea1() => MakeUnitsInvulnerable(_area1.Transform);

    /// <summary>Nobody on the right can be hurt from now on.</summary>
    public void ProtectArea2() => MakeUnitsInvulnerable(_area2.Transform);

    [TriggerEventHandler("Left is safe")]
    public void OnLeftSafe(TriggerEvent beaten) => OnSafe(villages[0], ProtectArea1, villages[1]);

    [TriggerEventHandler("Right is safe")]
    public void OnRightSafe(TriggerEvent beaten) => OnSafe(villages[1], ProtectArea2, villages[0]);

    protected override void Init()
    {
        base.Init();
        ShowAll();
    }

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        foreach (var village in villages)
        {
            CreateDefeatConditionAlert(village.hall);
            CreateDefeatConditionForObject(village.hall, DefeatDelay);
            MissionsManager.ShowObjectiveIndicator(village.hall.Object, primaryMission.GetCurrentObjective());
        }
        bridge.EventTowerBuilt.Add((_, built) => tent = built.Get<BarracksStructure>());
        Work.Start(this, SendNeighbours());
    }

    protected override void TriggerLogicUpdate()
    {
        base.TriggerLogicUpdate();
        CountAttacks(0);
    }

    /// <summary>No one can target or hurt these units anymore.</summary>
    private static void MakeUnitsInvulnerable(Transform area)
    {
        var units = new List<TargetableBehaviour>();
        area.Object.GetAllInChildren(units);
        foreach (var unit in units)
        {
            unit.CanBeTarget = false;
            if (unit.health != null) unit.health.invulnerable = true;
        }
    }

    private void OnSafe(GaarVillage safe, Action protect, GaarVillage other)
    {
        if (isOneSafe)
        {
            primaryMission.MarkObjectiveDone(0);
            Work.Start(this, Cheering.Cheer(Players.PLAYER_2));
            GenericLogic.Victory();
            return;
        }
        isOneSafe = true;
        protect();
        new AudioHandlerSoundGroup(Drums).Play();
        var fighters = new List<PatrolZoneAIActionBehaviour>();
        safe.fighters.GetAllInChildren(fighters);
        foreach (var fighter in fighters) fighter.SetPatrolZone(other.guard);
    }

    private IEnumerator<Wait> SendNeighbours()
    {
        while (true)
        {
            yield return Wait.Seconds(LookAgain);
            if (tent == null || villages.Exists(village => village.guard == tent.patrolZone && IsAttacked(village))) continue;
            if (villages.Where(IsAttacked).MinBy(village => CountPeople(Players.PLAYER_0, village)) is not { } village) continue;
            tent.patrolZone = village.guard;
            foreach (var group in tent.unitsGroups)
                for (var i = 0; i < group.units.Count; i++)
                    if (group.units.Get(i) is { Exists: true } neighbour) neighbour.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZone(village.guard);
        }
    }

    private bool IsAttacked(GaarVillage village) => CountPeople(Players.PLAYER_1, village) > 0;

    private int CountPeople(string player, GaarVillage village)
    {
        var (place, count) = (village.hall.Transform.Position.ToVector2(), 0);
        foreach (var unit in world!.GetQuadTree(player).Enumerator(Utils.BoundsFromRange(place, Near)))
            if (unit.NavMovementBehaviour != null && unit.IsAlive()) count++;
        return count;
    }
}
