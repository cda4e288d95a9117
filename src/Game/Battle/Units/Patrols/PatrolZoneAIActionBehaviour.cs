using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

/// <summary>Guards one of the zones on the battlefield.</summary>
[Requires(typeof(FollowPathBehaviour))]
public class PatrolZoneAIActionBehaviour : PatrolZoneBaseActionBehaviour
{
    private PatrolZoneBehaviourBase? patrolZone;
    private bool previousEngageTargetEnable;

    /// <summary>Whether it is waiting until the unit has reached the end of its lane.</summary>
    public bool IsDisabledForFollowPath { get; private set; }

    public PatrolZoneBehaviourBase? GetPatrolZone() => patrolZone;

    public void SetPatrolZone(PatrolZoneBehaviourBase? newZone)
    {
        if (newZone == null) return;
        patrolZone = newZone;
        SetPatrolZone(newZone.Object, newZone.range, newZone.centerOffset);
    }

    /// <summary>Uses the zone whose object has this name.</summary>
    public void SetPatrolZoneId(string name)
    {
        var zone = SceneObject.Find(name);
        if (zone == null) Log.Error("Failed to get PatrolZone: " + name, this);
        else SetPatrolZone(zone.Get<PatrolZoneBehaviourBase>());
    }

    /// <summary>Lets the unit follow its lane first.</summary>
    public virtual void DisableForFollowPath()
    {
        var followPath = Get<FollowPathBehaviour>();
        if (followPath == null || IsDisabledForFollowPath) return;
        followPath.EventEndOfPathReached.Add(OnEndOfPath);
        Enabled = false;
        var engage = Get<EngageTargetWithinPatrolZoneAIActionBehaviour>();
        if (engage != null)
        {
            previousEngageTargetEnable = engage.Enabled;
            engage.Enabled = false;
        }
        IsDisabledForFollowPath = true;
    }

    /// <summary>The unit gets a new zone and lane in its next life.</summary>
    public override void Reset()
    {
        base.Reset();
        patrolZone = null;
        if (IsDisabledForFollowPath) GuardFromNowOn(Get<FollowPathBehaviour>()!);
    }

    private void OnEndOfPath(SceneObject unit)
    {
        var followPath = Get<FollowPathBehaviour>()!;
        GuardFromNowOn(followPath);
        followPath.Enabled = false;
    }

    private void GuardFromNowOn(FollowPathBehaviour followPath)
    {
        followPath.EventEndOfPathReached.Remove(OnEndOfPath);
        Enabled = true;
        var engage = Get<EngageTargetWithinPatrolZoneAIActionBehaviour>();
        if (engage != null) engage.Enabled = previousEngageTargetEnable;
        IsDisabledForFollowPath = false;
    }
}
