using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

// The flight of the grenade.
public partial class GranadeLauncherActionBehaviour
{
    /// <summary>Flies in an arc.</summary>
    public Template granadeTemplate = null!;

    /// <summary>The gravity, and the duration of the flight in seconds.</summary>
    public float g;
    public float t1;

    /// <summary>Relative to the unit: x in its direction, and z as height.</summary>
    public Vector3 granadeStartPositionOffset;

    /// <summary>The maximum distance by which it can miss.</summary>
    public float randomDestinationOffset;

    /// <summary>Aims at the feet of the target instead of its center.</summary>
    public bool targetGround = true;

    /// <summary>Aims at the expected position of a moving target. Only works for the player's units.</summary>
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
