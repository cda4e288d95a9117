using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Army;

/// <summary>Emits the flames of a burst, one after the other. The first one starts a fire where it lands.</summary>
public sealed partial class MechaFlamethrowerIgniterScript : Component, IConfigurationReceiver, Poolable
{
    private const float BurstSeconds = 0.8f;

    /// <summary>Below this distance, the flames come one by one and don't scatter.</summary>
    private const float ShortWay = 30;
    private const float Scatter = 4;

    private static readonly AttackTarget noTarget = new();

    public Template flameParticleTemplate = null!;

    /// <summary>A group of flames for longer distances.</summary>
    public Template? flameParticleGroupTemplate;

    [Carries(typeof(FireAreaEffectDamageScript))] public Template fireFloorTemplate = null!;

    /// <summary>World units per second.</summary>
    public float particleSpeed = 300;

    /// <summary>Played during a burst.</summary>
    [NameOf("sound")] public string burnSoundName = "";

    private readonly Accumulator fireTime = new() { total = 0.06f };
    private readonly Action shutDown;

    // The damage of the burning ground: first the initial hit, then the damage over time.
    private readonly Damage explosionDamageData = new();
    private readonly Damage modifierDamageData = new();
    [Setting("flamethrower?.fireFloorRange")] private float areaRange = 50;
    [Setting("flamethrower?.fireModifierDuration")] private float fireModifierDuration = 2;
    [Setting("flamethrower?.fireFloorDuration")] private float fireFloorDuration = 4.5f;

    private TargetableBehaviour targetable = null!;
    private RangeAttackBehaviour rangeAttack = null!;
    private DamageModifierBehaviour? damageModifier;
    private IAudiable burnSound = null!;
    private Vector3 origin, destination;
    private int particlesCreated;
    private bool isFiring;
    private bool visible = true;

    public MechaFlamethrowerIgniterScript() => shutDown = ShutDown;

    public void SetVisible(bool visible) => this.visible = visible;

    public void StartFire(Vector3 origin, Vector3 destination)
    {
        (this.origin, this.destination) = (origin, destination);
        isFiring = true;
        var strength = rangeAttack.damage.GetRandomDamage();
        explosionDamageData.minDamage = explosionDamageData.maxDamage = damageModifier == null ? strength : damageModifier.ApplyDamage(strength);
        burnSound.Stop(); // a loop never ends by itself
        burnSound.Play(Transform);
        Work.Call(Object, BurstSeconds, shutDown);
    }

    public void ShutDown()
    {
        particlesCreated = 0;
        isFiring = false;
        burnSound.Stop();
        fireTime.Reset();
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        if (configuration.GetConfiguration("flamethrower", null) is not { } block) return;
        modifierDamageData.minDamage = modifierDamageData.maxDamage = block.GetFloat("fireModifierTotalDamage");
        foreach (var damage in (ReadOnlySpan<Damage>)[explosionDamageData, modifierDamageData])
        {
            damage.armorPenetration = block.GetFloat("fireFloorArmorPenetration");
            damage.damageType = block.GetEnum<DamageType>("fireFloorDamageType");
            damage.rangeType = block.GetEnum<RangeType>("fireFloorRangeType");
        }
    }

    public void OnPooled() => ShutDown();

    protected override void OnCreate()
    {
        targetable = Get<TargetableBehaviour>()!;
        rangeAttack = Get<RangeAttackBehaviour>()!;
        damageModifier = Get<DamageModifierBehaviour>();
        burnSound = new AudioHandlerSoundGroup(burnSoundName);
    }

    protected override void OnPhysicsStep()
    {
        if (!isFiring) return;
        if (fireTime.IsDue(Time.Delta)) LaunchParticle();
    }

    private void LaunchParticle()
    {
        particlesCreated++;
        var isFirst = particlesCreated == 1;
        if (!visible && !isFirst) return;
        var distance = Vector3.Distance(origin, destination);
        var isShort = distance < ShortWay;
        var flame = PoolManager.Spawn(isShort || flameParticleGroupTemplate == null ? flameParticleTemplate : flameParticleGroupTemplate);
        if (flame == null) return;
        flame.GetInChildren<Sprite>()!.Visible = visible;
        if (isFirst)
            flame.Get<FlamethrowerParticleDamageScript>()!.SetToDoStartFire(fireFloorTemplate, areaRange, fireModifierDuration,
                modifierDamageData.maxDamage, fireFloorDuration, Object, explosionDamageData, modifierDamageData, targetable.EnemyPlayers);
        var parabola = flame.Get<ParabolaBehaviour>()!;
        parabola.t1 = distance / particleSpeed;
        parabola.Fire(origin, isShort ? destination : destination + ScatterOnGround(), noTarget);
    }

    private static Vector3 ScatterOnGround()
    {
        var (sin, cos) = MathF.SinCos(Rng.Range(0, MathF.Tau));
        return new Vector3(cos, sin, 0) * Scatter * MathF.Sqrt(Rng.Value);
    }
}
