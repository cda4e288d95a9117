using Quellmarch.Battlefield;
using Quellmarch.Settings;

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

    /// <summary>Reads its numbers, but not its source and target players. All keys are required.</summary>
    public void Configure(Configuration block)
    {
        duration = block.GetFloat("duration");
        range = block.GetFloat("area");
        modifierDuration = block.GetFloat("modifierDuration");
        totalDamage = block.GetFloat("modifierDamage");
        damageType = block.GetEnum<DamageType>("damageType");
        targetType = block.GetEnum<TargetType>("targetType");
        movementSpace = block.GetEnum<MovementSpaceType>("movementSpaceType");
        damageRangeType = block.GetEnum<RangeType>("rangeType");
    }
}
