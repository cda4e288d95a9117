using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>A volley of quills. Everyone around the target is hit and limps for a moment. The other quills get stuck in the ground.</summary>
public sealed partial class HeroRizerarBulletsRangeAttackBehaviour : RangeAttackMeleeEventBehaviour
{
    private const float ShellScatter = 10;

    /// <summary>Reloads this attack, not the other one.</summary>
    public ReloadAttackBehaviour reload = null!;

    public ProjectileParticleConfiguration shellParticleConfig = new();

    /// <summary>Used once he has learned to shoot farther.</summary>
    public ProjectileParticleConfiguration shellParticleBigConfig = new();

    /// <summary>Where the quills get stuck, relative to the target. The z value is a height.</summary>
    public List<Vector3> shellRefs = [];

    [NameOf("clip")] private const string EnemyHit = "hero_rizerar_bullet_hit";

    private readonly List<TargetableBehaviour> targets = [];
    private readonly Range areaRange = new();
    private readonly Action<SpeedModifier> configureSpeedModifierDelegate;
    [Setting("attack_bullets.slowModifierMultiplier")] private float slowModifierMultiplier;
    [Setting("attack_bullets.slowModifierDuration")] private float slowModifierDuration;
    private bool specialRangeEnabled;

    public HeroRizerarBulletsRangeAttackBehaviour() =>
        configureSpeedModifierDelegate = slow => slow.Configure(null, slowModifierMultiplier, slowModifierDuration);

    protected override ReloadAttackBehaviour ReloadAction => reload;

    public override void DoDamage(TargetableBehaviour? target)
    {
        CreateShellDecals();
        DoAreaHitEffects(); // comes first, while the targets are still alive
        base.DoDamage(target);
    }

    public override void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var block = configuration.GetConfiguration("attack_bullets");
        base.OnConfiguration(block);
        specialRangeEnabled = HeroRizerarTraining.Apply(configuration, range, damage);
    }

    /// <summary>Targets that walk out of range during a shot are still hit.</summary>
    public override bool ShouldLoseTargetOnLeaveRange() => damageCooldown.IsReady();

    protected override bool IsEventClip(Clip clip) => animationDelegate!.IsAttackAnimation(clip);

    private void CreateShellDecals()
    {
        var centre = attackTarget.GetGroundTargetPosition();
        foreach (var shell in shellRefs)
        {
            var place = centre + shell + new Vector3(Rng.Range(-ShellScatter, ShellScatter), Rng.Range(-ShellScatter, ShellScatter), 0);
            if (world == null || !world.IsValidPosition(place.ToVector2())) continue;
            ParticleSystem.Instance.Spawn(Object, place, Vector3.One, specialRangeEnabled ? shellParticleBigConfig : shellParticleConfig, 1);
        }
    }

    private void DoAreaHitEffects()
    {
        areaRange.maxRange = damage.areaDamageRange;
        targets.Clear();
        targetSearcher.CollectValidTargets(searcherParams, areaRange, attackTarget.GetTargetPosition().ToVector2(), targets);
        foreach (var target in targets) DoIndividualEffects(target);
        targets.Clear();
    }

    private void DoIndividualEffects(TargetableBehaviour target)
    {
        ModifierUtils.AddModifier(target.modifiers, ModifierIdentifiers.HeroRizerarSlowModifier, configureSpeedModifierDelegate);
        if (world != null && world.EffectsController is { } effects) effects.ShowClip(EnemyHit, target.GetTargetPoint());
    }
}
