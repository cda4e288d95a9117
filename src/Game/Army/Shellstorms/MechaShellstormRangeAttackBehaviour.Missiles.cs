using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Army;

// One missile, and at whom the next one goes.
public partial class MechaShellstormRangeAttackBehaviour
{
    private const float MarkSeconds = 3;

    private static readonly Action<TargetingModifier> markConfigurator = static mark => mark.Configure(null, MarkSeconds);

    public Template missileTemplate = null!;

    /// <summary>Shown at the tube.</summary>
    public Template? missileFireTemplate;

    /// <summary>From the tube to where a missile climbs before it hunts; the third part is height.</summary>
    public Vector3 initialDestinationOffset = new(160, 0, 160);
    public float initialDestinationRandom = 5;

    /// <summary>The tubes, in the order in which they fire; the third part is height.</summary>
    public Vector3[] missileOffsets = [];

    /// <summary>How far from its target a missile may come down.</summary>
    public float targetDestinationRandom = 5;

    /// <summary>How far out of its tube a missile begins.</summary>
    public float startForwardOffset = 10;

    private readonly Range distributionRange = new();
    private readonly List<TargetableBehaviour> distributeTargets = [];
    private readonly AttackTarget distributeAttackTarget = new();
    private readonly TargetingComparar targetingComparer = new(ModifierIdentifiers.MechaShellstormDistributeTargets);
    private bool distributionDisabledByPriorityTarget = true;
    private float retargetRange;

    /// <summary>True if one was launched.</summary>
    private bool FireMissile()
    {
        if (missilesRemaining <= 0 || missileOffsets.Length == 0) return false;
        var aim = distributeAttackTarget.HasTarget() ? distributeAttackTarget : attackTarget;
        var missile = MissileLauncher.FireMissile(missileTemplate, missileOffsets[currentOffset], Object, sprite.FlipX, damage, damageModifier, aim,
            targetable!.EnemyPlayers, initialDestinationOffset, initialDestinationRandom, targetDestinationRandom, startForwardOffset,
            missileFireTemplate, randomOffsetInitialSpeed: true, origin: Vector3.Zero);
        if (missile == null) return false;
        if (distributionRange.maxRange > 0) Distribute(aim.GetTarget());
        var retarget = missile.Get<ProjectileRetargetScript>();
        if (retarget != null) retarget.Configure(searcherParams, retargetRange);
        missilesRemaining--;
        currentOffset = (currentOffset + 1) % missileOffsets.Length;
        return true;
    }

    /// <summary>Whom the player marked gets the whole salvo.</summary>
    private void Distribute(TargetableBehaviour? target)
    {
        if (target == null || target.modifiers == null) return;
        var player = targetable!.GetPlayerController();
        if (distributionDisabledByPriorityTarget && player != null && player.IsManualTarget(target)) return;
        var mark = ModifierUtils.AddModifier(target.modifiers, ModifierIdentifiers.MechaShellstormDistributeTargets, markConfigurator);
        if (mark != null) mark.TargetedCount++;
        distributeTargets.Clear();
        targetSearcher.CollectValidTargets(
            searcherParams, distributionRange, attackTarget.GetTargetPosition().ToVector2(), distributeTargets, targetingComparer);
        if (distributeTargets.Count > 0) distributeAttackTarget.SetTarget(distributeTargets[0]);
    }
}
