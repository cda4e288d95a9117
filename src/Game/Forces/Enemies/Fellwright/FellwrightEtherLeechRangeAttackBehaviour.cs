namespace Quellmarch.Enemies;

/// <summary>Its missiles rise from its back before they home in.</summary>
public sealed class FellwrightEtherLeechRangeAttackBehaviour : FellwrightStunMissileAttack
{
    public Vector3 initialDestinationOffset;

    protected override Vector3 Tube => attackTarget.GetTargetPosition().X >= Transform.Position.X ? Mirrored(missileOffset) : missileOffset;

    protected override Vector3 Climb => Sprite != null && Sprite.FlipX ? Mirrored(initialDestinationOffset) : initialDestinationOffset;

    private static Vector3 Mirrored(Vector3 offset) => offset with { X = -offset.X };
}
