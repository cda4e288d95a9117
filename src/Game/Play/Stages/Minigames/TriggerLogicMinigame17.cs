using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// Two villages with a bridge between them. Gaar from barracks on the bridge don't belong to either village, and run to the one that is
/// attacked. Both villages thank the player for every attack that is beaten. The first to beat its last one marches over to help the other, where
/// all the rest of the enemies are going.
/// </summary>
public sealed class TriggerLogicMinigame17 : TriggerLogicMinigame
{
    [NameOf("sound")] private const string Drums = "NativeDrumsSound";
    [NameOf("object")] private const string Host = "Host", HostZone = "PatrolHost";
    [NameOf("text")] private const string Thanks = "MINIGAME_17_THANKS", OneIsSafe = "MINIGAME_17_ONE_IS_SAFE", HostGoesToOther = "MINIGAME_17_HOST";

    private const float Near = 420;
    private const float LookAgain = 1, DefeatDelay = 3, NoticeTime = 7; // seconds
    private const int Gift = 25; // energy from each village for an attack that is beaten
    private const int LastAttacks = 3; // one on each village, and the host

    public List<GaarVillage> villages = [];

    /// <summary>The site for barracks between the villages.</summary>
    public TowerHolderScript bridge = null!;

    /// <summary>The houses of each village.</summary>
    [Authored] private SceneObject _area1 = null!, _area2 = null!;

    private BarracksStructure? tent; // the barracks on the bridge
    private int thankedFor, lastBeaten; // attacks
    private Notification notice;

    /// <summary>Nobody on the left can be hurt from now on.</summary>
    public void ProtectArea1() => MakeUnitsInvulnerable(_area1.Transform);

    /// <summary>Nobody on the right can be hurt from now on.</summary>
    public void ProtectArea2() => MakeUnitsInvulnerable(_area2.Transform);

    [TriggerEventHandler("Left is safe")]
    public void OnLeftSafe(TriggerEvent beaten) => OnSafe(villages[0], ProtectArea1, villages[1]);

    [TriggerEventHandler("Right is safe")]
    public void OnRightSafe(TriggerEvent beaten) => OnSafe(villages[1], ProtectArea2, villages[0]);

    [TriggerEventHandler("Host is beaten")]
    public void OnHostBeaten(TriggerEvent beaten) => CountLast();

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
        if (primaryMission.GetObjective(0).CurrentProgress > thankedFor) Thank();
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

    private void Thank()
    {
        if (thankedFor++ == 0) BattleNotices.Tell(NotificationType.Energy, Thanks, "", NoticeTime, ref notice);
        foreach (var village in villages)
        {
            player!.GiveEnergyReward(Gift);
            player.SpawnEnergyReward(village.hall.Transform.Position.ToVector2(), Gift);
        }
    }

    private void OnSafe(GaarVillage safe, Action protect, GaarVillage other)
    {
        CountLast();
        if (lastBeaten > 1) return;
        protect();
        new AudioHandlerSoundGroup(Drums).Play();
        var fighters = new List<PatrolZoneAIActionBehaviour>();
        safe.fighters.GetAllInChildren(fighters);
        foreach (var fighter in fighters) fighter.SetPatrolZone(other.guard);
        SceneObject.Find(HostZone)!.Transform.Place(other.hall.Transform.Position);
        SceneObject.Find(Host)!.Get<TimeTrigger>()!.Enabled = true;
        BattleNotices.Tell(NotificationType.None, OneIsSafe, HostGoesToOther, NoticeTime, ref notice, place: other.hall.Object, isUrgent: true);
    }

    private void CountLast()
    {
        if (++lastBeaten < LastAttacks) return;
        primaryMission.MarkObjectiveDone(0);
        Work.Start(this, Cheering.Cheer(Players.PLAYER_2));
        GenericLogic.Victory();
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
