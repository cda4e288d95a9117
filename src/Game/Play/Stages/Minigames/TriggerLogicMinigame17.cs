using System.Diagnostics.CodeAnalysis;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// Two villages with a bridge between them. Gaar from barracks on the bridge don't belong to either village, and run to the one that is
/// attacked. Both villages thank the player for every attack that is beaten. Each tent that a village loses costs its barracks a warrior. As soon
/// as one village has beaten its last attack, all Gaar defend the other against the rest of the enemies, beside the player's hero.
/// </summary>
public sealed class TriggerLogicMinigame17 : TriggerLogicMinigame
{
    [NameOf("sound")] private const string Drums = "NativeDrumsSound";
    [NameOf("object")] private const string Host = "Host", HostZone = "PatrolHost";
    [NameOf("sprite")] private const string Tent = "icon_barracks";
    [NameOf("text")] private const string Thanks = "MINIGAME_17_THANKS", HostComes = "MINIGAME_17_HOST";
    [NameOf("text")] private const string LeftIsSafe = "MINIGAME_17_LEFT_IS_SAFE", RightIsSafe = "MINIGAME_17_RIGHT_IS_SAFE";
    [NameOf("text")] private const string LeftLostTent = "MINIGAME_17_LEFT_LOST_TENT", RightLostTent = "MINIGAME_17_RIGHT_LOST_TENT";
    [NameOf("text")] private const string FewerWarriors = "MINIGAME_17_FEWER_WARRIORS", WarriorsCant = "MINIGAME_17_WARRIORS_CANT";
    [NameOf("text")] private const string ComesToLeft = "MINIGAME_17_GEON_COMES_TO_LEFT", ComesToRight = "MINIGAME_17_GEON_COMES_TO_RIGHT";

    [NameOf("text")] private const string CallHome = "MINIGAME_17_CALL_HOME";

    private const float Near = 420, LongWalk = 900;
    private const float LookAgain = 1, DefeatDelay = 3, NoticeTime = 7; // seconds
    private const int Gift = 25; // energy from each village for an attack that is beaten
    private const int Few = 3; // enemies left of an attack that is nearly beaten
    private const float Longest = 40; // seconds from one attack to the next, even if it isn't
    private const int LastAttacks = 3; // one on each village, and the host
    [NameOf("pack")] private const string Breaker = "Breaker"; // the pack of a Geon enforcer who is out for tents

    public List<GaarVillage> villages = [];

    /// <summary>The clocks of the attacks, in order. Each of them starts when the attack before is nearly beaten.</summary>
    public List<TimeTrigger> attacks = [];

    /// <summary>Each stands before a portal, and counts the seconds until the next attack comes through it.</summary>
    public List<TimeTriggerAssaultWarningScript> flags = [];

    /// <summary>Points at a village that burns out of sight.</summary>
    [Carries(typeof(UnderAttackWarningScript))] public Template warningTemplate = null!;

    /// <summary>The site for barracks between the villages.</summary>
    public TowerHolderScript bridge = null!;

    /// <summary>The houses of each village.</summary>
    [Authored] private SceneObject _area1 = null!, _area2 = null!;

    private BarracksStructure? tent; // the barracks on the bridge
    private int thankedFor, lastBeaten; // attacks
    private bool hasExplainedBreaker;
    private Notification notice, lossNotice, breakerNotice;

    /// <summary>Nobody on the left can be hurt from now on.</summary>
    public void ProtectArea1() => MakeUnitsInvulnerable(_area1.Transform);

    /// <summary>Nobody on the right can be hurt from now on.</summary>
    public void ProtectArea2() => MakeUnitsInvulnerable(_area2.Transform);

    [TriggerEventHandler("Left is safe")]
    public void OnLeftSafe(TriggerEvent beaten) => OnSafe(LeftIsSafe, ProtectArea1, villages[0], villages[1]);

