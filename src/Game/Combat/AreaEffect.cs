using Quellmarch.Army;
using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Whom an effect on the ground reaches.</summary>
public class AreaEffect
{
    public virtual float Range { get; set; }
    public virtual PlayerFlags TargetPlayerFlags { get; set; }
    public virtual MovementSpaceType MovementSpaceType { get; set; } = MovementSpaceType.All;
    public virtual TargetType TargetType { get; set; } = TargetType.All;
}
