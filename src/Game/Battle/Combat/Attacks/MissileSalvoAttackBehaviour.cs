using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>
/// Fires salvos of missiles from several tubes in turn. They are distributed among the enemies around the target, but a target that the
/// player has marked, or sent it against, gets all of them.
/// </summary>
public abstract partial class MissileSalvoAttackBehaviour : RangeAttackBehaviour
{
    private const float MarkSeconds = 3;

    private static readonly Action<TargetingModifier> markConfigurator = static mark => mark.Configure(null, MarkSeconds);

    public Template missileTemplate = null!;

    /// <summary>Shown at the tube.</summary>
    public Template? missileFireTemplate;

    /// <summary>The tubes in their firing order; the third number is height.</summary>
    public Vector3[] missileOffsets = [];

    /// <summary>The random deviation of the point where a missile stops climbing and starts to follow its target.</summary>
    public float initialDestinationRandom = 5;

    /// <summary>The maximum distance between a missile's impact and its target.</summary>
    public float targetDestinationRandom = 5;

    /// <summary>The distance between the tube and the missile's starting point.</summary>
    public float startForwardOffset = 10;

    protected Sprite sprite = null!;
    protected int currentOffset, missilesRemaining;

    [Setting("distributionRange", 0, Into = "maxRange")] private readonly Range distributionRange = new();
    private readonly List<TargetableBehaviour> distributeTargets = [];
    private readonly AttackTarget distributeAttackTarget = new();
    private readonly TargetingComparar targetingComparer;
    private readonly string mark;
    [Setting("distributionDisabledByPriorityTarget", true)] private bool distributionDisabledByPriorityTarget = true;
    [Setting("retargetRange", 0)] private float retargetRange;
    [Setting("missiles?")] private int missilesToFire = 2;

    /// <summary>The mark counts the missiles on their way to a target.</summary>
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
        ReadSettings(configuration);
        Reload();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sprite = GetInChildren<Sprite>()!;
    }

    /// <summary>The unit doesn't aim again during a salvo.</summary>
    protected override void UpdateAnimation() { }

    /// <summary>
    /// The offset from a tube to the point where its missiles stop climbing and start to follow their targets; the third number is
    /// height.
    /// </summary>
    protected abstract Vector3 GetClimb(int tube);

    /// <summary>Returns true if a missile was launched.</summary>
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

    /// <summary>Selects the next target: the one with the fewest missiles on their way.</summary>
    private void Distribute(TargetableBehaviour? target)
    {
        if (target == null || target.modifiers == null) return;
        var player = targetable!.GetPlayerController();
        var isChosen = target == targetable.ManualTargetMove || player != null && player.IsManualTarget(target);
        if (distributionDisabledByPriorityTarget && isChosen) return;
        var counter = ModifierUtils.AddModifier(target.modifiers, mark, markConfigurator);
        if (counter != null) counter.TargetedCount++;
        distributeTargets.Clear();
        targetSearcher.CollectValidTargets(
            searcherParams, distributionRange, attackTarget.GetTargetPosition().ToVector2(), distributeTargets, targetingComparer);
        if (distributeTargets.Count > 0) distributeAttackTarget.SetTarget(distributeTargets[0]);
    }
}
