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
/// Destroys the charges, and keeps the Rarozira behind the squads until the portal opens. All units avoid dangerous ground.
/// </summary>
[PlaysStage("karst", GameDifficulty.Normal, GameDifficulty.Easy)]
internal class KarstWinner : KarstPlayer
{
    private const float Hurt = 0.6f, WellInRange = 0.9f;
    private const int MostGuards = 2; // so many squads turn around when others come out of the small portals
    private const int EnoughForCharge = 3; // squads; the others go on shooting Karst
    private const float Pushed = 190; // this far from their places, squads no longer reach him

    private static readonly Vector2 belowTarget = new(0, -60);

    private readonly KarstDangers dangers = new();
    private readonly Dictionary<TargetableBehaviour, int> sentTo = []; // how many squads

    public override bool Wins => true;

    // Relative to the portal: where the squads wait for the next charge, and where the Rarozira waits until it opens.
    protected virtual Vector2 Watch => new(0, -140);
    protected virtual Vector2 Rear => new(0, -380);

    protected override void Fight()
    {
        var portal = Place.portal.Transform.Position.ToVector2();
        var charges = FindCharges();
        if (charges.Count > 0 && !charges.Exists(Player.IsManualTarget)) Player.ToggleManualTarget(charges[0]);
        charges.RemoveAll(charge => !charge.isAutotargetable && !Player.IsManualTarget(charge)); // orbs are only attacked if they are marked
        dangers.Look();
        Deploy("ArmySniper", portal + Rear);
        CallHero(portal + Watch);
        UsePowersOnCrowds(crowd: 1);
        var intruders = FindIntruders();
        var guards = Math.Min(intruders.Count, MostGuards);
        sentTo.Clear();
        foreach (var squad in Squads)
        {
            if (squad.IsTeleporting || !squad.IsSelectable()) continue;
            if (squad is RaroziraSquadBehaviour) Lead(squad, portal);
            else Attack(squad, guards-- > 0 ? intruders : charges, portal + Watch);
        }
    }

    private void Lead(SquadBehaviour rarozira, Vector2 portal)
    {
        if (Place.raadBoss.portalRaroziraRegion.ActiveSelf && !dangers.AreBombsFalling) Send(rarozira, portal);
        else if (Stage.Rarozira!.health!.GetFactor() < Hurt && SceneObject.FindFirst<RaadBossHealthPickup>() is { } kit)
            SendSafely(rarozira, kit.Transform.Position.ToVector2());
        else SendSafely(rarozira, portal + Rear);
    }

    /// <summary>The enemies that have come out of the small portals, starting with the one nearest to the Rarozira.</summary>
    private List<TargetableBehaviour> FindIntruders()
    {
        var rarozira = Stage.Rarozira!.GetPosition();
        return [.. World.GetPlayerUnits(Players.PLAYER_1).Where(static enemy => enemy.IsAlive() && enemy.Get<NavMovementBehaviour>() != null)
            .OrderBy(enemy => Vector2.Distance(enemy.GetPosition(), rarozira))];
    }

    private static List<TargetableBehaviour> FindCharges()
    {
        var charges = new List<RaadBossPowerBaseScript>();
        SceneObject.FindAll(charges);
        return [.. charges.Select(static charge => charge.Get<TargetableBehaviour>()!).Where(static target => target != null && target.IsTargetable())];
    }

    /// <summary>Only a few squads go for each target. They stop when it is in range, because they only shoot while they stand.</summary>
    private void Attack(SquadBehaviour squad, List<TargetableBehaviour> targets, Vector2 watch)
    {
        var here = squad.Transform.Position.ToVector2();
        var nearest = targets.Where(target => sentTo.GetValueOrDefault(target) < EnoughForCharge).MinBy(target => Vector2.Distance(target.GetPosition(), here));
        if (nearest != null) sentTo[nearest] = sentTo.GetValueOrDefault(nearest) + 1;
        if (nearest == null) SendSafely(squad, watch);
        else if (!Utils.IsInRange(here, nearest.GetPosition(), squad.GetEffectiveRange() * WellInRange) || dangers.FindSafe(here, here) != here)
            SendSafely(squad, nearest.GetPosition() + belowTarget);
        else if (squad.IsMoving()) squad.StopSquad();
    }

    private void SendSafely(SquadBehaviour squad, Vector2 place) => Send(squad, dangers.FindSafe(squad.Transform.Position.ToVector2(), place));

    /// <summary>Also sends back those that Karst has pushed away.</summary>
    private static void Send(SquadBehaviour squad, Vector2 place)
    {
        var isAway = !squad.IsMoving() && Vector2.Distance(squad.Transform.Position.ToVector2(), place) > Pushed;
        if (isAway || Vector2.Distance(squad.rallyPoint, place) > 10) squad.ChangeSquadPosition(place, showFeedback: false);
    }
}

/// <summary>In the second arena, it first leads the squads halfway around the shaft. In the third, the Rarozira stays with them.</summary>
[PlaysStage("Stage21", GameDifficulty.Normal, GameDifficulty.Easy)]
internal class Stage21Winner : KarstWinner
{
    protected override Vector2 Watch => Place.portalNumber == 2 ? new Vector2(-200, -130) : base.Watch;
    protected override Vector2 Rear => Place.portalNumber switch { 2 => new(-255, -370), 3 => new(0, -220), _ => base.Rear };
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
