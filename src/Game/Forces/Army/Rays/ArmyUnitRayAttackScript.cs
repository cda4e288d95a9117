using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Keeps a beam on one target. The longer it lasts, the more damage the beam deals.</summary>
public class ArmyUnitRayAttackScript : ActionGenericAttackScript, IConfigurationReceiver, Skinnable, Poolable
{
    private const string Block = "rayAttack";

    /// <summary>Has a ray, a gun and its damage.</summary>
    public Template rayTemplate = null!;
    public SpriteAnimator? animator;
    public DirectionalAnimationsDataAsset animationsData = null!;

    /// <summary>Makes the beam thicker after a while.</summary>
    public bool incrementsSizeWithDamage;
    public float timeToIncrement = 3;
    public float rayScaleIncrement = 0.6f;

    protected readonly BasicAttackWeapon attackWeapon = new() { bullets = 1, currentBullets = 1 };
    protected readonly ProgressiveDamage progressiveDamage = new();

    // The current beam.

    protected GunScript? gunScript;
    protected LaserTowerRayBehaviour? ray;
    protected ProjectileDamageScript? projectileDamageScript;

    private readonly Damage currentDamage = new();
    private DirectionalAnimationPlayer? animationHelper;
    private DamageModifierBehaviour? damageModifier;
    private Transform? beamTransform;
    private float rayLivingTime;
    private bool incrementedSize;

    protected override AttackWeapon AttackWeapon => attackWeapon;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override void RunPassive()
    {
        base.RunPassive();
        if (isActive && ray != null) UpdateRay();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        attackTarget.LoseTarget();
        animationHelper?.Stop();
        if (ray == null) return;
        gunScript!.StopFiring();
        if (incrementedSize) beamTransform!.LocalScale -= new Vector3(0, rayScaleIncrement, 0);
        (rayLivingTime, incrementedSize, beamTransform) = (0, false, null);
        ray.Leave();
        (ray, gunScript, projectileDamageScript) = (null, null, null);
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        var block = configuration.GetConfiguration(Block, null);
        if (block == null) return;
        OnConfiguration(configuration, Block);
        attackWeapon.Configure(1, block.GetFloat("reload"));
        progressiveDamage.Configure(block.GetFloat("progressiveDamageTime"), block.GetFloat("progressiveDamageIncrementTime"), damage);
    }

    public void UpdateSkin(string postfix)
    {
        animationsData = animationsData.WithSkin(postfix);
        if (animator != null) animationHelper = new DirectionalAnimationPlayer(animator, animationsData);
    }

    public virtual void OnSpawned() { }

    public void OnPooled() => StopRunning();

    /// <summary>Turns the unit and its beam toward the target, and increases the damage.</summary>
    protected virtual void UpdateRay()
    {
        attackTarget.Update();
        var target = attackTarget.GetTarget();
        if (target == null || !target.IsAlive()) return;
        var aim = attackTarget.GetTargetPosition();
        animationHelper!.PlayTowards((aim - Transform.Position).ToVector2());
        var muzzle = animationHelper.GetOffset(AnimationsMetadataProvider.OFFSET_ATTACK);
        ray!.Transform.Place(Transform.Position + muzzle with { Z = 0 } + new Vector3(0, muzzle.Z, 0));

        // The beam ends in front of the target's picture, but at the same point on the screen.
        var layer = target.Get<LayerBehaviour>();
        var before = layer == null ? 0 : layer.yAdjust + 1;
        ray.rayTracker!.target = aim with { Y = aim.Y - before, Z = aim.Z + before };

        if (progressiveDamage.UpdateDamage(Time.Delta, currentDamage)) ConfigureDamage();
        if (incrementsSizeWithDamage) Thicken();
    }

    protected override void OnStartRunning()
    {
        var beam = PoolManager.Spawn(rayTemplate)!;
        ray = beam.Get<LaserTowerRayBehaviour>()!;
        gunScript = beam.Get<GunScript>()!;
        projectileDamageScript = beam.Get<ProjectileDamageScript>()!;
        currentDamage.SetDamage(damage);
        progressiveDamage.Reset(currentDamage);
        ConfigureDamage();
        UpdateRay();
        ray.TurnOn();
        gunScript.StartFiring(attackTarget);
        attackWeapon.Consume();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (animator == null) animator = GetInChildren<SpriteAnimator>();
        animationHelper = new DirectionalAnimationPlayer(animator!, animationsData);
        damageModifier = Get<DamageModifierBehaviour>();
    }

    protected override void OnDisable()
    {
        if (isActive) StopRunning();
    }

    private void ConfigureDamage() =>
        projectileDamageScript!.Configure(Object, currentDamage, searcherParams.GetTargetPlayers(), damageModifier);

    private void Thicken()
    {
        rayLivingTime += Time.Delta;
        if (incrementedSize || rayLivingTime < timeToIncrement) return;
        beamTransform = ray!.Object.Child("Beam")!.Transform;
        beamTransform.LocalScale += new Vector3(0, rayScaleIncrement, 0);
        incrementedSize = true;
    }
}
