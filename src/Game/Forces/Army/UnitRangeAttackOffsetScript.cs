using Quellmarch.Combat;

namespace Quellmarch.Army;

public enum SoldierType
{
    Marine = 0,
    Sniper = 1,
    Flamewalker = 2,
    SpitterBug = 3,
    Fellplague = 4,
    Gunner = 5,
    Basic = 6,
}

/// <summary>
/// The positions of the muzzle on the pictures of a soldier, for each direction. Most soldiers shoot from the points that were drawn with their
/// pictures; a template with this component shoots from these instead.
/// </summary>
public sealed class UnitRangeAttackOffsetScript : RangeAttackOffsetScript
{
    // Relative to the point on the ground, including the height; from shooting straight down to straight up, facing right.

    private static readonly Vector2[] offsetsMarine = [new(7, -20), new(26, -5), new(36, 11), new(36, 30), new(11.5f, 31.5f)];

    private static readonly Vector2[] offsetsSniper =
    [
        new(-6.35f, -5.3f), new(-3.6f, -4.3f), new(-1.1f, -4.05f), new(4.15f, -4.15f), new(9.35f, -0.97f),
        new(12.75f, 4.25f), new(22.85f, 5.85f), new(30.2f, 12.85f), new(28.55f, 19.75f), new(21.85f, 22.1f),
        new(18.7f, 25.5f), new(15.45f, 28.7f), new(11.95f, 30.05f), new(8.2f, 31.6f), new(4.65f, 32.4f)
    ];

    private static readonly Vector2[] offsetsFlamewalker = [new(25, 10), new(39, 17), new(40, 20), new(15, 50), new(-5, 50)];
    private static readonly Vector2[] offsetsSpitterbug = [new(23, 20), new(26, 23), new(20, 40)];
    private static readonly Vector2[] offsetsFellplague = [new(14, 20), new(23, 23), new(10, 35)];
    private static readonly Vector2[] offsetsGunner = [new(-1, -7), new(17, -6), new(33, 17), new(24, 32), new(10, 40)];
    private static readonly Vector2[] offsetsBasicMarine = [new(-1, -7), new(17, -6), new(20, 12), new(13, 27), new(10, 40)];

    /// <summary>The part of an offset that is height. It has to match the attack's own offset.</summary>
    public float height = 15;

    public SoldierType soldierType;

    public static Vector2[] OffsetsOf(SoldierType type) => type switch
    {
        SoldierType.Sniper => offsetsSniper,
        SoldierType.Flamewalker => offsetsFlamewalker,
        SoldierType.SpitterBug => offsetsSpitterbug,
        SoldierType.Fellplague => offsetsFellplague,
        SoldierType.Gunner => offsetsGunner,
        SoldierType.Basic => offsetsBasicMarine,
        _ => offsetsMarine,
    };

    public override Vector3 OffsetInDirection(Vector3 origin, Vector3 destination) => FindMuzzle(OffsetsOf(soldierType), height, origin, destination);
}
