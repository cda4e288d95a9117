using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>Rains missiles on an area, the first on the very place that was chosen.</summary>
public class OrbitalStrikeLogicScript : Component, PowerLogicScript, IConfigurationReceiver, Poolable
{
    private const int MostTries = 10;
    private const float SecondsToHitSound = 1;

    public Template missileTemplate = null!;

    [NotAuthored] public float area = 75;
    [NotAuthored] public int missileCount = 10;
    [NotAuthored] public Damage missileDamage = new() { rangeType = RangeType.Area };

    /// <summary>The missiles hit his enemies.</summary>
    public int player;

    /// <summary>Where a missile comes from, beside the place that it hits.</summary>
    public Interval startPositionXOffset = new(-250, 250);

    /// <summary>Off, it stays and can strike again.</summary>
    public bool returnToPoolOnCompleted = true;

    /// <summary>How far a place may lie beside the walkable ground, in mesh units.</summary>
    public float searchValidPositionRange = 30;

    [NameOf("sound")] public string launchSoundName = "";
    [NameOf("sound")] public string hitSoundName = "";

    private readonly Accumulator shootRateCooldown = new() { total = 0.1f }, cooldown = new() { total = 1 };
    private AudioHandlerSoundGroup launchSound = null!, hitSound = null!; // these from its creation on
    private Action playHitSound = null!;
    private DamageModifierBehaviour? damageModifier;
    private Vector2 basePosition;
    private bool shooting, firstMissile;

    public bool IsShooting => shooting;

    public void SetDuration(float duration) { }

    public void Init(Vector2 position, PowerLogicObserver observer) => Fire(position);

    /// <summary>Ignored while missiles fall.</summary>
    public void Fire(Vector2 targetPosition)
    {
        if (shooting) return;
        (shooting, firstMissile, basePosition) = (true, true, targetPosition);
        Transform.Place(targetPosition.ToVector3());
        cooldown.Deplete();
        shootRateCooldown.Fill();
        launchSound.Play();
        Work.Call(Object, SecondsToHitSound, playHitSound);
    }

    public void OnConfiguration(Configuration configuration)
    {
        cooldown.total = configuration.GetFloat("time");
        missileCount = configuration.GetInt("missileCount");
        area = configuration.GetFloat("area");
        shootRateCooldown.total = missileCount > 0 ? cooldown.total / missileCount : 0;
        if (configuration.GetConfiguration("missile", null) is not { } missile) return;
        missileDamage.minDamage = missile.GetFloat("minDamage");
        missileDamage.maxDamage = missile.GetFloat("maxDamage");
        missileDamage.areaDamageRange = missile.GetFloat("range");
        missileDamage.damageType = missile.GetEnum<DamageType>("damageType");
        missileDamage.considerAllMovementSpace = missile.GetBool("considerAllMovementSpace", missileDamage.considerAllMovementSpace);
    }

    public void OnSpawned() { }

    public void OnPooled() => shooting = false;

    protected override void OnCreate()
    {
        damageModifier = Get<DamageModifierBehaviour>();
        (launchSound, hitSound) = (new AudioHandlerSoundGroup(launchSoundName), new AudioHandlerSoundGroup(hitSoundName));
        playHitSound = () => hitSound.Play(Transform);
    }

    protected override void OnPhysicsStep()
    {
        if (!shooting) return;
        cooldown.Increase(Time.Delta);
        if (cooldown.IsFull())
        {
            shooting = false;
            if (returnToPoolOnCompleted) PoolManager.ReturnToPoolOrDestroy(Object);
            return;
        }
        shootRateCooldown.Increase(Time.Delta);
        if (missileCount <= 0 || !shootRateCooldown.IsFull()) return;
        shootRateCooldown.Reset();
        FireMissile();
    }

    private void FireMissile()
    {
        var missile = PoolManager.Spawn(missileTemplate);
        if (missile == null) return;
        missile.Get<ProjectileDamageScript>()!.Configure(Object, missileDamage, PlayersManager.GetEnemies(player), damageModifier);
        missile.Get<OrbitalStrikeMissileScript>()!.Fire(startPositionXOffset.Random(), GetNextTarget());
    }

    private Vector2 GetNextTarget()
    {
        var target = basePosition;
        for (var i = 0; i < MostTries; i++)
        {
            target = firstMissile ? basePosition : basePosition + (Rng.InUnitCircle() * area).ApplyGamePerspective();
            firstMissile = false;
            if (NavMesh2dUtils.TryAdjustPositionToWorld(target, searchValidPositionRange, out var valid, NavMeshAreaMasks.Walkable)) return valid;
        }
        return target;
    }
}
