using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

/// <summary>The marine's rifle. During mega damage, each shot has a visible bright trace and can stun.</summary>
public sealed class HeroMarineRangeAttackBehaviour : RangeAttackBehaviour
{
    private const string Stun = "StunModifier";

    public Template bulletTemplate = null!;
    public Template bulletTracerTemplate = null!;

    // Used with the overheated barrel.
    public Template bulletOverheatedTemplate = null!;
    public Template bulletTracerOverheatedTemplate = null!;

    /// <summary>How far from the target his shots can land.</summary>
    public float maxRandomTargetPositionOffset = 20;

    public readonly Range randomHitFloorRange = new() { minRange = -15, maxRange = 15 };
    [NameOf("sound")] public string normalShotSoundName = "";
    [NameOf("sound")] public string megadamageShotSoundName = "";
    [NameOf("sound")] public string overheatedExtraSoundName = "";

    [NameOf("clip")] private const string EnemyHit = "hero_marine_power_enemy_hit";
    [NameOf("clip")] private const string ShotLight = "hero_marine_power_shot_light";
    [NameOf("clip")] private const string BodyFlash = "hero_marine_power_shot_body_flash";
    [NameOf("clip")] private const string FloorHit = "hero_marine_power_hit_floor";
    [NameOf("clip")] private const string StunFlash = "army_marine_stun_fx";

    private readonly Action<BaseStunModifier> stunConfigurator;
    private IAudiable normalShotSound = null!, megadamageShotSound = null!, overheatedExtraSound = null!;
    private SpriteAnimator? animator;
    private ModifiersBehaviour? modifiers;
    private HeroMarinePowerMegaDamageBehaviour? megaDamage;

    public HeroMarineRangeAttackBehaviour() => stunConfigurator = stun => stun.Configure(null, megaDamage!.StunDuration);

    public override bool Fire()
    {
        var fired = base.Fire();
        if (!fired || modifiers == null) return fired;
        if (modifiers.GetModifier<HeroMarinePowerMegaDamageModifier>() is { } mega) SpawnSpecialBullet(mega.IsOverheated);
        else normalShotSound.Play(Transform);
        return fired;
    }

    /// <summary>Only shows the shot and stuns the target. The damage has already been dealt.</summary>
    public void SpawnSpecialBullet(bool overheated)
    {
        megadamageShotSound.Play(Transform);
        if (overheated) overheatedExtraSound.Play(Transform);

        var target = GetTarget();
        var from = GetMuzzle();
        var to = attackTarget.GetTargetPosition() + Rng.InUnitSphere() * maxRandomTargetPositionOffset;
        Shoot(from, to, overheated);

        Flash(EnemyHit, to.ProjectFrom3d());
        Flash(ShotLight, from.ProjectFrom3d());
        Flash(BodyFlash, Transform.Position.ToVector2());
        if (target == null) return;
        if (target.movementSpaceType == MovementSpaceType.Ground) HitFloor(to.ToVector2());
        if (target.targetType == TargetType.Unit) TryToStun(target);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        normalShotSound = new AudioHandlerSoundGroup(normalShotSoundName);
        megadamageShotSound = new AudioHandlerSoundGroup(megadamageShotSoundName);
        overheatedExtraSound = new AudioHandlerSoundGroup(overheatedExtraSoundName);
        animator = GetInChildren<SpriteAnimator>();
        modifiers = Get<ModifiersBehaviour>();
        megaDamage = Get<HeroMarinePowerMegaDamageBehaviour>();
    }

    private Vector3 GetMuzzle()
    {
        var clip = animator == null ? null : animator.CurrentClip;
        var metadata = clip == null ? null : AnimationsMetadataProvider.Instance.GetMetadata(clip.Name);
        var offset = metadata?.GetOffset(AnimationsMetadataProvider.OFFSET_ATTACK, 0) ?? Vector3.Zero;
        if (animator != null && animator.Get<Sprite>() is { } body && body.FlipX) offset.X = -offset.X;
        return Transform.Position with { Z = 0 } + offset;
    }

    private void Shoot(Vector3 from, Vector3 to, bool overheated)
    {
        var shot = PoolManager.Spawn(overheated ? bulletOverheatedTemplate : bulletTemplate);
        var bullet = shot == null ? null : shot.Get<BulletProjectileScript>();
        if (bullet == null) return;
        bullet.Fire(from, to, attackTarget, 0, 0);
        if (!bullet.Object.ActiveSelf) return;
        var tracer = PoolManager.Spawn(overheated ? bulletTracerOverheatedTemplate : bulletTracerTemplate);
        if (tracer != null) tracer.Get<BulletTracerScript>()!.TraceProjectile(bullet);
    }

    private void HitFloor(Vector2 at)
    {
        var particle = Show(FloorHit, at + Utils.RandomizePositionInFixedDirection(randomHitFloorRange, 360), Layer.LayerName.Entities);
        if (particle != null) particle.sprite!.FlipX = true;
    }

    private void TryToStun(TargetableBehaviour target)
    {
        if (modifiers!.GetModifier<HeroMarinePowerMegadamageStunnerModifier>() is not { IsStunReady: true } stunner) return;
        Flash(StunFlash, attackTarget.GetTargetPosition().ProjectFrom3d());
        ModifierUtils.AddModifier(target.modifiers, Stun, stunConfigurator);
        stunner.UseStun();
    }

    private void Flash(string clip, Vector2 at) => Show(clip, at, Layer.LayerName.Bullets);

    private ParticleScript? Show(string clip, Vector2 at, Layer.LayerName layer) =>
        world != null && world.EffectsController is { } effects ? effects.ShowClip(clip, at, layer) : null;
}
