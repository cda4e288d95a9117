using Quellmarch.Battlefield;
using Quellmarch.Bosses;
using Quellmarch.Heroes;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>Records how long the fight against Karst takes at each of his places.</summary>
internal abstract class KarstPlayer : StagePlayer
{
    private readonly Dictionary<string, float> wounds = []; // the Rarozira's damage, by its cause
    private int position, deaths;
    private double begin, fightBegin;

    protected TriggerLogicStage21 Stage => (TriggerLogicStage21)TriggerLogic.Current!;
    protected RaadBossPositionScript Place => Stage.bossPositionsController.CurrentPlace!;

    protected override IEnumerator<Wait> Play()
    {
        Stage.Rarozira!.health!.EventDamageReceived.Add((_, hit) =>
        {
            var source = hit.Source is { } o ? o.Name : "something";
            wounds[source] = wounds.GetValueOrDefault(source) + hit.damage;
        });
        foreach (var place in Stage.bossPositionsController.Positions)
        {
            place.raadBoss.EventBossDeath.Add(() => NoteFight($"fell for time {++deaths}"));
            place.raadBoss.EventBossRespawn.Add(() => NoteFight("came back"));
        }
        while (true)
        {
            if (Stage.bossPositionsController.CurrentPosition > 0 && !Stage.InCinematicMode) Fight();
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    protected abstract void Fight();

    protected override void OnPhysicsStep()
    {
        if (fightBegin == 0 && !Stage.InCinematicMode) fightBegin = Time.Now;
        var current = GenericLogic.IsGameFinished ? 0 : Stage.bossPositionsController.CurrentPosition;
        if (current == position) return;
        if (position > 0) Note();
        (position, begin, fightBegin, deaths) = (current, Time.Now, 0, 0);
    }

    /// <summary>Counted from when the player may act.</summary>
    private void NoteFight(string what) => Notes.Add($"Karst {what} after {Time.Now - fightBegin:0} s");

    private void Note()
    {
        var health = Stage.Rarozira is { Exists: true } rarozira ? rarozira.health!.GetFactor() : 0;
        Notes.Add($"Place {position} took {TimeSpan.FromSeconds(Time.Now - begin):mm\\:ss}, he fell {deaths} times, the Rarozira has {health:P0} left");
        Notes.Add($"  she was hurt by {string.Join(", ", wounds.Select(static wound => $"{wound.Key} {wound.Value:0}"))}");
        wounds.Clear();
    }
}

/// <summary>
/// Divides the squads among the charges, and keeps the Rarozira behind them until the portal opens. All units avoid dangerous ground.
/// </summary>
[PlaysStage("karst", GameDifficulty.Normal, GameDifficulty.Easy)]
internal class KarstWinner : KarstPlayer
{
    private const float Hurt = 0.6f;
    private const float Pushed = 50; // farther than squads stand from their place because others are there
    private const float Loyalty = 100; // so much nearer another target has to be, to be better than the current one
    private const int Enough = 3; // squads for one target
    private const float Bowl = 700; // from the portal to the edge of its ground

    private static readonly Vector2 belowTarget = new(0, -60);

    private readonly KarstDangers dangers = new();
    private readonly Dictionary<TargetableBehaviour, int> targets = []; // how many squads can still help there

    public override bool Wins => true;

    // Relative to the portal: where the squads wait for the next charge, and where the Rarozira waits until it opens.
    protected virtual Vector2 Watch => new(0, -140);
    protected virtual Vector2 Rear => new(0, -380);

    protected override void Fight()
    {
        var portal = Place.portal.Transform.Position.ToVector2();
        dangers.Look();
        Deploy("ArmySniper", portal + Rear);
        CallHero(portal + Watch);
        UsePowersOnCrowds(crowd: 1);
        targets.Clear();
        foreach (var charge in FindAll<RaadBossPowerBaseScript>()) targets[charge] = Enough;
        if (FindThreat() is { Exists: true } threat) targets[threat] = Enough;
        var lighters = FindLighters();
        foreach (var squad in Squads)
        {
            if (squad.IsTeleporting || !squad.IsSelectable()) continue;
            if (squad is RaroziraSquadBehaviour) Lead(squad, portal);
            else if (lighters.TryGetValue(squad, out var fire)) SendSafely(squad, fire);
            else if (Choose(squad) is { Exists: true } target) AttackSafely(squad, target);
            else SendSafely(squad, portal + Watch);
        }
    }

    /// <summary>The nearest squad for each fire that has to be lit, and where it is.</summary>
    private Dictionary<SquadBehaviour, Vector2> FindLighters()
    {
        var fires = new List<SignalFire>();
        SceneObject.FindAll(fires);
        var lighters = new Dictionary<SquadBehaviour, Vector2>();
        foreach (var fire in fires.Where(static fire => fire is { IsNeeded: true, IsBurning: false }))
        {
            var place = fire.Transform.Position.ToVector2();
            var free = Squads.Where(squad =>
                squad is not RaroziraSquadBehaviour && squad.IsSelectable() && !squad.IsTeleporting && !lighters.ContainsKey(squad));
            if (free.MinBy(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), place)) is { Exists: true } lighter) lighters[lighter] = place;
        }
        return lighters;
    }

