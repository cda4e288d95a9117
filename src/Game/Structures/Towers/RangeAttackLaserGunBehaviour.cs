using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>The attack of the laser tower.</summary>
public class RangeAttackLaserGunBehaviour : ActionBehaviour
{
    public bool IsFiring() => throw new NotImplementedException();
}
