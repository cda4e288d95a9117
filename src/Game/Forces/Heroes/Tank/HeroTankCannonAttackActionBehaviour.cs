using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>A slow, heavy gun in addition to the fast one. It chooses the largest enemy nearby, and fires when the turret points at it.</summary>
[Setting("cannonAttack.cooldown?", Into = "cooldown")]
[Setting("cannonAttack.damage?", Into = "searcherParams")]
public partial class HeroTankCannonAttackActionBehaviour : OwnTargetActionBehaviour, HeroEvents
{
    private const float FlightSeconds = 0.2f;

    [Setting("cannonAttack.range?")] public readonly Range range = new();
    [Setting("cannonAttack.damage?")] public readonly Damage damage = new();

    /// <summary>How long the tank doesn't move after a shot.</summary>
    [Setting("cannonAttack.delayAfterShot?")] public readonly Accumulator delayAfter = new() { total = 0.4f };

    public RotationTrackingBehaviour rotationTracking = null!;
    public ProjectileHitConfiguration explosionConfiguration = new();
    public HeroTankCannonShotParticlesController? cannonShotParticlesController;
    [NameOf("sound")] public string shotSoundName = "";
    [NameOf("sound")] public string explosionSoundName = "";

    private readonly TargetComparerByUnitSize targetComparer = new();
    private readonly List<TargetableBehaviour> tmpTargets = [];
    private readonly Damage temporaryDamage = new();
    private readonly Action explode;
    private IAudiable shotSound = null!, explosionSound = null!;
    private bool firePerformed;

    public HeroTankCannonAttackActionBehaviour() : base(pause: 4) => explode = DoExplosion;

    public TargetableBehaviour? Target => attackTarget.GetTarget();

    public Vector2 GetPosition() => targetable.GetPosition();

    public override Range GetRange() => range;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_0;

    public virtual void OnHeroDeploy() => cooldown.Reset();

    public virtual void OnHeroDeployCompleted() { }

    public virtual void OnHeroRecall() { }

    public override void RunPassive()
    {
        if (!targetable.IsAlive() || !cooldown.IsFull()) return;
        if (firePerformed)
        {
            attackTarget.Update(); // the shot is for this target, and not for the next one
            return;
        }
        base.RunPassive();
        // The fast gun would keep the tank busy until its magazine is empty.
        if (!isActive && attackTarget.HasTarget() && Exists(actions)) actions.StopRunningAction(this);
    }

    public override bool Run()
    {
        if (!isActive || !firePerformed)
        {
            if (!CheckRunConditions(checkTarget: true))
            {
                if (isActive) StopRunning();
                return false;
            }
            isActive = true;
            rotationTracking.Targetable = Target;
            if (IsTargetInFireAngle()) PerformShot();
        }
        else if (delayAfter.IsFull()) StopRunning();
        return isActive;
    }

    public virtual bool IsTargetInFireAngle() => Target == null || rotationTracking.IsInAngle(GetPosition(), Target.GetPosition());

    /// <summary>The turret stops turning, and the shot hits a moment later.</summary>
    public void PerformShot()
    {
        rotationTracking.Disable();
        if (cannonShotParticlesController != null) cannonShotParticlesController.PlayShot();
        shotSound.Play(Transform);
        Work.Call(this, FlightSeconds, explode);
        firePerformed = true;
        delayAfter.Reset();
    }

    public void DoExplosion()
    {
        explosionSound.Play(Transform);
        SpawnExplosion(attackTarget.GetGroundTargetPosition());
        temporaryDamage.SetDamage(damage);
        if (damageModifier != null) damageModifier.ApplyTo(temporaryDamage);
        Utils.DoDamage(Object, attackTarget.GetTargetPosition(),
            new DamageParameter { targetPlayers = targetable.EnemyPlayers, target = Target, damage = temporaryDamage });
    }

    public void SpawnExplosion(Vector3 position)
    {
        var explosion = explosionConfiguration.hitTemplate == null ? null : PoolManager.Spawn(explosionConfiguration.hitTemplate);
        if (explosion == null) return;
        var hit = explosion.Get<ProjectileHitScript>()!;
        hit.Configure(explosionConfiguration);
        hit.Hit(position, Target, -Vector2.UnitX, hitOnTarget: false, hitOnGround: true, rotateToDirection: false, Layer.LayerName.Entities);
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        firePerformed = false;
        cooldown.Reset();
        rotationTracking.Enable();
    }

    /// <summary>Finds the largest target.</summary>
    protected override TargetableBehaviour? FindTarget()
    {
        tmpTargets.Clear();
        targetSearcher.CollectValidTargets(searcherParams, range, GetRangeCenter(), tmpTargets, targetComparer);
        var largest = tmpTargets.Count == 0 ? null : tmpTargets[^1];
        tmpTargets.Clear();
        return largest;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        shotSound = new AudioHandlerSoundGroup(shotSoundName);
        explosionSound = new AudioHandlerSoundGroup(explosionSoundName);
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        delayAfter.Increase(Time.Delta);
    }
}
