using Quellmarch.Combat;

namespace Quellmarch.Army;

/// <summary>The positions of the muzzle on the pictures of a sniper, for each direction.</summary>
public sealed class UnitRangeAttackOffsetScript : RangeAttackOffsetScript
{
    private static readonly Vector2[] offsetsSniper =
    [
        new(-6.35f, -5.3f), new(-3.6f, -4.3f), new(-1.1f, -4.05f), new(4.15f, -4.15f), new(9.35f, -0.97f),
        new(12.75f, 4.25f), new(22.85f, 5.85f), new(30.2f, 12.85f), new(28.55f, 19.75f), new(21.85f, 22.1f),
        new(18.7f, 25.5f), new(15.45f, 28.7f), new(11.95f, 30.05f), new(8.2f, 31.6f), new(4.65f, 32.4f)
    ];

    /// <summary>The part of an offset that is height. It has to match the attack's own offset.</summary>
    public float height = 15;

    /// <summary>From aiming straight down to straight up, facing right.</summary>
    public static IReadOnlyList<Vector2> Offsets => offsetsSniper;

    public override Vector3 OffsetInDirection(Vector3 origin, Vector3 destination) => FindMuzzle(offsetsSniper, height, origin, destination);
}
