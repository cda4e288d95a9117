using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Thrown up out of its launcher, it spins until it points at its target. There the next missile takes over.</summary>
public class SequentialMissileLauncherScript : SequentialMissileScript
{
    /// <summary>From which it spins, in degrees: several turns.</summary>
    public float startAngle = -1200;

    // Seconds.
    public float time = 0.75f;
    public float rotationTime = 0.75f;

    /// <summary>How high it rises.</summary>
    public float height = 150;

    /// <summary>How far from there it may end, to either side and upwards.</summary>
    public Vector3 randomOffset;

    public Easing tweenType = Easing.QuadOut;

    private Action reachTop = null!;
    private ProjectileLaunchRotationScript? rotation;
    private Vector3 top;
    private Vector2 direction;

    /// <summary>It always rises straight up, and the target's place is all that it needs to know.</summary>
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
