using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>
/// Fires salvos of missiles from several tubes in turn. They spread over the enemies around the target, but whom the player marked
/// gets them all.
/// </summary>
public abstract class MissileSalvoAttackBehaviour : RangeAttackBehaviour
{
    private const float MarkSeconds = 3;

    private static readonly Action<TargetingModifier> markConfigurator = static mark => mark.Configure(null, MarkSeconds);

    public Template missileTemplate = null!;

    /// <summary>Shown at the tube.</summary>
    public Template? missileFireTemplate;

    /// <summary>The tubes, in the order in which they fire; the third part is height.</summary>
    public Vector3[] missileOffsets = [];

    /// <summary>How much the place varies to which a missile climbs before it hunts.</summary>
    public float initialDestinationRandom = 5;

    /// <summary>How far from its target a missile may come down.</summary>
    public float targetDestinationRandom = 5;

    /// <summary>How far out of its tube a missile begins.</summary>
    public float startForwardOffset = 10;

    protected Sprite sprite = null!;
    protected int currentOffset, missilesRemaining;

    private readonly Range distributionRange = new();
    private readonly List<TargetableBehaviour> distributeTargets = [];
    private readonly AttackTarget distributeAttackTarget = new();
    private readonly TargetingComparar targetingComparer;
    private readonly string mark;
    private bool distributionDisabledByPriorityTarget = true;
    private float retargetRange;
    private int missilesToFire = 2;

    /// <summary>The mark counts the missiles that are on their way to somebody.</summary>
    protected MissileSalvoAttackBehaviour(string mark) => (this.mark, targetingComparer) = (mark, new TargetingComparar(mark));

    protected virtual Template? LaunchFlash => missileFireTemplate;

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        currentOffset = 0;
        distributeTargets.Clear();
        distributeAttackTarget.LoseTarget();
    }

    public override bool ShouldReload() => missilesRemaining < 1;

    public override void Reload()
    {
        base.Reload();
        missilesRemaining = missilesToFire;
    }

    public override bool ShouldLoseTargetOnLeaveRange() => damageCooldown.IsReady();

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        missilesToFire = configuration.GetInt("missiles", missilesToFire);
        retargetRange = configuration.GetFloat("retargetRange", 0);
        distributionRange.maxRange = configuration.GetFloat("distributionRange", 0);
        distributionDisabledByPriorityTarget = configuration.GetBool("distributionDisabledByPriorityTarget", true);
        Reload();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sprite = GetInChildren<Sprite>()!;
    }

    /// <summary>The salvo isn't aimed again.</summary>
    protected override void UpdateAnimation() { }

    /// <summary>From a tube to where its missiles climb before they hunt; the third part is height.</summary>
    protected abstract Vector3 GetClimb(int tube);

    /// <summary>True if one was launched.</summary>
    protected bool FireMissile()
    {
        if (missilesRemaining <= 0 || missileOffsets.Length == 0) return false;
        var aim = distributeAttackTarget.HasTarget() ? distributeAttackTarget : attackTarget;
        var missile = MissileLauncher.FireMissile(missileTemplate, missileOffsets[currentOffset], Object, sprite.FlipX, damage, damageModifier, aim,
            targetable!.EnemyPlayers, GetClimb(currentOffset), initialDestinationRandom, targetDestinationRandom, startForwardOffset,
            LaunchFlash, randomOffsetInitialSpeed: true, origin: Vector3.Zero);
        if (missile == null) return false;
        if (distributionRange.maxRange > 0) Distribute(aim.GetTarget());
        var retarget = missile.Get<ProjectileRetargetScript>();
        if (retarget != null) retarget.Configure(searcherParams, retargetRange);
        missilesRemaining--;
        currentOffset = (currentOffset + 1) % missileOffsets.Length;
        return true;
    }

    /// <summary>Chooses the next target: whoever has the fewest missiles on their way.</summary>
    private void Distribute(TargetableBehaviour? target)
    {
        if (target == null || target.modifiers == null) return;
        var player = targetable!.GetPlayerController();
        if (distributionDisabledByPriorityTarget && player != null && player.IsManualTarget(target)) return;
        var counter = ModifierUtils.AddModifier(target.modifiers, mark, markConfigurator);
        if (counter != null) counter.TargetedCount++;
        distributeTargets.Clear();
        targetSearcher.CollectValidTargets(
            searcherParams, distributionRange, attackTarget.GetTargetPosition().ToVector2(), distributeTargets, targetingComparer);
        if (distributeTargets.Count > 0) distributeAttackTarget.SetTarget(distributeTargets[0]);
    }
}
