using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Combat;

// How the grenade flies.
public partial class GranadeLauncherActionBehaviour
{
    /// <summary>Flies in an arc.</summary>
    public Template granadeTemplate = null!;

    /// <summary>Gravity and seconds of the flight.</summary>
    public float g;
    public float t1;

    /// <summary>From the unit: x to where it looks, z the height.</summary>
    public Vector3 granadeStartPositionOffset;

    /// <summary>How far it may miss.</summary>
    public float randomDestinationOffset;

    /// <summary>Lands at the feet of the target, not in its face.</summary>
    public bool targetGround = true;

    /// <summary>Aims where a walking target will be. Only the player's units can.</summary>
    public bool useEstimatedPosition = true;

    public Vector3 GetGranadeStartPosition()
    {
        var offset = granadeStartPositionOffset;
        if (animator!.Sprite is { Exists: true } sprite && sprite.FlipX) offset.X = -offset.X;
        return GetPosition().ToVector3() + offset;
    }

    public void LaunchGranade() => LaunchGranade(attackTarget, granadeTemplate, g, t1, targetGround, randomDestinationOffset);

    public void LaunchGranade(AttackTarget attackTarget, Template granadeTemplate, float g, float t1, bool targetGround, float randomOffset)
    {
        var granade = PoolManager.Spawn(granadeTemplate);
        if (granade == null) return;
        var start = GetGranadeStartPosition();
        granade.Transform.Place(start with { Z = 0 });
        var payload = granade.Get<ProjectileDamageScript>();
        if (payload != null) payload.Configure(Object, damage, targetable.EnemyPlayers, damageModifier);
        if (payload is ProjectilePerformDamageScript delivery) delivery.targetGround = targetGround;
        var parabola = granade.Get<ParabolaBehaviour>()!;
        (parabola.t1, parabola.g) = (t1, g);
        parabola.Fire(start, Aim(attackTarget, t1, targetGround, randomOffset), attackTarget);
    }

    private Vector3 Aim(AttackTarget attackTarget, float t1, bool targetGround, float randomOffset)
    {
        var aim = useEstimatedPosition ? attackTarget.GetTargetEstimatedPosition(t1) : attackTarget.GetTargetPosition();
        if (randomOffset > 0)
        {
            var (sin, cos) = MathF.SinCos(Rng.Range(0, MathF.Tau));
            aim += (new Vector2(cos, sin) * Rng.Range(0, randomOffset)).ApplyGamePerspective().ToVector3();
        }
        return aim with { Z = targetGround || !attackTarget.HasTarget() ? 0 : aim.Z };
    }
}
