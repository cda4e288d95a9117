namespace Quellmarch.Enemies;

/// <summary>Its missiles start straight toward the target.</summary>
public sealed class FellwrightDrifterRangeAttackBehaviour : FellwrightStunMissileAttack
{
    /// <summary>How far the missiles fly in that direction before they home in.</summary>
    public float initialDestinationOffset = 50;

    protected override Vector3 Tube => missileOffset;

    protected override Vector3 Climb =>
        (attackTarget.GetTargetPosition() - (Transform.Position with { Z = 0 } + missileOffset)).Normalized() * initialDestinationOffset;
}
