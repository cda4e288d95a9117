/*
 * Samples the world's units every half second and keeps since when they have been stuck or idle.
 * Look has to be called more often than that, because between samples it still resets the idle
 * time of guns that have a target. Cases that last too long go through Find, which merges equal
 * descriptions into one entry. The notes get nothing until End writes these entries out.
 */
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Ground;
using Quellmarch.Scripting;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>
/// Records units that want to go somewhere and get no farther, units that stand where they can't leave, and soldiers who don't shoot although
/// they could.
/// </summary>
internal sealed class IdleWatch(List<string> notes)
{
    private const double LookAgain = 0.5, LongStuck = 20, LongIdle = 5; // seconds
    private const float SamePlace = 12, Tolerance = 0.1f; // game units; mesh units

    /// <summary>
    /// Place and Since belong to the first look of a stay, Seen to the latest one.
    /// </summary>
    private readonly Dictionary<TargetableBehaviour, (Vector2 Place, double Since, double Seen)> stuck = [];
    private readonly Dictionary<RangeAttackBehaviour, double> idle = []; // since when
    /// <summary>
    /// Began is the clock at the first report, when the trouble has already lasted longer than
    /// LongStuck or LongIdle.
    /// </summary>
    private readonly Dictionary<string, (string Began, Vector2 Place, int Units, double Longest)> found = [];
    private readonly List<TargetableBehaviour> units = [];
    private double next;

    public void Look()
    {
        foreach (var attack in idle.Keys)
            if (attack.HasTarget() || !attack.IsActiveAndEnabled) idle[attack] = Time.Now; // a weak enemy can die between two looks
        if (Time.Now < next) return;
        next = Time.Now + LookAgain;
        // Also true without any trigger logic. If idle weren't cleared, the seconds of a cutscene
        // would count as idle time.
        if (TriggerLogic.Current is not { InCinematicMode: false })
        {
            stuck.Clear();
            idle.Clear();
            return;
        }
        units.Clear();
        UniqueGameObjects.GetWorld()!.CollectAllUnits(units);
        foreach (var unit in units)
        {
            if (unit.targetType != TargetType.Unit || !unit.IsAlive()) continue;
            LookWhetherStuck(unit);
            if (unit.playerName == Players.PLAYER_0) LookWhetherIdle(unit);
        }
    }

    public void End()
    {
        foreach (var (what, (began, place, count, longest)) in found)
            notes.Add($"{began} {what}, at {place.X:0}, {place.Y:0}, for {longest:0} s{(count > 1 ? $"; {count} times" : "")}");
    }

    private void LookWhetherStuck(TargetableBehaviour unit)
    {
        var place = unit.GetPosition();
        var order = unit.Get<ChangeRallyPointBehaviourBase>();
        var isOrdered = order != null && (order.IsRunning() || order.RallyPointRequested);
        var isOnGround = unit.movementSpaceType != MovementSpaceType.Ground || SceneGround.Current.Sample(place, Tolerance, AreaMask.Walkable, out _);
        var wants = isOrdered || unit.NavMovementBehaviour is { Exists: true } movement && movement.IsMoving();
        var isFine = unit.NavMovementBehaviour == null || !wants && isOnGround;
        // The distance is measured from where the stay began, so a unit that creeps 5 units a look
        // starts a new stay at the third look, at 15. Not being seen for a second also starts a
        // new one.
        var isSame = stuck.TryGetValue(unit, out var first) && Time.Now - first.Seen < 2 * LookAgain && Vector2.Distance(first.Place, place) < SamePlace;
        stuck[unit] = !isFine && isSame ? first with { Seen = Time.Now } : (place, Time.Now, Time.Now);
        if (isFine || !isSame) return;
        var since = Time.Now - first.Since;
        if (since > LongStuck) Find($"{unit.Object.Name} {(isOnGround ? "gets no farther" : "stands off the ground")} ({Doing(unit)})", place, since, LongStuck);
    }

    private void LookWhetherIdle(TargetableBehaviour unit)
    {
        var attack = unit.Get<RangeAttackBehaviour>();
        var action = unit.Get<ActionsBehaviour>()?.RunningAction;
        var isBusy = attack == null || !attack.IsActiveAndEnabled || attack.HasTarget()
            || action != null && action is not (IdleBehaviour or ReloadAttackBehaviour);
        var enemy = isBusy ? null : attack!.FindBestTarget(attack.GetRange(), attack.GetRangeCenter());
        if (attack == null) return;
        // Each look that finds no enemy in range restarts the time, so it counts for enemies in
        // general, not for the one named in the note.
        if (enemy == null || !idle.TryGetValue(attack, out var since))
        {
            idle[attack] = Time.Now;
            return;
        }
        var time = Time.Now - since;
        if (time > LongIdle) Find($"{unit.Object.Name} doesn't shoot at {enemy.Object.Name} ({Doing(unit)})", unit.GetPosition(), time, LongIdle);
    }

    private static string Doing(TargetableBehaviour unit)
    {
        var action = unit.Get<ActionsBehaviour>()?.RunningAction;
        return action == null ? "does nothing" : action.GetType().Name;
    }

    private void Find(string what, Vector2 place, double time, double since)
    {
        var (began, first, count, longest) = found.GetValueOrDefault(what, (StoryRecord.Clock, place, 0, 0));
        // Only a report soon after the limit adds to the count, or a long case would add one at
        // every look: with a limit of 20 s, 20.5 adds one and 21 doesn't. If the description
        // changes later than that, the new entry can stay at 0, and End shows no count.
        found[what] = (began, first, time < since + LookAgain + 0.1 ? count + 1 : count, Math.Max(longest, time));
    }
}
