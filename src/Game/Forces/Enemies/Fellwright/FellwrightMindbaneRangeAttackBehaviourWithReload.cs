using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;

namespace Quellmarch.Enemies;

/// <summary>Slams the ground. Rocks fly, and all units around it are hurt.</summary>
public sealed class FellwrightMindbaneRangeAttackBehaviourWithReload : RangeAttackBehaviour
{
    private const int Rocks = 4;

    public List<ProjectileParticleConfiguration> attackEffects = [];
    public ProjectileParticleConfiguration attackRocks = new();

    /// <summary>Four positions, relative to the unit.</summary>
    public List<Vector2> rockPositions = [];

    public override bool Fire()
    {
        var place = Transform.Position with { Z = 0 };
        foreach (var effect in attackEffects) ParticleSystem.Instance.Spawn(Object, place, Vector3.UnitX, effect, 1);
        for (var i = 0; i < Rocks && i < rockPositions.Count; i++)
            ParticleSystem.Instance.Spawn(Object, place + rockPositions[i].ToVector3(), Vector3.UnitX, attackRocks, 1);
        return base.Fire();
    }

    /// <summary>The hit lands at the unit's own position, whoever the target is.</summary>
    public override void DoDamage(TargetableBehaviour? t) => Utils.DoDamage(Object, Transform.Position with { Z = 0 }, new DamageParameter
    {
        targetPlayers = targetable == null ? null : targetable.EnemyPlayers, target = t, damage = damage, bleed = false,
    });
}
