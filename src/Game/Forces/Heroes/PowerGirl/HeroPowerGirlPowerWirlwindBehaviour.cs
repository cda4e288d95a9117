using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>
/// She spins, and everything around her explodes. There is a clip for the beginning, one that repeats for each spin, and one for the end.
/// If she is interrupted, the power ends immediately.
/// </summary>
public sealed class HeroPowerGirlPowerWirlwindBehaviour : AnimatedHeroPowerBehaviour
{
    private const string Fire = "MechaFlamewalkerFire"; // units that are already burning don't burn twice
    private const float ExplodeTime = 0.54f; // the damage of one spin is spread over this time
    private const float MostMoved = 50;
    private const float RingTurn = 0.5f; // radians from one spin to the next

    [NameOf("clip")] public string specialClipNameLoop = "";
    [NameOf("clip")] public string specialClipNameEnd = "";
    public int spins = 2;

    // A ring of explosions for each spin.
    public int explosionsPerSpin = 6;
    public float explosionInterval = 0.065f;
    public float explosionRadius = 65;
    public float bombletDelay = 0.1f;

    /// <summary>The look and sound of an explosion.</summary>
    public ProjectileHitConfiguration hitConfiguration = new();
    public ParticleConfigurationAsset? decalConfiguration;

    public HeroPowerGirlPowerDelayedBombletsScript delayedBomblets = null!;
    public Template? fireModifierEffectTemplate;

    private readonly Damage damage = new() { rangeType = RangeType.Area, areaDamageReducedByDistance = false };
    private readonly Accumulator damageTime = new() { total = 0.1f };
    private readonly Accumulator modifiersTime = new() { total = 0.4f };
    private readonly List<Vector2> blasts = []; // for this spin
    private readonly List<TargetableBehaviour> burning = [];
    private readonly Action<BaseDamageModifier> fireConfigurator;
    private World world = null!;
    private Clip? loopClip, endClip;
    private Clip? part; // the current one of the three clips
    private BaseDamageModifierConfiguration fire;
    private MovementSpaceType damageMovementTargetType;
    private bool power1SpecialDelayedBomblets, power1SpecialThermobaricAmmo;
    private int spinsToMake;
    private float spinTime;
    private int blown, bombed; // how many of the ring's explosions and bomblets are done

    public HeroPowerGirlPowerWirlwindBehaviour() => fireConfigurator = modifier => modifier.Configure(fire);

    public bool IsExploding => part != null && part == loopClip;

    public override void Configure(Configuration specialConfiguration)
    {
        base.Configure(specialConfiguration);
        damage.areaDamageRange = specialConfiguration.GetFloat("range");
        damage.minDamage = damage.maxDamage = specialConfiguration.GetFloat("totalDamage") * damageTime.total / ExplodeTime;
        damage.damageType = specialConfiguration.GetEnum<DamageType>("damageType");
        damage.considerAllMovementSpace = specialConfiguration.GetBool("considerAllMovementSpace", false);
        damageMovementTargetType = specialConfiguration.GetEnum<MovementSpaceType>("movementTargetType");
        power1SpecialDelayedBomblets = specialConfiguration.GetConfiguration("power1SpecialDelayedBomblets").GetBool("enabled", false);
        var ammo = specialConfiguration.GetConfiguration("power1SpecialThermobaricAmmo");
        power1SpecialThermobaricAmmo = ammo.GetBool("enabled", false);
        fire = new BaseDamageModifierConfiguration
        {
            effectTemplate = fireModifierEffectTemplate,
            duration = ammo.GetFloat("fireModifierDuration", 3),
            totalDamage = ammo.GetFloat("fireModifierTotalDamage", 200),
            damageType = ammo.GetEnum("fireModifierDamageType", DamageType.True),
            damageSource = Object,
        };
    }

    public override void EndPower()
    {
        base.EndPower();
        part = null;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        world = UniqueGameObjects.GetWorld()!;
        loopClip = SpriteCache.Instance.GetAnimation(specialClipNameLoop);
        endClip = SpriteCache.Instance.GetAnimation(specialClipNameEnd);
        animator!.Completed.Add(OnClipCompleted);
    }

    protected override void OnDestroy() => animator!.Completed.Remove(OnClipCompleted);

    protected override void StartPower()
    {
        spinsToMake = spins;
        part = specialClip;
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (part != null && !animator!.IsPlaying(part))
        {
            if (part == specialClip) Recharge(); // nothing has exploded yet
            part = null;
        }
        if (!IsExploding) return;
        spinTime += Time.Delta;
        while (blown < blasts.Count && spinTime >= blown * explosionInterval) DoExplosion(blasts[blown++]);
        if (power1SpecialDelayedBomblets && spinsToMake == 0)
            while (bombed < blasts.Count && spinTime >= bombed * explosionInterval + bombletDelay) delayedBomblets.LaunchBombs(blasts[bombed++]);
        if (damageTime.IsDue(Time.Delta))
            Utils.DoDamage(Object, targetable!.GetPosition().ToVector3(),
                new DamageParameter { targetPlayersFlags = targetable.targetPlayersFlags, damage = damage });
        if (!power1SpecialThermobaricAmmo) return;
        if (modifiersTime.IsDue(Time.Delta)) SetOnFire();
    }

    private void OnClipCompleted(SpriteAnimator from, Clip clip)
    {
        if (part == null || clip != part) return;
        part = clip == endClip ? null : clip == loopClip && spinsToMake == 0 ? endClip : loopClip;
        if (part == null) return; // that was the last clip
        Perform(animator!, part);
        if (part == loopClip) BeginSpin();
    }

    private void BeginSpin()
    {
        (spinTime, blown, bombed) = (0, 0, 0);
        damageTime.Deplete();
        modifiersTime.Deplete();
        blasts.Clear();
        Utils.GetPointsInCircle(explosionRadius, explosionsPerSpin, blasts, (spins - spinsToMake) * RingTurn);
        var valid = 0;
        for (var i = 0; i < blasts.Count; i++)
            if (world.ValidatePosition(targetable!.GetPosition() + blasts[i], MostMoved, out var place)) blasts[valid++] = place;
        blasts.RemoveRange(valid, blasts.Count - valid);
        spinsToMake--;
    }

    private void DoExplosion(Vector2 place)
    {
        var blast = hitConfiguration.hitTemplate == null ? null : PoolManager.Spawn(hitConfiguration.hitTemplate);
        if (blast != null)
        {
            var hit = blast.Get<ProjectileHitScript>()!;
            hit.Configure(hitConfiguration);
            hit.Hit(place.ToVector3(), null, -Vector2.UnitY, hitOnTarget: false, hitOnGround: true,
                hitConfiguration.useProjectileDirection, Layer.LayerName.Entities);
        }
        if (decalConfiguration != null) ParticleSystem.Instance.Spawn(Object, place.ToVector3(), Vector3.UnitX, decalConfiguration);
    }

    private void SetOnFire()
    {
        burning.Clear();
        Utils.CollectTargetsInArea(targetable!.targetPlayersFlags, new TargetsFilter
        {
            areaCenter = targetable.GetPosition(), range = damage.areaDamageRange, targets = burning,
            movementSpaceType = damageMovementTargetType, targetType = TargetType.All,
        });
        foreach (var target in burning) ModifierUtils.AddModifier(target.modifiers, Fire, fireConfigurator);
        burning.Clear();
    }
}