    private void Lead(SquadBehaviour rarozira, Vector2 portal)
    {
        var isOpen = Place.raadBoss.portalRaroziraRegion.ActiveSelf;
        if (isOpen && !dangers.AreBombsFalling) Send(rarozira, portal); // also through fire
        else if (isOpen) SendSafely(rarozira, portal);
        else if (Stage.Rarozira!.health!.GetFactor() < Hurt && FindKit(portal) is { } kit) SendSafely(rarozira, kit);
        else SendSafely(rarozira, portal + Rear);
    }

    /// <summary>Others can still lie where he fell before, and nobody can walk back there.</summary>
    private static Vector2? FindKit(Vector2 portal)
    {
        var kits = new List<RaadBossHealthPickup>();
        SceneObject.FindAll(kits);
        var here = kits.Find(kit => Vector2.Distance(kit.Transform.Position.ToVector2(), portal) < Bowl);
        return here == null ? null : here.Transform.Position.ToVector2();
    }

    private static IEnumerable<TargetableBehaviour> FindAll<T>() where T : Component
    {
        var found = new List<T>();
        SceneObject.FindAll(found);
        return found.Select(static one => one.Get<TargetableBehaviour>()!).Where(static target => target != null && target.IsTargetable());
    }

    /// <summary>What is nearest to the Rarozira: a spark that creeps after her, or an enemy from the small portals.</summary>
    private TargetableBehaviour? FindThreat()
    {
        var rarozira = Stage.Rarozira!.GetPosition();
        var intruders = FindAll<NavMovementBehaviour>().Where(static unit => unit.playerName == Players.PLAYER_1);
        return intruders.Concat(FindAll<RaadBossPowerSparkProjectileController>())
            .MinBy(threat => Vector2.Distance(threat.GetPosition(), rarozira));
    }

    private TargetableBehaviour? Choose(SquadBehaviour squad)
    {
        var here = squad.Transform.Position.ToVector2();
        var best = targets.Keys.Where(target => targets[target] > 0 && squad.CanReach(target))
            .MinBy(target => Vector2.Distance(target.GetPosition(), here) - (squad.Order.Target == target ? Loyalty : 0));
        if (best != null) targets[best]--;
        return best;
    }

    /// <summary>Without this order, soldiers would shoot at Karst, who is nearer.</summary>
    private void AttackSafely(SquadBehaviour squad, TargetableBehaviour target)
    {
        var here = squad.Transform.Position.ToVector2();
        var place = Utils.IsInRange(here, target.GetPosition(), squad.GetEffectiveRange()) ? here : target.GetPosition() + belowTarget;
        if (dangers.FindSafe(squad, place) is var safe && safe != place) Send(squad, safe);
        else if (squad.Order.Target != target) Attack(squad, target);
    }

    private void SendSafely(SquadBehaviour squad, Vector2 place) => Send(squad, dangers.FindSafe(squad, place));

    /// <summary>Also sends back those that Karst has pushed away.</summary>
    private void Send(SquadBehaviour squad, Vector2 place)
    {
        if (IsHeldUp(squad, place, Pushed) || Vector2.Distance(PostOf(squad), place) > 10) squad.ChangeSquadPosition(place, showFeedback: false);
    }
}

/// <summary>In the second arena, it first leads the squads halfway around the shaft. In the third, the Rarozira stays with them.</summary>
[PlaysStage("Stage21", GameDifficulty.Normal, GameDifficulty.Easy)]
internal class Stage21Winner : KarstWinner
{
    protected override Vector2 Watch => Place.portalNumber == 2 ? new Vector2(-110, -110) : base.Watch;
    protected override Vector2 Rear => Place.portalNumber switch { 2 => new(-255, -370), 3 => new(0, -320), _ => base.Rear };
}

/// <summary>
/// Runs to Karst's feet with the whole army while he still talks, and shoots him from there. With <c>--upgraded</c>, nobody is faster, so this
/// player shows whether each place lasts long enough.
/// </summary>
[PlaysStage("Stage21", GameDifficulty.Normal, Order = 1)]
internal sealed class Stage21Stormer : Stage21Winner
{
    protected override Vector2 Watch => new(0, -85);
    protected override Vector2 Rear => new(0, -200);
}

/// <summary>Leaves all units where they came in.</summary>
[PlaysStage("Stage21", GameDifficulty.Normal)]
[PlaysStage("karst", GameDifficulty.Normal)]
internal sealed class KarstOnlooker : KarstPlayer
{
    public override bool Wins => false;

    protected override void Fight() { }
}
