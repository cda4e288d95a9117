using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>
/// Releases orbs in fans, and watches them until they burst. An orb that comes too close to the boss must not charge there, and a charging
/// orb must not hurt units on contact.
/// </summary>
public sealed partial class RaadBossPowerQuantumAttackScript : RaadBossPowerAttack, IConfigurationReceiver
{
    public Template projectileTemplate = null!;

    /// <summary>The orbs hurt this unit's enemies. If content doesn't set it, the one on this object is used.</summary>
    public TargetableBehaviour? targetable;

    /// <summary>From the charge to where an orb starts. It is mirrored on the boss's left.</summary>
    public Vector3 projectileStartOffset;

    /// <summary>How high above the ground the orbs burst.</summary>
    public float projectileMovementHeight = 30;

    /// <summary>Lowers the position on the ground and raises the height by this much, so that the picture stays where it is.</summary>
    public float projectileYAdjust = 5;

    /// <summary>The number of orbs in each fan.</summary>
    public int[] projectileCounts = [3, 4];

    /// <summary>The width of a fan in degrees.</summary>
    [Setting("angleRange?")] public float angleRange = 180;

    /// <summary>How far an orb flies.</summary>
    [Setting("minTravelDistance?", Into = "a"), Setting("maxTravelDistance?", Into = "b")] public Interval targetDistance = new(150, 750);

    [NameOf("setting")] public string projectileConfigurationKey = "raad_boss_power_quantum.quantumProjectile";

    /// <summary>The number of fans in one shot, the distance from one to the next, and the seconds until they are in place.</summary>
    [Setting("fireCount?")] public int fireCount = 1;
    [Setting("fireSpawnOffset?")] public float fireSpawnOffset = 170;
    [Setting("fireSpawnMovementTime?")] public float fireSpawnMovementTime = 1.5f;
    public Easing fireSpawnEase = Easing.CubicOut;

    /// <summary>Aims at the Rarozira instead of down the screen. The direction varies within the given number of degrees.</summary>
    [Setting("useRaroziraDirection?")] public bool useRaroziraDirection;
    [Setting("directionRandomAngleOffset?")] public float directionRandomAngleOffset;

    /// <summary>An orb that comes closer to the boss than this starts to charge. With 0, orbs can pass him.</summary>
    [Setting("minProjectileDistanceToBoss?")] public float minProjectileDistanceToBoss;

    private readonly AttackTarget attackTarget = new();
    private readonly PoolableReferenceList<EnemyRaadQuantumProjectileController> projectiles = new();
    private readonly Accumulator findBossCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    private int countIndex;

    /// <summary>True while some of its orbs are still flying.</summary>
    public bool IsWatching => projectiles.Count > 0;

    public override void DoAttack()
    {
        for (var i = fireCount - 1; i >= 0; i--) ReleaseFan(fireSpawnOffset * i);
        EventDoAttackCompleted.Raise(this);
    }

    public override void OnStartLoading() { }
    public override void OnStopLoading() { }
    public override void DestroyPower() { }
    public override float GetAttackDuration() => 0;
    public override void SetHidden(bool hidden) { }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        if (configuration.HasValue("projectileCounts"))
        {
            var length = configuration.GetItemsCount<int>("projectileCounts");
            if (projectileCounts.Length != length) projectileCounts = new int[length];
            configuration.GetIntArray("projectileCounts", projectileCounts);
        }
    }

    protected override void OnCreate()
    {
        if (targetable == null) targetable = Get<TargetableBehaviour>();
    }

    protected override void OnPhysicsStep()
    {
        if (projectiles.Count == 0) return;
        if (minProjectileDistanceToBoss > 0) KeepFromBoss();
        for (var i = 0; i < projectiles.Count; i++)
        {
            var orb = projectiles.Get(i);
            if (orb == null || orb.GetState() == EnemyRaadQuantumProjectileController.State.Traveling) continue;
            orb.rateDamage.DisableDamage();
            projectiles.Remove(orb);
        }
        projectiles.RemoveUnreferenced();
    }

    private void KeepFromBoss()
    {
        if (!findBossCooldown.IsDue(Time.Delta)) return;
        var boss = SceneObject.FindFirst<RaadBossScript>();
        if (boss == null) return;
        var place = boss.Transform.Position.ToVector2();
        for (var i = 0; i < projectiles.Count; i++)
        {
            var orb = projectiles.Get(i);
            if (orb != null && orb.GetState() == EnemyRaadQuantumProjectileController.State.Traveling
                && Utils.IsInRange(place, orb.projectile.GetGroundPosition().ToVector2(), minProjectileDistanceToBoss)) orb.StartCharging();
        }
    }

    private void ReleaseFan(float headStart)
    {
        var count = projectileCounts[countIndex];
        countIndex = (countIndex + 1) % projectileCounts.Length;
        var main = GetMainDirection();
        var start = GetStartPosition();
        for (var i = 0; i < count; i++)
        {
            var way = main.Rotate(float.DegreesToRadians(angleRange / count * (i + 0.5f) - angleRange / 2)).ToVector3();
            Release(start, start + way * targetDistance.Random(), start + way * headStart);
        }
    }

    private Vector3 GetStartPosition()
    {
        var (place, offset) = (Transform.Position with { Z = 0 }, projectileStartOffset);
        var boss = SceneObject.FindFirst<RaadBossScript>();
        if (boss != null && place.X < boss.Transform.Position.X) offset.X = -offset.X;
        return place + offset + new Vector3(0, -projectileYAdjust, projectileYAdjust);
    }

    private Vector2 GetMainDirection()
    {
        var direction = -Vector2.UnitY;
        var rarozira = useRaroziraDirection ? RaadBossStage.FindRarozira() : null;
        var way = rarozira == null ? Vector2.Zero : rarozira.GetPosition() - Transform.Position.ToVector2();
        if (way != Vector2.Zero) direction = Vector2.Normalize(way);
        return direction.Rotate(float.DegreesToRadians(Rng.Range(-directionRandomAngleOffset, directionRandomAngleOffset) / 2));
    }

    private void Release(Vector3 start, Vector3 destination, Vector3 ahead)
    {
        var orb = PoolManager.Spawn(projectileTemplate);
        if (orb == null) return;
        orb.Get<GameSettingsConfigurationScript>()!.Configure(projectileConfigurationKey);
        orb.Get<ProjectileDamageScript>()!.Configure(targetable!.Object, null, targetable.EnemyPlayers, null);
        attackTarget.LoseTarget();
        attackTarget.SetTargetPosition(destination with { Z = projectileMovementHeight });
        var missile = orb.Get<MissileBehaviour>()!;
        missile.Fire(start, attackTarget);
        var controller = orb.GetInChildren<EnemyRaadQuantumProjectileController>()!;
        controller.rateDamage.EnableDamage();
        projectiles.Add(controller);
        if (ahead != start) Tween.Value(orb, start, ahead, fireSpawnMovementTime, missile.SetPosition).Ease(fireSpawnEase);
    }
}
