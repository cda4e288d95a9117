using Quellmarch.Combat;

namespace Quellmarch.Army;

/// <summary>The positions of the nozzle on the pictures of a flamewalker, for each direction.</summary>
public sealed class MechaFlamewalkerRangeAttackOffsetScript : RangeAttackOffsetScript
{
    private static readonly Vector2[] offsetsFlamewalker =
    [
        new(22, 13), new(22, 13), new(22, 13), new(38, 16), new(38, 16), new(38, 16), new(40, 20), new(40, 20), new(40, 20),
        new(16, 50), new(16, 50), new(15, 52), new(4, 60), new(0, 62), new(-2, 64)
    ];

    /// <summary>The part of an offset that is height.</summary>
    public float height = 20;

    public override Vector3 OffsetInDirection(Vector3 origin, Vector3 destination) => FindMuzzle(offsetsFlamewalker, height, origin, destination);
}