    [TriggerEventHandler("Right is safe")]
    public void OnRightSafe(TriggerEvent beaten) => OnSafe(RightIsSafe, ProtectArea2, villages[1], villages[0]);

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
            village.mark = MissionsManager.ShowObjectiveIndicator(village.hall.Object, primaryMission.GetCurrentObjective());
        }
        WatchHouses(_area1, villages[0]);
        WatchHouses(_area2, villages[1]);
        player!.EventTowerBuilt.Add(OnBarracksBuilt);
        bridge.EventTowerRemoved.Add((_, _) => tent = null); // the next barracks can be the same object, from the pool
        Work.Start(this, SendAttacks());
        Work.Start(this, SendNeighbours());
        Work.Start(this, ExplainCallingHome());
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

    /// <summary>One arrow is enough for a village.</summary>
    private void WatchHouses(SceneObject area, GaarVillage village)
    {
        var houses = new List<HealthBehaviour>();
        area.GetAllInChildren(houses);
        var warning = warningTemplate.Instantiate().Get<UnderAttackWarningScript>()!;
        foreach (var house in houses)
        {
            house.EventDamageReceived.Add((hit, _) =>
            {
                warning.SetHealth(hit, Tent);
                warning.Warn();
            });
            if (house != village.hall) house.EventDeath.Add(_ => OnTentLost(village));
        }
    }

    /// <summary>The largest barracks of the village won't replace one of its warriors.</summary>
    private void OnTentLost(GaarVillage village)
    {
        var all = new List<BarracksStructure>();
        SceneObject.FindAll(all);
        var warriors = all.Where(barracks => barracks != tent && barracks.patrolZone == village.guard)
            .Select(static barracks => barracks.unitsGroups[0]).MaxBy(static group => group.totalUnits);
        if (warriors is not { totalUnits: > 0 }) return;
        warriors.totalUnits--;
        var title = village == villages[0] ? LeftLostTent : RightLostTent;
        BattleNotices.Tell(NotificationType.BaseLost, title, FewerWarriors, NoticeTime, ref lossNotice, place: village.hall.Object);
    }

    /// <summary>Says where the player is needed, while there is still time to get there.</summary>
    private void AnnounceBreaker(PatrolZoneBehaviourBase zone)
    {
        var village = FindVillage(zone);
        var title = village == villages[0] ? ComesToLeft : ComesToRight;
        var advice = hasExplainedBreaker ? "" : WarriorsCant;
        hasExplainedBreaker = true;
        BattleNotices.Tell(NotificationType.None, title, advice, NoticeTime, ref breakerNotice, place: village.hall.Object, isUrgent: true);
    }

    private GaarVillage FindVillage(Component near) =>
        villages.MinBy(village => Vector3.Distance(village.hall.Transform.Position, near.Transform.Position))!;

    /// <summary>Everybody from barracks in a village defends its great tent.</summary>
    private void OnBarracksBuilt(BuildingSite site, SceneObject built)
    {
        var barracks = built.Get<BarracksStructure>()!;
        if (site == bridge) tent = barracks;
        else barracks.patrolZone = FindVillage(barracks).guard;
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

    private void OnSafe([NameOf("text")] string message, Action protect, GaarVillage safe, GaarVillage other)
    {
        CountLast();
        if (lastBeaten > 1) return;
        protect();
        new AudioHandlerSoundGroup(Drums).Play();
        if (safe.mark != null) safe.mark.Hide();
        Work.Start(this, HelpEachOther(safe, other));
        SceneObject.Find(HostZone)!.Transform.Place(other.hall.Transform.Position);
        SceneObject.Find(Host)!.Get<TimeTrigger>()!.Enabled = true;
        BattleNotices.Tell(NotificationType.None, message, HostComes, NoticeTime, ref notice, place: other.hall.Object, isUrgent: true);
    }

    private void CountLast()
    {
        if (++lastBeaten < LastAttacks) return;
        primaryMission.MarkObjectiveDone(0);
        Work.Start(this, Cheering.Cheer(Players.PLAYER_2));
        GenericLogic.Victory();
    }

    private IEnumerator<Wait> SendAttacks()
    {
        var waves = Get<StageWaves>()!;
        foreach (var clock in attacks)
        {
            var name = clock.Object.Name;
            clock.Enabled = true;
            foreach (var sending in waves.waves.Where(wave => wave.name == name).SelectMany(static wave => wave.sendings))
            {
                foreach (var gate in sending.spawners) flags.Find(flag => flag.gate!.Object == gate.Object)!.SetTrigger(clock);
                if (sending.orders.Contains(Breaker)) AnnounceBreaker(sending.to!);
            }
            if (clock == attacks[^2]) continue; // the last two come together
            while (waves.GetAttack(name) == null) yield return Wait.Seconds(LookAgain);
            for (var waited = 0f; waited < Longest && waves.GetAttack(name)!.CountLeft() > Few; waited += LookAgain)
                yield return Wait.Seconds(LookAgain);
        }
    }

    /// <summary>The Gaar of both villages and of all barracks defend the one that is attacked. If the hero is there, they stay with him.</summary>
    private IEnumerator<Wait> HelpEachOther(GaarVillage safe, GaarVillage attacked)
    {
        var (home, hall) = (safe.hall.Transform.Position, attacked.hall.Transform.Position);
        while (true)
        {
            var hero = player!.GetMainHeroSquad();
            var place = IsThere(hero) ? hero.Transform.Position : home;
            attacked.guard.Transform.Place(Vector3.Distance(place, hall) < Vector3.Distance(place, home) ? place : hall);
            foreach (var owner in (ReadOnlySpan<string>)[Players.PLAYER_0, Players.PLAYER_2])
                foreach (var unit in world!.GetPlayerUnits(owner))
                    if (unit.Get<PatrolZoneAIActionBehaviour>() is { } gaar && gaar.GetPatrolZone() != attacked.guard)
                        gaar.SetPatrolZone(attacked.guard);
            yield return Wait.Seconds(LookAgain);
        }
    }

    /// <summary>As soon as a village is attacked while the hero is in the other one.</summary>
    private IEnumerator<Wait> ExplainCallingHome()
    {
        while (player!.GetMainHeroSquad() is var hero && !IsThere(hero)
            || !villages.Exists(village => IsAttacked(village) && Vector3.Distance(hero.Transform.Position, village.hall.Transform.Position) > LongWalk))
            yield return Wait.Seconds(LookAgain);
        StageHint.Show(this, CallHome);
    }

    /// <summary>His squad stays where he fell, or where he was called home.</summary>
    private static bool IsThere([NotNullWhen(true)] HeroSquadBehaviour? hero) =>
        hero is { Exists: true, IsActiveAndEnabled: true } && hero.IsSelectable();

    private IEnumerator<Wait> SendNeighbours()
    {
        while (lastBeaten == 0)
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
            if (unit.NavMovementBehaviour != null && unit.IsAlive() && Utils.IsInRange(place, unit.GetPosition(), Near)) count++;
        return count;
    }
}
