using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>
/// Two pistols. Each event in their clips fires a shot. While his power lasts, a shot knocks its target back. With upgrades, it also stuns
/// the target or takes away more and more of its armor.
/// </summary>
public sealed partial class HeroGunslingerRangeAttack : RangeAttackMeleeEventBehaviour
{
    private const float ForTheRestOfItsLife = 99999;

    /// <summary>The events of these clips are shots.</summary>
    [NameOf("clip")] public string[] attackClipNames = [];

    // The flashes at the muzzles: for normal shots, with the power, and for shots that destroy armor.
    public SceneObject layerShots = null!;
    public SceneObject layerSpecialShots = null!;
    public SceneObject layerExtraSpecialShots = null!;

    // The same for the hits on his targets.
    [NameOf("clip")] public string enemyHit = "";
    [NameOf("clip")] public string specialEnemyHit = "";
    [NameOf("clip")] public string extraSpecialEnemyHit = "";

    [NameOf("sound")] public string defaultSoundName = "";
    [NameOf("sound")] public string megaPowerSoundName = "";
    public Template? specialStunFxController;

    private readonly List<Clip> attackClips = [];

    private readonly Action<BaseStunModifier> stunModifierConfigurator, specialStunModifierConfigurator;
    private readonly Action<BaseArmorBuffModifier> armorModifierConfigurator;
    private IAudiable defaultSound = null!, megaPowerSound = null!;
    private ModifiersBehaviour? modifiers;
    private NavMovementBehaviour? movement;
    private ReloadAttackBehaviour? reload;
    [Setting("special_shots.knockbackDistance")] private float knockbackDistance = 4;
    [Setting("special_shots.stunDuration")] private float stunModifierDuration;
    [Setting("special_shots.specialStunDuration")] private float specialStunModifierDuration;
    [Setting("special_shots.armorDebuff")] private float armorBuffIncrement = -0.1f;
    [Setting("special_shots.reduceArmorSpecialEnabled", false)] private bool specialArmorCrusherEnabled;
    [Setting("special_shots.specialStunEnabled", false)] private bool specialStunEnabled;
    [Setting("special_stats.specialMoveShootEnabled", false)] private bool specialReduceReloadMoving;
    [Setting("special_stats.reloadReduction")] private float reloadReduction = 0.2f;
    private bool reducedCooldownMoving;

    public HeroGunslingerRangeAttack()
    {
        stunModifierConfigurator = stun => stun.Configure(null, stunModifierDuration);
        specialStunModifierConfigurator = stun => stun.Configure(specialStunFxController, specialStunModifierDuration);
        armorModifierConfigurator = crushed =>
            crushed.Configure(null, ForTheRestOfItsLife, (crushed.Carrier == null ? 0 : crushed.GetArmorStat().Get()) + armorBuffIncrement);
    }

    public IReadOnlyList<Clip> AttackClips => attackClips;

    public bool HasMegaPower() => modifiers != null && modifiers.GetModifier(ModifierIdentifiers.HeroGunslingerPowerShotsModifier) != null;

    public override void RunPassive()
    {
        base.RunPassive();
        ShortenReload(specialReduceReloadMoving && movement != null && movement.IsMoving());
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        ShortenReload(false);
    }

    /// <summary>Chooses the flashes at the muzzles.</summary>
    public override bool Fire()
    {
        var mega = HasMegaPower();
        layerShots.SetActive(!mega);
        layerSpecialShots.SetActive(mega && !specialArmorCrusherEnabled);
        layerExtraSpecialShots.SetActive(mega && specialArmorCrusherEnabled);
        return base.Fire();
    }

    /// <summary>A single shot.</summary>
    public override void DoDamage(TargetableBehaviour? t)
    {
        base.DoDamage(t);
        SpawnEffectOnEnemy();
        if (!HasMegaPower())
        {
            defaultSound.Play(Transform);
            return;
        }
        megaPowerSound.Play(Transform);
        if (t == null) return;
        DoBlowBack(t);
        if (specialArmorCrusherEnabled)
            ModifierUtils.AddModifier(t.modifiers, ModifierIdentifiers.HeroGunslingerArmorCrusherModifier, armorModifierConfigurator);
        if (specialStunEnabled)
            ModifierUtils.AddModifier(t.modifiers, ModifierIdentifiers.HeroGunslingerSpecialStunModifier, specialStunModifierConfigurator);
    }

    public override void OnConfiguration(Configuration configuration)
    {
        reducedCooldownMoving = false;
        base.OnConfiguration(configuration);
        ReadSettings(configuration);
    }

    protected override bool IsEventClip(Clip clip) => attackClips.Contains(clip);

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var name in attackClipNames) attackClips.Add(SpriteCache.Instance.GetAnimation(name));
        defaultSound = new AudioHandlerSoundGroup(defaultSoundName);
        megaPowerSound = new AudioHandlerSoundGroup(megaPowerSoundName);
        modifiers = Get<ModifiersBehaviour>();
        movement = Get<NavMovementBehaviour>();
        reload = Get<ReloadAttackBehaviour>();
        layerSpecialShots.SetActive(false);
        layerExtraSpecialShots.SetActive(false);
    }

    /// <summary>The multiplier can change in the meantime, so this changes the time before the multiplier is applied.</summary>
    private void ShortenReload(bool shorter)
    {
        if (reducedCooldownMoving == shorter || reload == null) return;
        reducedCooldownMoving = shorter;
        reload.RateOfFire += (shorter ? -reloadReduction : reloadReduction) * reload.RateOfFireMultiplier;
    }

    private void DoBlowBack(TargetableBehaviour target)
    {
        var pushed = target.NavMovementBehaviour;
        if (pushed == null) return;
        var way = target.GetPosition() - GetPosition();
        if (way == Vector2.Zero) return;
        var distance = knockbackDistance * Utils.GetUnitSizeRelocateMultiplier(target.unitSize);
        // There is no room to push the target.
        if (pushed.GetNavMovement().Relocate(Vector2.Normalize(way), distance, checkPhysics2d: true, checkNavMesh: true)) return;
        ModifierUtils.AddModifier(target.modifiers, ModifierIdentifiers.HeroGunslingerPowerShotStunModifier, stunModifierConfigurator);
    }

    private void SpawnEffectOnEnemy()
    {
        var effects = world == null ? null : world.EffectsController;
        var particle = effects == null ? null : effects.CreateGenericParticle();
        if (particle == null) return;
        var place = attackTarget.GetTargetPosition().ProjectFrom3d();
        var way = place - GetPosition();
        particle.Transform.Place(place.ToVector3());
        particle.Transform.LocalAngle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        particle.layerScript!.SetLayer(Layer.LayerName.Bullets, 0);
        particle.PlayAnimation(!HasMegaPower() ? enemyHit : specialArmorCrusherEnabled ? extraSpecialEnemyHit : specialEnemyHit, randomStartTime: false);
    }
}
