using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>
/// For members of a squad with melee attacks. They search around the squad's destination, and help nearby squads that are shot at from
/// farther away, but follow nobody onto a trap or through a closed barrier. After being idle for a while, they return to the formation.
/// </summary>
public sealed class ChaseTargetActionScriptMeleeUnits : ChaseTargetActionScript, TargetSearcherValidator
{
    private const float Neighborhood = 200;
    private const float Beside = 70; // some steps aside

    private static readonly Range helpRange = new() { maxRange = 320 }; // most enemies shoot from 200 to 300

    /// <summary>False for somebody who stays where she was sent until the player sends her against an enemy.</summary>
    public bool chasesByItself = true;

    private readonly Accumulator recoverFormationTime = new() { total = 3 };
    private TargetSearcherValidator? attackValidator;
    private bool recoveringFormation;

    public bool IsRecoveringFormation => recoveringFormation;

    public override Vector2 GetRangeCenter()
    {
        var squad = Squad;
        return squad != null ? squad.rallyPoint : base.GetRangeCenter();
    }

    /// <summary>Returns false if the unit can't go there.</summary>
    public bool SetFormationPosition() => Exists(movement) && Exists(squadMember) && movement.SetDestination(squadMember.GetFormationPosition());

    public override void RunPassive()
    {
        base.RunPassive();
        recoverFormationTime.Increase(Time.Delta);
        if (Exists(actions) && actions.HasActionRunning()) recoverFormationTime.Deplete();
    }

    public override bool Run()
    {
        if (base.Run()) return true;
        if (recoveringFormation)
        {
            if (Exists(movement) && movement.Move()) return true;
            StopRunning();
            return false;
        }
        if (!recoverFormationTime.IsFull() || attackTarget.HasTarget() || Squad == null || squadMember!.IsInFormation()) return false;
        if (HasSteppedAside())
        {
            recoverFormationTime.Deplete();
            return false;
        }
        return recoveringFormation = SetFormationPosition();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        recoveringFormation = false;
    }

    public bool IsValidTarget(TargetableBehaviour target) =>
        (attackValidator == null || attackValidator.IsValidTarget(target)) && (myTargetable == null || myTargetable.CanLeapTo(target.GetPosition()));

    /// <summary>Somebody nearby whom the player has chosen and to whom the unit can go.</summary>
    public TargetableBehaviour? FindChosenTarget() => Exists(rangeAttack) ? Search(static chase => chase.FindChosen()) : null;

    /// <summary>Whether the unit goes to somebody whom the player has marked.</summary>
    public bool GoesTo(TargetableBehaviour marked) => chasesByItself && Exists(rangeAttack) && Search(chase => chase.IsNear(marked) ? marked : null) != null;

    protected override TargetableBehaviour? SearchTarget() => Search(static chase => chase.FindTargetOrAttacker());

    /// <summary>The attack itself also hits enemies on a trap, if they are in reach.</summary>
    private TargetableBehaviour? Search(Func<ChaseTargetActionScriptMeleeUnits, TargetableBehaviour?> find)
    {
        var search = rangeAttack!.TargetSearcherParams;
        (attackValidator, search.validator) = (search.validator, this);
        var target = find(this);
        search.validator = attackValidator;
        return target;
    }

    /// <summary>Somebody else rests in its place, for whom it would have to step aside again and again.</summary>
    private bool HasSteppedAside() => myTargetable != null && squadMember!.GetFormationPosition() is var place
        && Vector2.Distance(myTargetable.GetPosition(), place) < Beside && myTargetable.RelocateOverlapping is { Exists: true } room && room.IsCrowded(place);

    private TargetableBehaviour? FindTargetOrAttacker()
    {
        var target = chasesByItself ? base.SearchTarget() : null;
        if (target == null) target = FindChosen();
        if (target != null || !chasesByItself) return target;
        return Squad is { Order.IsToStay: false, world: { Exists: true } world } squad ? FindAttacker(world, squad.rallyPoint) : null;
    }

    /// <summary>Finds an enemy that the player has chosen. The squad leaves its destination for him, so he is searched around the squad.</summary>
    private TargetableBehaviour? FindChosen()
    {
        if (myTargetable == null || myTargetable.GetPlayerController() is not { Exists: true } player) return null;
        if (IsNear(myTargetable.ManualTargetMove)) return myTargetable.ManualTargetMove;
        if (!chasesByItself) return null;
        foreach (var marked in player.GetManualTargets())
            if (IsNear(marked)) return marked;
        return null;
    }

    private bool IsNear(TargetableBehaviour? enemy) =>
        enemy != null && Squad is { Exists: true } squad && rangeAttack!.ValidateTarget(GetRange(), squad.Transform.Position.ToVector2(), enemy);

    /// <summary>Keeps the current one, because several can attack in turn.</summary>
    private TargetableBehaviour? FindAttacker(World world, Vector2 place)
    {
        TargetableBehaviour? found = null;
        var current = attackTarget.GetTarget();
        foreach (var squad in world.GetSquads())
        {
            var attacker = squad.Attacker;
            if (attacker == null || !Utils.IsInRange(squad.Transform.Position.ToVector2(), place, Neighborhood)) continue;
            if (!rangeAttack!.ValidateTarget(helpRange, place, attacker)) continue;
            if (attacker == current) return current;
            if (found == null) found = attacker;
        }
        return found;
    }
}
