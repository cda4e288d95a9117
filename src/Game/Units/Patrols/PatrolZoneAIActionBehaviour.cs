using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

/// <summary>Guards one of the zones that lie on the battlefield.</summary>
[Requires(typeof(FollowPathBehaviour))]
public class PatrolZoneAIActionBehaviour : PatrolZoneBaseActionBehaviour
{
    private PatrolZoneBehaviourBase? patrolZone;
    private bool previousEngageTargetEnable;

    /// <summary>Waits until the unit has come to the end of its lane.</summary>
    public bool IsDisabledForFollowPath { get; private set; }

    public PatrolZoneBehaviourBase? GetPatrolZone() => patrolZone;

    public void SetPatrolZone(PatrolZoneBehaviourBase? newZone)
    {
        if (newZone == null) return;
        patrolZone = newZone;
        SetPatrolZone(newZone.Object, newZone.range, newZone.centerOffset);
    }

    /// <summary>By the name of the zone's object.</summary>
    public void SetPatrolZoneId(string name)
    {
        var zone = SceneObject.Find(name);
        if (zone == null) Log.Error("Failed to get PatrolZone: " + name, this);
        else SetPatrolZone(zone.Get<PatrolZoneBehaviourBase>());
    }

    /// <summary>Lets the unit walk its lane first.</summary>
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

    /// <summary>Its next life has a zone and a lane of its own.</summary>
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
