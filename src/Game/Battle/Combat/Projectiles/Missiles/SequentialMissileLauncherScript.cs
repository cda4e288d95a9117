using Quellmarch.Battlefield;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>A missile that rises from its launcher and spins until it points at its target. Then the next missile takes over.</summary>
public class SequentialMissileLauncherScript : SequentialMissileScript
{
    /// <summary>The start of the spin in degrees; includes several turns.</summary>
    public float startAngle = -1200;

    // In seconds.
    public float time = 0.75f;
    public float rotationTime = 0.75f;

    /// <summary>The height to which it rises.</summary>
    public float height = 150;

    /// <summary>The maximum random deviation of the end point, to both sides and up.</summary>
    public Vector3 randomOffset;

    public Easing tweenType = Easing.QuadOut;

    private Action reachTop = null!;
    private ProjectileLaunchRotationScript? rotation;
    private Vector3 top;
    private Vector2 direction;

    /// <summary>Ignores the given destinations: it always rises straight up, and only needs the target's position.</summary>
    public override void Fire(Vector3 startPosition, Vector3 initialTargetPosition, AttackTarget attackTarget, Vector3 targetDestinationOffset)
    {
        SetPosition(startPosition);
        AttackTarget.CopyFromAttackTarget(attackTarget);
        var aim = attackTarget.GetTargetPosition();
        direction = new Vector2(aim.X - startPosition.X, aim.Y - (startPosition.Y + height));
        if (rotation != null)
            rotation.Rotate(aim.X < startPosition.X ? -startAngle : startAngle,
                float.RadiansToDegrees(direction.CCPToAngle()) + (direction.X < 0 ? 180 : 0), rotationTime);

        var offset = new Vector3(Rng.Range(-randomOffset.X, randomOffset.X), Rng.Range(-randomOffset.Y, randomOffset.Y), Rng.Range(0, randomOffset.Z));
        top = new Vector3(startPosition.X + offset.X, startPosition.Y + offset.Y, height + offset.Z);
        Tween.MoveLocal(missileTransform.Object, new Vector3(offset.X, height + offset.Y + offset.Z, 0), time).Ease(tweenType).OnComplete(reachTop);

        PlayEffect(shootConfiguration, startPosition + shootParticlesOffset, direction, Layer.LayerName.Entities);
        if (particleSprite != null) (particleSprite.FlipX, particleSprite.FlipY) = (direction.X < 0, false);
        PlaySounds();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        reachTop = () => SpawnNextMissile(top, direction);
        rotation = GetInChildren<ProjectileLaunchRotationScript>();
    }

    protected override void OnPhysicsStep() { }
}
