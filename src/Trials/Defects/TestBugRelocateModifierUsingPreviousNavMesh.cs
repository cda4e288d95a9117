using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>Pushes everyone in a region, but no one through a wall.</summary>
internal sealed class TestBugRelocateModifierUsingPreviousNavMesh : Component
{
    public Region region = null!;
    public Vector2 direction;
    public float distance;

    /// <summary>Seconds.</summary>
    public float duration;

    protected override void OnStart() => TrialKeys.Of(this).Released(Key.Alpha1, "all in the region are pushed", Push);

    private void Push()
    {
        var push = new RelocateModifierConfiguration
        {
            duration = duration,
            direction = direction,
            distance = distance,
            checkPhysics2d = true,
            checkNavMesh = true,
        };
        var targets = new List<TargetableBehaviour>();
        Utils.CollectTargetsInArea(PlayerFlags.All, new TargetsFilter
        {
            areaCenter = region.Transform.Position.ToVector2(),
            range = region.range,
            targets = targets,
            movementSpaceType = MovementSpaceType.All,
            targetType = TargetType.All,
        });
        foreach (var target in targets) ModifierUtils.AddModifier<RelocateModifier>(target.modifiers, "relocate", modifier => modifier.Configure(push));
    }
}
