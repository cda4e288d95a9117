namespace Quellmarch.Combat;

/// <summary>The position where shots leave a unit, or where a type of projectile starts. This base class changes nothing.</summary>
public class RangeAttackOffsetScript : Component
{
    public virtual Vector3 OffsetInDirection(Vector3 origin, Vector3 destination) => origin;
}
