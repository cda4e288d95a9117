using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>An area that damages the units inside, such as burning floor or a toxic cloud.</summary>
public struct GenericAreaDamageConfiguration
{
    public float duration;
    public float range;
    /// <summary>Dealt to each target over the duration of its modifier.</summary>
    public float totalDamage;
    public float modifierDuration;
    public DamageType damageType;
    public SceneObject? damageSource;
    public List<string>? targetPlayers;
    public TargetType targetType;
    public MovementSpaceType movementSpace;
    public RangeType damageRangeType;
}
