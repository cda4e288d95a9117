using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Says where shots leave a unit, or where a kind of projectile begins. The base changes nothing.</summary>
public class RangeAttackOffsetScript : Component
{
    public virtual Vector3 OffsetInDirection(Vector3 origin, Vector3 destination) => origin;
}
