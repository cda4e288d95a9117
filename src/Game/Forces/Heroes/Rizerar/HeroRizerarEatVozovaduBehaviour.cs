using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>
/// A meal heals him once he has finished it. With upgrades, he then glows, which hurts the units around him, and he spits out the
/// leftovers.
/// </summary>
public sealed class HeroRizerarEatVozovaduBehaviour : PreparedHeroPowerBehaviour
{
    private const float HealingEffectDuration = 1;

    public HeroRizerarSpitBehaviour rizerarSpitScript = null!;

    [Carries(typeof(AreaEffectDamage))] public Template specialAreaTemplate = null!;

    public Template? healModifierEffectTemplate;
    [NameOf("sound")] public string soundEatTauntName = "";

    private readonly Action<BaseHealingModifier> healingConfiguration;
    private PoolableStructReference<AreaEffectDamage> areaEffect;
    private GenericAreaDamageConfiguration area;
    private AudioHandlerSoundGroup soundEatTaunt = null!;
    private float healthHealed;
    private bool specialAreaEnabled;
    private bool special2SpitEnabled;

    public HeroRizerarEatVozovaduBehaviour() =>
        healingConfiguration = healing => healing.Configure(healModifierEffectTemplate, HealingEffectDuration, healthHealed);

    public override bool CanInvoke() => !IsPreparing && base.CanInvoke();

    public override void PlaySound()
    {
        soundEatTaunt.Play(Transform);
        base.PlaySound();
    }

    public override void EndPower()
    {
        base.EndPower();
        FinishArea();
    }

    public override void Configure(Configuration specialConfiguration)
    {
        base.Configure(specialConfiguration);
        healthHealed = specialConfiguration.GetFloat("healthHealed");
        special2SpitEnabled = specialConfiguration.GetBool("special2SpitEnabled", false);
        var glow = specialConfiguration.GetConfiguration("special1RadiactiveArea");
        specialAreaEnabled = glow.GetBool("enabled", false);
        area = new GenericAreaDamageConfiguration
        {
            duration = glow.GetFloat("area_duration"), range = glow.GetFloat("area_range"),
            totalDamage = glow.GetFloat("total_area_damage"), modifierDuration = glow.GetFloat("modifier_duration"),
            damageType = glow.GetEnum<DamageType>("damageType"), targetType = glow.GetEnum<TargetType>("targetType"),
            movementSpace = glow.GetEnum<MovementSpaceType>("movementTargetType"), damageRangeType = RangeType.Melee, damageSource = Object,
        };
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        soundEatTaunt = new AudioHandlerSoundGroup(soundEatTauntName);
        animator!.Completed.Add(OnClipCompleted);
    }

    protected override void OnDestroy() => animator!.Completed.Remove(OnClipCompleted);

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        var glow = areaEffect.Reference;
        if (glow != null) glow.Transform.Position = Transform.Position;
    }

    protected override void Act()
    {
        if (special2SpitEnabled) ReadySpit();
        if (specialAreaEnabled) Glow();
        ModifierUtils.AddModifier(modifiers, ModifierIdentifiers.HeroRizerarHealModifier, healingConfiguration);
    }

    private void OnClipCompleted(SpriteAnimator from, Clip clip) => FinishPreparing(clip);

    private void ReadySpit()
    {
        rizerarSpitScript.SetEnabled(true);
        rizerarSpitScript.SetReady(true);
    }

    private void Glow()
    {
        FinishArea();
        var spawned = PoolManager.Spawn(specialAreaTemplate);
        if (spawned == null) return;
        var glow = spawned.Get<AreaEffectDamage>()!;
        glow.Transform.Place(Transform.Position);
        area.targetPlayers = targetable!.EnemyPlayers;
        glow.Init(area);
        areaEffect.Reference = glow;
    }

    private void FinishArea()
    {
        var glow = areaEffect.Reference;
        areaEffect.Reference = null;
        if (glow != null && glow.areaEffect.Active) glow.FinishEffect();
    }
}
