using Quellmarch.Army;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>The long rifle. While its owner is invisible, it has more damage and range, and an upgrade lets it kill instantly.</summary>
[Setting("special_invisible.power1SpecialPerfectAim.enabled", false, Into = "instakillEnabled")]
[Setting("special_invisible.power1SpecialPerfectAim.probability?", Into = "instakillProbability")]
[Setting("special_invisible.power1SpecialPerfectAim.cooldown?", Into = "instakillCooldown")]
public sealed partial class HeroMercenaryRangeAttackScript : BaseSniperRangeAttackScript
{
    public Template invisibleProjectileTemplate = null!;

    /// <summary>Reloads this weapon, not the other one.</summary>
    public ReloadAttackBehaviour reload = null!;

    [NameOf("clip")] private const string VisibleHit = "hero_mercenary_ray_impact";
    [NameOf("clip")] private const string InvisibleHit = "hero_mercenary_ray_impact_invisible";
    [NameOf("clip")] private const string InstakillDeath = "hero_mercenary_instakill_death";

    private readonly Damage invisibleDamage = new();
    private readonly Range visibleRange = new(), invisibleRange = new();
    private HeroMercenaryAimTargetScript? aimScript;
    private bool invisible;

    protected override bool CanLoadInstakill => invisible && base.CanLoadInstakill;

    protected override Template DefaultProjectile => invisible ? invisibleProjectileTemplate : base.DefaultProjectile;

    protected override Damage DefaultDamage => invisible ? invisibleDamage : base.DefaultDamage;

    protected override ReloadAttackBehaviour ReloadAction => reload;

    public void SetVisibleSettings() => Change(invisible: false);

    public void SetInvisibleSettings() => Change(invisible: true);

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        ReadSettings(configuration);
        visibleRange.SetRange(range);

        var block = configuration.GetConfiguration("invisibleRangeAttack");
        ConfigurationUtils.ConfigureDamage(block, invisibleDamage, null);
        ConfigurationUtils.ConfigureAreaDamage(block, invisibleDamage);
        ConfigurationUtils.ConfigureRange(block, invisibleRange, reload, Object, damageCooldown);

        var power = configuration.GetConfiguration("special_invisible");
        instakillCooldown.Deplete();

        var farther = power.GetConfiguration("power1SpecialRange");
        if (!farther.GetBool("enabled", false)) return;
        var multiplier = farther.GetFloat("rangeMultiplier");
        (invisibleRange.minRange, invisibleRange.maxRange) = (invisibleRange.minRange * multiplier, invisibleRange.maxRange * multiplier);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        aimScript = Get<HeroMercenaryAimTargetScript>();
        OnFireCallback.Add(ShowHit);
    }

    /// <summary>The current position of the rifle's muzzle.</summary>
    protected override Vector3 ApplyRangeAttackOffset(Vector3 origin, Vector3 destination, Vector3 projectileOffset) =>
        origin + rotationTracking!.GetDrawnPoint(AnimationsMetadataProvider.OFFSET_AIM);

    private void Change(bool invisible)
    {
        SwitchToDefault();
        this.invisible = invisible;
        projectileTemplate = DefaultProjectile;
        damage.SetDamage(DefaultDamage);
        range.SetRange(invisible ? invisibleRange : visibleRange);
        if (squadMemberBehaviour is { Exists: true } member && member.squad != null) member.squad.attackRange.SetRange(range);
        if (aimScript != null) aimScript.SetInvisible(invisible);
    }

    private void ShowHit(bool instakill)
    {
        var effects = world == null ? null : world.EffectsController;
        if (effects == null) return;
        var place = attackTarget.GetTargetPosition().ProjectFrom3d();
        effects.ShowClip(invisible ? InvisibleHit : VisibleHit, place);
        if (instakill) effects.ShowClip(InstakillDeath, place, Layer.LayerName.Entities);
    }
}
