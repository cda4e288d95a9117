using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Raises its event while units of certain players are in a region. It checks twice a second.</summary>
public sealed class RegionTrigger : Trigger
{
    public Region? regionReference;

    /// <summary>If no region is set, the radius of a circle around this object.</summary>
    public float range;

    [NameOf("player")] public List<string> playerNames = [Players.PLAYER_0];

    /// <summary>If the list isn't empty, only these units count.</summary>
    public List<TargetableBehaviour> fixedTargets = [];

    /// <summary>Whether only those count who can go there themselves, and no gun or bollard that was dropped there.</summary>
    public bool onlySoldiers;

    /// <summary>
    /// If it isn't 0, the first one has to be of this group. From then on, the event is also raised while only others are there.
    /// </summary>
    public int group;

    private readonly Accumulator findTargetsCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private readonly List<TargetableBehaviour> targets = [];
    private TargetableBehaviour? activatorTarget;

    public override string TriggerName =>
        $"OnEnterRegion({Labels.Of(regionReference, "Self")}, range:{Range}{(group >= 1 ? $", group:{group}" : "")})";

    public override SceneObject? GetActivatorObject() => activatorTarget != null ? activatorTarget.Object : null;

    public override void TriggerUpdate()
    {
        if (!findTargetsCooldown.IsDue(Time.Delta)) return;
        targets.Clear();
        var place = regionReference != null ? regionReference.Transform : Transform;
        Utils.CollectTargetsInArea(playerNames, new TargetsFilter
        {
            areaCenter = place.Position.ToVector2(),
            range = Range,
            targets = targets,
            movementSpaceType = MovementSpaceType.All,
            targetType = TargetType.Unit,
        });
        if (onlySoldiers) targets.RemoveAll(static target => target.Get<ArmyUnitScript>() == null);
        if (targets.Count == 0) return;
        var found = FindActivator();
        if (found == null && fixedTargets.Count > 0) return;
        if (found != null) activatorTarget = found;
        if (activatorTarget != null) RaiseTriggerEvent();
    }

    private float Range => regionReference != null ? regionReference.range : range;

    private TargetableBehaviour? FindActivator()
    {
        foreach (var target in targets)
            if (fixedTargets.Count > 0 ? fixedTargets.Contains(target) : group == 0 || target.group == group) return target;
        return null;
    }
}
