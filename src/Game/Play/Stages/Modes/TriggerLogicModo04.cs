using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>Four minutes at the crossroads of the fourth stage. The clock shows how much longer the point has to be held.</summary>
public sealed class TriggerLogicModo04 : TriggerLogicCampaign
{
    [NameOf("text")] private const string OneGoesOut = "MODE04_SPITTERBUGS", Fellswarms = "MODE04_FELLSWARMS", Flags = "MODE04_FLAGS";
    [NameOf("text")] private const string Empty = "MODE04_EMPTY", RunsBack = "MODE04_RUNS_BACK";
    [NameOf("text")] private const string LastStorm = "MODE04_LAST_STORM";
    [NameOf("text")] private const string Gunners = "MODE04_GUNNERS", Rangers = "MODE04_RANGERS", Snipers = "MODE04_SNIPERS", FetchThem = "MODE04_FETCH_THEM";
    [NameOf("text")] private const string Relief = "MODE04_RELIEF", TakeBack = "MODE04_TAKE_BACK";
    [NameOf("object")] private const string North = "Gunners landing", South = "Rangers landing", West = "Snipers landing", Near = "West neck";

    private const float NoticeTime = 7, LookAgain = 0.5f; // seconds
    private const float Patience = 6;                     // seconds until the swarm leaves an empty ring
    private const float FirstLook = 20;                   // more of them at the beginning
    private const float LandingSize = 120;
    private const int SmallSwarm = 22; // enemies

    public CapturableScript controlPoint = null!;

    /// <summary>Where most of the swarm goes: to the ring, or to whoever hides from it.</summary>
    public List<PatrolZoneBehaviourBase> swarm = [];

    /// <summary>Points to a squad that has landed, until it is in the ring.</summary>
    [Carries(typeof(BaseWarningScript))] public Template landedSign = null!;

    private readonly List<UnitScript> members = [];
    private float empty = -FirstLook; // seconds since somebody was in the ring
    private Notification notice, emptyNotice;

    public void ExplainSpitterbugs() => StageHint.Show(this, OneGoesOut);

    public void ExplainFlags() => StageHint.Show(this, Flags);

    public void ExplainFellswarms() => StageHint.Show(this, Fellswarms);

    public void AnnounceGunners() => Announce(Gunners, FetchThem, North);

    public void AnnounceRangers() => Announce(Rangers, FetchThem, South);

    public void AnnounceSnipers() => Announce(Snipers, FetchThem, West);

    public void AnnounceRelief() => Announce(Relief, TakeBack, Near);

    public void WarnOfLastStorm() => StageHint.Show(this, LastStorm);

    public bool IsRingEmpty => empty >= Patience;

    /// <summary>Otherwise nobody joins the hunt: players who come back need a chance.</summary>
    public bool IsSwarmSmall => world!.GetPlayerUnits(Players.PLAYER_1).Count(static enemy => enemy.targetType == TargetType.Unit) < SmallSwarm;

    protected override void CreateCustomStageLogic()
    {
        base.CreateCustomStageLogic();
        UniqueGameObjects.GetResourcesView()?.HideAll(); // the player can't deploy anyone here
        controlPoint.EventOnStartCapturing.Add(static point =>
        {
            UniqueGameObjects.GetTimerView()?.StartTimer(point.captureCooldown);
        });
        Work.Start(this, LeadSwarm());
        Work.Start(this, WatchClock());
    }

    /// <summary>Says that nobody is in the ring, as long as that is true.</summary>
    private IEnumerator<Wait> WatchClock()
    {
        for (var (held, isTold) = (0f, false); ; held = controlPoint.captureCooldown.current)
        {
            yield return Wait.Seconds(LookAgain);
            var runsBack = controlPoint.captureCooldown.current < held;
            if (runsBack == isTold) continue;
            isTold = runsBack;
            if (runsBack) BattleNotices.Tell(NotificationType.None, Empty, RunsBack, NoticeTime, ref emptyNotice, place: controlPoint.Object, isUrgent: true);
            else BattleNotices.Withdraw(emptyNotice);
        }
    }

    /// <summary>While nobody is in the ring, the swarm goes for the squad nearest to it. So hiding is no way out, but luring them away is.</summary>
    private IEnumerator<Wait> LeadSwarm()
    {
        for (; ; empty += LookAgain)
        {
            if (controlPoint.IsHeldBy(Players.PLAYER_0)) empty = 0;
            var prey = IsRingEmpty ? world!.GetSquads().Where(static squad => squad.HasLivingUnits()).MinBy(GetWayToRing) : null;
            foreach (var zone in swarm) zone.Transform.Place((prey == null ? controlPoint.Transform : prey.Transform).Position);
            yield return Wait.Seconds(LookAgain);
        }
    }

    private float GetWayToRing(SquadBehaviour squad) =>
        Vector2.Distance(squad.Transform.Position.ToVector2(), controlPoint.Transform.Position.ToVector2());

    /// <summary>A click on the banner shows where they are.</summary>
    private void Announce(string who, string whatToDo, string where)
    {
        var place = SceneObject.Find(where)!;
        BattleNotices.Tell(NotificationType.None, who, whatToDo, NoticeTime, ref notice, place: place, isUrgent: true);
        Work.Start(this, PointToLanded(place.Transform.Position.ToVector2()));
    }

    private IEnumerator<Wait> PointToLanded(Vector2 place)
    {
        SquadBehaviour? squad = null;
        var others = world!.GetSquads().ToList(); // may be there already
        while (squad == null)
        {
            yield return Wait.Seconds(LookAgain);
            squad = world.GetSquads().Find(landed => !others.Contains(landed) && landed.HasUnits()
                && Utils.IsInRange(landed.Transform.Position.ToVector2(), place, LandingSize));
        }
        if (PoolManager.Spawn(landedSign) is not { } spawned) yield break;
        var (sign, bar) = (spawned.Get<BaseWarningScript>()!, spawned.GetInChildren<HealthBarSpriteScaleLerperBehaviour>(includeInactive: true)!);
        sign.SetReferenceTransform(squad.Transform);
        while (world.GetSquads().Contains(squad) && GetWayToRing(squad) > controlPoint.range)
        {
            members.Clear();
            squad.CollectUnits(members);
            // The bar learns its full length when it is first shown
            if (sign.IsPointing) bar.SetProgress(members.Sum(static member => member.Get<HealthBehaviour>()!.GetFactor()) / squad.maxUnits);
            yield return Wait.Seconds(LookAgain);
        }
        sign.Release();
    }
}
