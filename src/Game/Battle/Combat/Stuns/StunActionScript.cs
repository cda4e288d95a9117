using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>
/// Keeps a unit from acting while it has at least one stun. The effects control how long their stuns last; here they are only
/// counted. If a more important action interrupts this one, the unit is released, and is stunned again after that.
/// </summary>
public partial class StunActionScript : ActionBehaviour, Poolable
{
    private static readonly List<Stuneable> stuneables = [];

    [NotAuthored] public int stunCount;
    [NotAuthored] public int removeStuns;

    private NavMovementBehaviour? movement;
    private HealthBehaviour? health;
    private bool runOnce; // a stun lasts at least until the step after it started
    private bool isHeld;  // whether the unit is locked and its parts are stunned
    private SquadOrder? walk; // that the stun has interrupted

    /// <summary>Effects multiply the duration of their stuns by this; 0 if the unit can't be stunned.</summary>
    [Setting("stunDurationMultiplier", 1)] public float StunDurationMultiplier { get; private set; } = 1;

    /// <summary>Adds a stun, starting with the next step.</summary>
    public void Stun() => stunCount++;

    public void RemoveStun() => removeStuns++;

    public override void RunPassive()
    {
        if (isActive)
        {
            // A more important action started in the same step, so this one never ran.
            if (Exists(actions) && actions.HasActionRunning() && !IsRunning()) StopRunning();
            return;
        }
        if (health != null && !health.IsAlive() || stunCount < 1) return;
        var order = EndWalk();
        if (Exists(actions) && !actions.StopRunningAction(this)) return;
        walk = order;
        runOnce = false;
        isActive = true;
        Hold();
    }

    public override bool Run()
    {
        if (!isActive) return false;
        if (runOnce)
        {
            stunCount -= removeStuns;
            removeStuns = 0;
            if (stunCount < 0)
            {
                Log.Error("StunAction: stun count shouldn't be less than 0", this);
                stunCount = 0;
            }
            if (stunCount == 0)
            {
                StopRunning();
                FollowSquad();
            }
        }
        runOnce = true;
        return isActive;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        Release();
    }

    public void OnPooled()
    {
        Release();
        stunCount = removeStuns = 0;
        walk = null;
    }

    protected virtual void PlayStunAnimation()
    {
        var idle = Get<IdleBehaviour>();
        if (idle != null) idle.PlayIdleAnimation();
    }

    protected override void OnCreate()
    {
        movement = Get<NavMovementBehaviour>();
        health = Get<HealthBehaviour>();
    }

    /// <summary>
    /// Returns the order that the unit is following with the others of its squad, or as a pet with its master. Whoever is alone stays where he was
    /// stunned. For a hero, that becomes his destination, because his pet would go on to the old one, and he too if he has blades; which is right if he
    /// is sent against an enemy. Nobody stays on a trap.
    /// </summary>
    private SquadOrder? EndWalk()
    {
        if (Get<SquadMemberBehaviour>() is not { squad: { Exists: true } squad }) return null;
        if (Get<ChangeRallyPointBehaviourBase>() is not { } way || !way.IsRunning()) return null;
        if (squad.Count > 1 || squad.master != null || Get<TargetableBehaviour>() is { } body && !body.CanStayHere()) return squad.Order;
        if (squad.squadFamily == SquadFamily.HERO && squad.Order.Target == null) squad.StopSquad();
        return null;
    }

    /// <summary>The others have gone on, unless the order has changed.</summary>
    private void FollowSquad()
    {
        if (walk != null && Get<SquadMemberBehaviour>() is { squad: { Exists: true } squad } member && squad.Order == walk) member.RecoverFormation();
        walk = null;
    }

    private void Hold()
    {
        if (isHeld) return;
        isHeld = true;
        PlayStunAnimation();
        if (movement != null) movement.CanMove = false;
        TellParts(part => part.Stun());
    }

    private void Release()
    {
        if (!isHeld) return;
        isHeld = false;
        // The movement may already have reset all of its locks on the way to the pool.
        if (movement != null && !movement.CanMove) movement.CanMove = true;
        TellParts(part => part.RemoveStun());
    }

    private void TellParts(Action<Stuneable> tell)
    {
        stuneables.Clear();
        Object.GetAllInChildren(stuneables, includeInactive: true);
        for (var i = 0; i < stuneables.Count; i++) tell(stuneables[i]);
        stuneables.Clear();
    }
}
