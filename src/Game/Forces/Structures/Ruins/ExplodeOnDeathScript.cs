using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>
/// A structure that explodes when it is destroyed. The strength of the explosion depends on its health, and it also throws a ring of
/// bombs.
/// </summary>
public sealed partial class ExplodeOnDeathScript : Component
{
    private const float Scatter = 12;

    /// <summary>The targetable of the structure.</summary>
    public TargetableBehaviour targetable = null!;
    public HealthBehaviour health = null!;

    [Setting("explodeOnDeath?.considerAllMovementSpace?", Into = "considerAllMovementSpace")]
    [Setting("explodeOnDeath?.areaDamageRange?", Into = "areaDamageRange")]
    [Setting("explodeOnDeath?.damageType?", Into = "damageType")]
    public Damage damage = new() { rangeType = RangeType.Area };

    public Template selfDestructProjectileTemplate = null!;
    [Setting("explodeOnDeath?.bombs.damage?")] public Damage selfDestructDamage = new() { rangeType = RangeType.Area };
    [Setting("explodeOnDeath?.bombs.bombs?")] public int selfDestructBombs = 7;

    /// <summary>The distance between the structure and the points of impact.</summary>
    [Setting("explodeOnDeath?.bombs.range?")] public float selfDestructRange = 80;

    private readonly List<Vector2> selfDestructBombsDestinations = [];
    private readonly AttackTarget nobody = new();
    [Setting("explodeOnDeath?.damagePerHealthPercentage")] private float damageHealthPercentage;
    [Setting("explodeOnDeath?.enabled?")] private bool specialEnabled;

    /// <summary>Enabled by its settings.</summary>
    public bool IsArmed => specialEnabled;

    private Vector3 Place => targetable.Transform.Position with { Z = 0 };

    public void DoDamage() => Utils.DoDamage(targetable.Object, Place, new DamageParameter { damage = damage, targetPlayers = targetable.EnemyPlayers });

    public void FireBombs()
    {
        selfDestructBombsDestinations.Clear();
        Utils.GetPointsInCircle(selfDestructRange, selfDestructBombs, selfDestructBombsDestinations);
        foreach (var point in selfDestructBombsDestinations)
            FireProjectile(Place + new Vector3(point.X + Rng.Range(-Scatter, Scatter), point.Y + Rng.Range(-Scatter, Scatter), 0));
    }

    public void FireProjectile(Vector3 destination)
    {
        var bomb = PoolManager.Spawn(selfDestructProjectileTemplate);
        if (bomb == null) return;
        bomb.Transform.Place(Place);
        if (bomb.Get<ProjectileDamageScript>() is { } payload)
        {
            payload.Configure(targetable.Object, selfDestructDamage, targetable.EnemyPlayers, null);
            if (payload is ProjectilePerformDamageScript delivery) delivery.targetGround = true;
        }
        var parabola = bomb.Get<ParabolaBehaviour>()!;
        parabola.startDt = Rng.Range(0, parabola.t1 / 4); // so that they don't all land at the same time
        parabola.Fire(Place, destination, nobody);
    }

    protected override void OnCreate() => health.EventDeath.Add(HandleDeath);

    protected override void OnStart() => damage.minDamage = damage.maxDamage = health.initHealth * damageHealthPercentage / 100;

    private void HandleDeath(HealthBehaviour dead)
    {
        if (!specialEnabled) return;
        DoDamage();
        FireBombs();
    }
}
