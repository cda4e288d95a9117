using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// While his clones are with him, he dodges hits when he isn't moving, and leaves an illusion behind. With upgrades, that place explodes,
/// and a second illusion runs at the attacker.
/// </summary>
[Setting("special_clones.dodgeMinTime", Into = "cooldown")]
[Setting("special_clones.dash_range", Into = "dashOffsetRange.maxRange")]
public sealed partial class HeroZudarudDodgeAttackBehaviour : HeroDodgeBehaviour
{
    private const float SpawnAnimTime = 0.233f;
    private const int RingPoints = 5;

    /// <summary>Left along the way.</summary>
    public ProjectileParticleConfiguration dashParticleConfiguration = new();
    public readonly Accumulator dashParticleCooldown = new() { total = 0.1f };

    // Shown where an illusion appears.
    public ProjectileParticleConfiguration illusionParticleA = new();
    public ProjectileParticleConfiguration illusionParticleB = new();
    public ProjectileParticleConfiguration explosionParticleConfig = new();

    public Template illusionTemplate = null!;
    public Template delayedActivationTemplate = null!;

    /// <summary>The running figure, before it becomes an illusion too.</summary>
    public Template dodgingIllusionTemplate = null!;

    [Setting("special_clones.duration")] private readonly Accumulator dodgeDuration = new() { total = 10 };
    [Setting("special_clones.specialIllusion.cooldown")] private readonly Accumulator specialExtraIllusionCooldown = new() { total = 0.1f };
    [Setting("special_clones.specialExplosion.damage?")] private readonly Damage explosionDamage = new();
    private readonly List<Vector2> pointListTemp = [];
    private readonly List<TargetableBehaviour> targets = [];
    private readonly Action<SceneObject> arrive;
    [Setting("special_clones.specialExplosion.enabled", false)] private bool specialExplosionEnabled;
    [Setting("special_clones.specialIllusion.enabled", false)] private bool specialExtraIllusionEnabled;
    [Setting("special_clones.specialIllusion.range")] private float specialIllusionDashRange;
    private bool isInvulnerable;

    public HeroZudarudDodgeAttackBehaviour() => arrive = Arrive;

    protected override float DashSpeed => 300;

    private Sprite Body => animator!.Sprite!;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override void RunPassive()
    {
        base.RunPassive();
        specialExtraIllusionCooldown.Increase(Time.Delta);
        if (!dodgeEnabled) return;
        dodgeDuration.Increase(Time.Delta);
        if (dodgeDuration.IsFull()) EndDodging();
    }

    /// <summary>Ended early, because he has died or gone home.</summary>
    public void EndDodging()
    {
        dodgeEnabled = false;
        dodgeDuration.Deplete();
    }

    public override void DoDash()
    {
        LeaveIllusion();
        if (specialExplosionEnabled) ExplodeAndDamage();
        if (specialExtraIllusionEnabled && specialExtraIllusionCooldown.IsFull())
        {
            specialExtraIllusionCooldown.Reset();
            SendIllusion();
        }
        isInvulnerable = !health!.invulnerable;
        health.invulnerable = true;
        base.DoDash();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (isInvulnerable) health!.invulnerable = false;
        isInvulnerable = false;
    }

    protected override bool DodgeIsAvailable() => base.DodgeIsAvailable() && (movement == null || !movement.IsMoving());

    protected override bool FindEndPoint(SceneObject? attacker)
    {
        if (attacker == null) return false;
        targetPosition = attacker.Transform.Position.ToVector2();
        return FindValidDodgePosition(AwayFrom(targetPosition), out endPoint);
    }

    protected override void OnLateFrame()
    {
        if (!IsDashing) return;
        if (dashParticleCooldown.IsDue(Time.Delta)) Show(dashParticleConfiguration);
    }

    private void LeaveIllusion()
    {
        var illusion = SpawnIllusion(Place);
        if (illusion == null) return;
        Show(illusionParticleA);
        Show(illusionParticleB);
        var delay = PoolManager.Spawn(delayedActivationTemplate);
        if (delay != null) delay.Get<DelayedObjectActivation>()!.DelayedActivation(illusion, SpawnAnimTime, null);
    }

    private void ExplodeAndDamage()
    {
        Show(explosionParticleConfig);
        targets.Clear();
        Utils.CollectTargetsInArea(targetable!.EnemyPlayers, new TargetsFilter
        {
            areaCenter = Place, range = explosionDamage.areaDamageRange, targets = targets, targetType = TargetType.All,
            movementSpaceType = explosionDamage.considerAllMovementSpace ? MovementSpaceType.All : MovementSpaceType.Ground,
        });
        Utils.DoDamageToTargets(Place, Object, explosionDamage, bleed: false, targets, disableAnimation: false);
        targets.Clear();
    }

    private void SendIllusion()
    {
        if (!FindGoal(out var goal)) return;
        var runner = PoolManager.Spawn(dodgingIllusionTemplate);
        if (runner == null) return;
        runner.Transform.Place(Place.ToVector3());
        runner.GetInChildren<Sprite>()!.FlipX = goal.X < Place.X;
        Tween.Move(runner, new Vector3(goal, runner.Transform.Position.Z), Vector2.Distance(Place, goal) / DashSpeed).OnComplete(arrive, runner);
    }

    private void Arrive(SceneObject runner)
    {
        SpawnIllusion(runner.Transform.Position.ToVector2());
        PoolManager.ReturnToPoolOrDestroy(runner);
    }

    /// <summary>Toward the attacker. If there is no ground there, a place around him, or halfway to the attacker.</summary>
    private bool FindGoal(out Vector2 goal)
    {
        goal = Place;
        var way = targetPosition - Place;
        if (world == null || way == Vector2.Zero) return false;
        way = Vector2.Normalize(way);
        goal = Place + way * specialIllusionDashRange;
        if (world.IsValidPosition(goal) || world.FindValidPositionInCircle(Place, specialIllusionDashRange, RingPoints, pointListTemp, out goal)) return true;
        goal = targetPosition - way * (dashOffsetRange.maxRange / 2);
        return world.IsValidPosition(goal);
    }

    private SceneObject? SpawnIllusion(Vector2 at)
    {
        var illusion = PoolManager.Spawn(illusionTemplate);
        if (illusion == null) return null;
        illusion.Transform.Place(at.ToVector3());
        illusion.GetInChildren<Sprite>()!.FlipX = targetPosition.X <= at.X;
        return illusion;
    }

    private void Show(in ProjectileParticleConfiguration particle)
    {
        var shown = ParticleSystem.Instance.Spawn(Object, Place.ToVector3(), Vector3.UnitX, particle, 1);
        if (shown != null) shown.sprite!.FlipX = Body.FlipX;
    }
}
