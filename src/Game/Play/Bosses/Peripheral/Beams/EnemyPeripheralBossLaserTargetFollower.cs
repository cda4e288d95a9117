using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Bosses;

/// <summary>
/// The end of a beam on the ground. It jumps to its first target and heats up there. Then it chases units, and burns everyone on its way from
/// one to the next.
/// </summary>
public sealed class EnemyPeripheralBossLaserTargetFollower : Component
{
    [NameOf("text")] private const string Run = "REMARK_RUN_FROM_BEAM";

    public NavMovementSimpleImplementation navMovement = null!;
    public LaserGunScript laserGun = null!;

    /// <summary>The mark on the ground that shows where the beam is heading.</summary>
    public Template? targetingTemplate;

    /// <summary>The time to heat up before the beam burns.</summary>
    public Accumulator preparationCooldown = new() { total = 3 };

    private readonly AttackTarget attackTarget = new(), followerAttackTarget = new();
    private EnemyPeripheralBossTargeting? targeting;
    private SquadBehaviour? chasedSquad;
    private bool prepared, isActivated = true;

    /// <summary>True if the beam takes part in the salvo.</summary>
    public bool IsActivated => isActivated;

    public TargetableBehaviour? GetTarget() => attackTarget.GetTarget();

    public void Activate() => isActivated = true;

    public void Deactivate()
    {
        isActivated = false;
        TurnOff();
    }

    /// <summary>The speed is in world units per thirtieth of a second.</summary>
    public void SetSpeed(float speed) => Get<MovementBehaviour>()!.Speed = speed;

    public void SetPosition(Vector3 position) => Transform.Place(position);

    public void TurnOff()
    {
        if (targeting != null) targeting.Hide();
        laserGun.StopFiring();
        chasedSquad = null;
        navMovement.Stop();
        PrepareLaser();
    }

    /// <summary>The unit to chase from now on.</summary>
    public void UpdateTarget(TargetableBehaviour? target)
    {
        if (!isActivated) return;
        var squad = target == null ? null : target.Get<SquadMemberBehaviour>()?.Squad;
        if (squad != null && squad != chasedSquad) ShowRun(squad);
        chasedSquad = squad;
        attackTarget.SetTarget(target);
        if (targeting != null)
        {
            if (target != null) targeting.Show(GetTargetingPosition());
            else targeting.Hide();
        }
        if (laserGun.IsFiring) return;
        laserGun.StartFiring(followerAttackTarget);
        if (target != null) SetPosition(attackTarget.GetGroundTargetPosition());
        PrepareLaser();
        Aim();
    }

    public void PrepareLaser()
    {
        prepared = false;
        preparationCooldown.Deplete();
        laserGun.rateDamage!.DisableDamage();
    }

    public void CompletePrepareLaser()
    {
        prepared = true;
        preparationCooldown.Deplete();
        var beam = laserGun.LaserRay == null ? null : laserGun.LaserRay.Get<EnemyPeripheralBossBeamRayBehaviour>();
        if (beam != null) beam.CompletePreparation();
        laserGun.rateDamage!.EnableDamage(followerAttackTarget);
    }

    /// <summary>The position of the target's squad, if it has one.</summary>
    public Vector2 GetTargetingPosition()
    {
        var target = attackTarget.GetTarget();
        if (target != null && target.Get<SquadMemberBehaviour>() is { } member && member.Squad is { Exists: true } squad)
            return squad.Transform.Position.ToVector2();
        return attackTarget.GetGroundTargetPosition().ToVector2();
    }

    protected override void OnEnable()
    {
        var marker = targetingTemplate == null ? null : PoolManager.Spawn(targetingTemplate);
        if (marker == null) return;
        targeting = marker.Get<EnemyPeripheralBossTargeting>();
        targeting!.Init(visible: false);
    }

    /// <summary>The mark is an object of its own, so it would stay.</summary>
    protected override void OnDisable()
    {
        TurnOff();
        if (targeting != null) PoolManager.ReturnToPoolOrDestroy(targeting.Object);
        targeting = null;
    }

    protected override void OnPhysicsStep()
    {
        if (!isActivated) return;
        attackTarget.Update();
        preparationCooldown.Increase(Time.Delta);
        if (!attackTarget.HasTarget()) return;
        if (!prepared && preparationCooldown.IsFull()) CompletePrepareLaser();
        Aim();
        navMovement.SetDestination(attackTarget.GetGroundTargetPosition().ToVector2());
        if (targeting != null) targeting.SetPosition(GetTargetingPosition());
    }

    private static void ShowRun(SquadBehaviour squad)
    {
        if (!squad.Object.ActiveInScene) return; // a drop gun without legs
        if (UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player) player.ShowRemark(squad.Transform.Position.ToVector2(), Run);
    }

    /// <summary>Moves the beam and its damage to this object's position.</summary>
    private void Aim()
    {
        var place = Transform.Position with { Z = 0 };
        followerAttackTarget.SetTargetPosition(place);
        laserGun.rateDamage!.AttackTarget.SetTargetPosition(place);
        laserGun.SetEndLaserPosition(place.ToVector2());
    }
}
