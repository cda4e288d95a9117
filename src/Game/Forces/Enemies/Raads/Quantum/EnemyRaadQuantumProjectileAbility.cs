using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// Sends an orb to the position of the farthest enemy, and controls it for a while. If the caster is interrupted during that time, the orb
/// fizzles out.
/// </summary>
[Setting("quantumAbility?.abilityEnabled?", Into = "abilityEnabled")]
[Setting("quantumAbility?.cooldown?", Into = "cooldown")]
[Setting("quantumAbility?.checkMovementCondition?", Into = "checkMovementCondition")]
[Setting("quantumAbility?.range?", Into = "range")]
public sealed partial class EnemyRaadQuantumProjectileAbility : PhasedAbility
{
    public Template projectileTemplate = null!;

    /// <summary>The light during the casting, which is only visible then.</summary>
    public Sprite castSprite = null!;

    /// <summary>How high above the ground the orb bursts.</summary>
    public float projectileMovementHeight = 30;

    /// <summary>Lowers the position on the ground and raises the height by this much, so that the picture stays where it is.</summary>
    public float projectileYAdjust = 5;

    /// <summary>Relative to the caster, if the orb flies to the right.</summary>
    public Vector3 projectileSpawnOffset = new(6, 0, 70);

    /// <summary>The longest time that he controls the orb.</summary>
    [Setting("quantumAbility?.castDuration?")] public readonly Accumulator castDuration = new();

    private readonly ClosestTargetSearcher targetSearcher = new();
    [Setting("quantumAbility?.range?", Into = "range"), Setting("quantumAbility?.targeting?", Into = "searcherParameters")]
    private readonly CustomAttack customAttack = new();
    private readonly AttackTarget attackTarget = new();
    private PoolableStructReference<EnemyRaadQuantumProjectileController> quantumProjectile;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override bool AbilityCondition() => attackTarget.HasTarget();

    public override void RunPassive()
    {
        base.RunPassive();
        if (isActive || !cooldown.IsFull() || !customAttack.Update(Time.Delta)) return;
        var targets = customAttack.Targets;
        attackTarget.SetTarget(targets.Count > 0 ? targets[0] : null);
    }

    public override void OnStartRunning()
    {
        attackTarget.Update();
        castSprite.Alpha = 1;
        base.OnStartRunning();
        abilityAnimation.SetLookingDirection((attackTarget.GetTargetPosition() - Transform.Position).ToVector2());
    }

    public override bool Run()
    {
        if (!base.Run()) return false;
        var held = quantumProjectile.Reference;
        if (held == null) return true;
        castDuration.Increase(Time.Delta);
        if (held.GetState() != EnemyRaadQuantumProjectileController.State.Traveling || castDuration.IsFull()) LetGo();
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        quantumProjectile.Reference?.Disable();
        LetGo();
        attackTarget.LoseTarget();
        castSprite.Alpha = 0;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        customAttack.Init(targetSearcher, Transform);
        customAttack.searcherParameters.source = targetable;
        customAttack.searcherParameters.transform = Transform;
        customAttack.searcherParameters.sorter = new TargetComparerInverter(new TargetComparerByDistanceTransform(Transform));
        castSprite.Alpha = 0;
    }

    /// <summary>Continues casting as long as he controls the orb.</summary>
    protected override void AfterMiddle()
    {
        if (quantumProjectile.Reference == null) abilityAnimation.PlayEnd(this);
        else abilityAnimation.PlayMiddle(this);
    }

    protected override void TakeEffect()
    {
        var orb = PoolManager.Spawn(projectileTemplate);
        if (orb == null) return;
        attackTarget.Update();
        attackTarget.LoseTarget(); // the orb flies to the position and doesn't follow the target
        attackTarget.SetTargetPosition(attackTarget.GetTargetPosition() with { Z = projectileMovementHeight });
        var load = orb.Get<ProjectileDamageScript>();
        if (load != null) load.Configure(Object, null, targetable!.EnemyPlayers, null);
        orb.Get<MissileBehaviour>()!.Fire(GetLaunchPoint(), attackTarget);
        castDuration.Deplete();
        quantumProjectile.Reference = orb.GetInChildren<EnemyRaadQuantumProjectileController>();
    }

    private Vector3 GetLaunchPoint()
    {
        var place = Transform.Position with { Z = 0 };
        var offset = projectileSpawnOffset;
        if (attackTarget.GetTargetPosition().X < place.X) offset.X = -offset.X;
        return place + offset + new Vector3(0, -projectileYAdjust, projectileYAdjust);
    }

    private void LetGo()
    {
        quantumProjectile.Reference = null;
        castDuration.Deplete();
    }
}
