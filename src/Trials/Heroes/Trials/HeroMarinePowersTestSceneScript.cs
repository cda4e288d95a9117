using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Fires at a unit from the pointer: the marine's mega shots with all their effects.</summary>
internal sealed class HeroMarinePowersTestSceneScript : Component
{
    private const float Damage = 50, HitTime = 0.1f;

    [NameOf("clip")] private const string EnemyHit = "hero_marine_power_enemy_hit";
    [NameOf("clip")] private const string ShotLight = "hero_marine_power_shot_light";
    [NameOf("clip")] private const string BodyFlash = "hero_marine_power_shot_body_flash";
    [NameOf("clip")] private const string FloorHit = "hero_marine_power_hit_floor";

    public Template bulletTemplate = null!;
    public Template bulletTracerTemplate = null!;
    public SceneObject flashObject = null!;
    public float randomSize = 3, startHeight = 15, shotStregth = 1;
    public ShakeCameraParameters shakeParameters = new() { time = .03f, magnitude = .5f, onlyInsideCamera = true };
    public Easing tweenType = Easing.Linear;

    /// <summary>The size of the target at the moment of the hit.</summary>
    public Vector2 hitScale = new(1.1f, .9f);

    private static readonly Range floorOffset = new() { minRange = -15, maxRange = 15 };

    private readonly Accumulator spawnParticleCooldown = new() { total = Utils.RATE_SPAWN_PARTICLES_DEFAULT_TIME };
    private readonly AttackTarget attackTarget = new();
    private TargetableBehaviour? target;

    protected override void OnStart()
    {
        PoolManager.poolingEnabled = false;
        TrialKeys.Of(this).Held(Key.Alpha1, "the pointer fires", ShootAtSomebody);
    }

    protected override void OnFrame() => spawnParticleCooldown.Increase(Time.Delta);

    private void ShootAtSomebody()
    {
        if (target == null || !target.IsAlive()) target = UniqueGameObjects.GetWorld()!.GetAllUnits().DFRandomItem();
        if (!spawnParticleCooldown.IsFull() || target == null || !target.IsAlive()) return;
        spawnParticleCooldown.Reset();
        Shoot(TrialField.Pointer, target);
    }

    private void Shoot(Vector2 pointer, TargetableBehaviour victim)
    {
        attackTarget.SetTarget(victim);
        var from = new Vector3(pointer, startHeight);
        var hit = attackTarget.GetTargetPosition() + Rng.InUnitSphere() * randomSize;
        var bullet = PoolManager.Spawn(bulletTemplate)!.Get<BulletProjectileScript>()!;
        bullet.Fire(from, hit, attackTarget, 0, 0);
        PoolManager.Spawn(bulletTracerTemplate)!.Get<BulletTracerScript>()!.TraceProjectile(bullet);

        var effects = UniqueGameObjects.GetWorld()!.EffectsController!;
        effects.ShowClip(EnemyHit, hit.ProjectFrom3d());
        effects.ShowClip(ShotLight, from.ProjectFrom3d());
        effects.ShowClip(BodyFlash, flashObject.Transform.Position.ToVector2());
        if (victim.movementSpaceType == MovementSpaceType.Ground)
        {
            var floor = effects.ShowClip(FloorHit, hit.ToVector2() + Utils.RandomizePositionInFixedDirection(floorOffset, 360), Layer.LayerName.Entities);
            if (floor != null) floor.sprite!.FlipX = true;
        }
        shakeParameters.Shake(attackTarget.GetTargetPosition());

        Tween.Scale(victim.Object, 1, HitTime).From(new Vector3(hitScale, 1)).Ease(tweenType);
        victim.health!.doDamage(new DamageData(Object, Damage, DamageType.True, RangeType.Ranged));
        var push = hit.ProjectFrom3d() - from.ProjectFrom3d();
        if (push != Vector2.Zero) victim.Transform.Position += new Vector3(Vector2.Normalize(push) * shotStregth, 0);
    }
}
