using System.Numerics;
using Quellmarch.Foundation;

namespace Quellmarch.Enemies;

/// <summary>Its missiles leave straight towards the target.</summary>
public class FellwrightDrifterRangeAttackBehaviour : FellwrightStunMissileAttack
{
    /// <summary>How far they fly that way before they hunt.</summary>
    public float initialDestinationOffset = 50;

    protected override Vector3 Tube => missileOffset;

    protected override Vector3 Climb =>
        (attackTarget.GetTargetPosition() - (Transform.Position with { Z = 0 } + missileOffset)).Normalized() * initialDestinationOffset;
}
