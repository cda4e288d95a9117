using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Scripting;

/// <summary>Raises while units of some players are in a region, which it checks twice a second.</summary>
public class RegionTrigger : Trigger
{
    public Region? regionReference;

    /// <summary>Around the own object, where no region is named.</summary>
    public float range;
    public List<string> playerNames = [Players.PLAYER_0];

    private readonly Accumulator findTargetsCooldown = new() { total = 0.5f };
    private readonly List<TargetableBehaviour> targets = [];
    private TargetableBehaviour? activatorTarget;

    public override SceneObject? GetActivatorObject() => activatorTarget != null ? activatorTarget.Object : null;

    public override void TriggerUpdate()
    {
        findTargetsCooldown.Increase(Time.Delta);
        if (!findTargetsCooldown.IsFull()) return;
        findTargetsCooldown.Reset();
        targets.Clear();
        var place = regionReference != null ? regionReference.Transform : Transform;
        Utils.CollectTargetsInArea(playerNames, new TargetsFilter
        {
            areaCenter = place.Position.ToVector2(),
            range = regionReference != null ? regionReference.range : range,
            targets = targets,
            movementSpaceType = MovementSpaceType.All,
            targetType = TargetType.Unit,
        });
        activatorTarget = targets.Count > 0 ? targets[0] : null;
        if (targets.Count > 0) RaiseTriggerEvent();
    }
}
