using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>Throws a bomb in front of the nearest enemy, which sweeps away anyone who comes too close.</summary>
public sealed class RaadBossRepulsionSpecialAttackScript : RaadBossSpecialAttackScript
{
    private const float ShotDelay = 0.1f; // after its flash
    private const float ShortestPart = 0.01f; // a share of the flight time

    [NameOf("sound")] private const string ShootSound = "RaadBossRepulsionShootSound";

    /// <summary>A projectile that flies in an arc and can carry objects.</summary>
    public Template projectileTemplate = null!;

    public Template repulsionBombTemplate = null!;
    public ParticleConfigurationAsset? glowParticle;

    /// <summary>How far in front of the target it lands.</summary>
    public float offsetFromTarget = 30;

    public int gravity = 1;

    /// <summary>The flight time in seconds.</summary>
    public float t1 = 0.35f;

    /// <summary>Shortens the flight time for closer targets. The whole time is used at the distance below.</summary>
    public bool useDistanceToTargetForT1 = true;
    public float maxDistanceToTargetForT1 = 1000;

    /// <summary>Where the bomb starts, relative to him.</summary>
    public Vector3 projectileOffset = new(0, 0, 50);

    /// <summary>Aims at where a moving target will be.</summary>
    public bool useEstimatedPosition = true;

    private readonly AbilityAim aim = new();
    private readonly Damage damage = new();
    private readonly AudioHandlerSoundGroup soundShoot = new(ShootSound);
    private RaadBossModel model = null!;

    public override bool AbilityCondition() => aim.Find(range);

    public override void DoSpecialAttack() => model.FireRepulsion(Shoot, Finish);

    public override void RunPassive()
    {
        base.RunPassive();
        aim.Target.Update();
    }

    protected override void Configure(Configuration block)
    {
        base.Configure(block);
        ConfigurationUtils.ConfigureRange(block, range);
        ConfigurationUtils.ConfigureDamage(block, damage, aim.Search);
        offsetFromTarget = block.GetFloat("offsetFromTarget", offsetFromTarget);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        model = GetInChildren<RaadBossModel>(includeInactive: true)!;
        aim.Init(targetable!);
    }

    private void Shoot()
    {
        if (!isActive) return;
        if (glowParticle != null) ParticleSystem.Instance.Spawn(Object, Transform.Position with { Z = 0 } + projectileOffset, -Vector3.UnitY, glowParticle);
        soundShoot.Play(Transform);
        Work.Call(this, ShotDelay, Lob);
    }

    private void Lob()
    {
        var missile = isActive ? PoolManager.Spawn(projectileTemplate) : null;
        if (missile == null) return;
        var origin = Transform.Position with { Z = 0 };
        var parabola = missile.Get<ParabolaBehaviour>()!;
        parabola.g = gravity;
        parabola.t1 = GetFlightTime(Vector2.Distance(origin.ToVector2(), aim.Target.GetTargetPosition().ToVector2()));
        var place = useEstimatedPosition ? aim.Target.GetTargetEstimatedPosition(parabola.t1) : aim.Target.GetTargetPosition();
        parabola.Fire(origin + projectileOffset, MissileAim.StopShort(place with { Z = 0 }, origin, offsetFromTarget), aim.Target);
        RaadBossAttackBomb.Attach(missile, repulsionBombTemplate, damage, targetable!.EnemyPlayers);
    }

    private float GetFlightTime(float distance) =>
        useDistanceToTargetForT1 ? t1 * Math.Max(distance / maxDistanceToTargetForT1, ShortestPart) : t1;
}
