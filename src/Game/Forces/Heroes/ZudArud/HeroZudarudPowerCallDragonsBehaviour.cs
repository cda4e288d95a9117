using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>For some seconds, dragons of light come one after the other: from the ground, and from the sky for flying enemies.</summary>
public sealed partial class HeroZudarudPowerCallDragonsBehaviour : AnimatedHeroPowerBehaviour, TargetSearcherComparer
{
    /// <summary>His aura during that time, and the effect that shows that he is stronger.</summary>
    public Template? modFxTemplate;
    public Template? specialDamageModFxTemplate;

    public Template areaTemplate = null!;
    public Template airAreaTemplate = null!;
    public HeroZudarudDodgeAttackBehaviour powerClones = null!;

    [NameOf("sound")] public string dragonSoundName = "";
    [NameOf("sound")] public string dragonOutSoundName = "";

    [Setting("damage?", Into = "Search")] private readonly AbilityAim aim = new();
    [Setting("range?")] private readonly Range range = new();
    [Setting("duration")] private readonly Accumulator createDragonAreaPowerDuration = new() { total = 6 };
    [Setting("dragonArea.dragon_creation_time")] private readonly Accumulator createDragonAreaCooldown = new() { total = 2 };
    [Setting("dragonArea.dragon_air_creation_time")] private readonly Accumulator createAirDragonAreaCooldown = new() { total = 3 };
    private readonly PoolableReferenceList<TargetableBehaviour> struck = new(); // targets already hit by a dragon from the ground during this use
    [Setting("aerial_dragons.damage?")] private readonly Damage aerialDamage = new();
    private readonly Action<BaseDurationModifier> auraConfigurator;
    private readonly Action<BaseDamageBuffModifier> damageConfigurator;
    private GenericAreaDamageConfiguration area;
    private IAudiable dragonSound = null!, dragonOutSound = null!;
    private World? world;
    [Setting("dragonArea.specialSlow.enabled", false)] private bool specialSlowEnabled;
    [Setting("dragonArea.specialSlow.slow_duration")] private float specialSlowDuration;
    [Setting("dragonArea.specialSlow.slow_factor")] private float specialSlowFactor;
    [Setting("dragonArea.specialDamage.damage_multiplier")] private float specialDamageMultiplier = 1;

    public HeroZudarudPowerCallDragonsBehaviour()
    {
        auraConfigurator = aura => aura.Configure(modFxTemplate, createDragonAreaPowerDuration.total);
        damageConfigurator = buff => buff.Configure(specialDamageModFxTemplate, createDragonAreaPowerDuration.total, specialDamageMultiplier);
    }

    /// <summary>True while dragons are coming.</summary>
    public bool PowerEnabled { get; private set; }

    /// <summary>True while the dragons strengthen him.</summary>
    [Setting("dragonArea.specialDamage.enabled", false)] public bool SpecialDamageEnabled { get; private set; }

    public override bool CanInvoke() => !powerClones.IsReadyToRun && base.CanInvoke();

    /// <summary>Enemies that haven't been hit yet come first.</summary>
    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y) => WasStruck(x).CompareTo(WasStruck(y));

    public override void Configure(Configuration specialConfiguration)
    {
        base.Configure(specialConfiguration);
        ReadSettings(specialConfiguration);

        var dragon = specialConfiguration.GetConfiguration("dragonArea");
        area.duration = dragon.GetFloat("area_duration");
        area.range = dragon.GetFloat("area_range");
        area.totalDamage = dragon.GetFloat("total_area_damage");
        area.modifierDuration = dragon.GetFloat("modifier_duration");
        area.damageType = dragon.GetEnum<DamageType>("damageType");
        area.targetType = dragon.GetEnum<TargetType>("targetType");
        area.movementSpace = dragon.GetEnum<MovementSpaceType>("movementTargetType");
    }

    /// <summary>No more dragons come, but those that are already there stay.</summary>
    public void StopArea()
    {
        PowerEnabled = false;
        struck.Clear();
        createDragonAreaPowerDuration.Deplete();
    }

    public override void EndPower()
    {
        base.EndPower();
        StopArea();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        world = UniqueGameObjects.GetWorld();
        dragonSound = new AudioHandlerSoundGroup(dragonSoundName);
        dragonOutSound = new AudioHandlerSoundGroup(dragonOutSoundName);
        aim.Init(targetable!);
        aim.Search.sorter = this;
    }

    protected override void StartPower()
    {
        StopArea();
        PowerEnabled = true;
        createDragonAreaCooldown.Deplete();
        createAirDragonAreaCooldown.Deplete();
        ModifierUtils.AddModifier(modifiers, ModifierIdentifiers.HeroZudarudAuraDragonsModifier, auraConfigurator);
        if (SpecialDamageEnabled) ModifierUtils.AddModifier(modifiers, ModifierIdentifiers.HeroZudarudDragonsDamageBuffModifier, damageConfigurator);
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (!PowerEnabled) return;
        if (IsTimeFor(createDragonAreaCooldown)) CallFromGround();
        if (IsTimeFor(createAirDragonAreaCooldown)) CallFromSky();
        createDragonAreaPowerDuration.Increase(Time.Delta);
        if (createDragonAreaPowerDuration.IsFull()) StopArea();
    }

    private static bool IsTimeFor(Accumulator dragon)
    {
        dragon.Increase(Time.Delta);
        if (!dragon.IsFull()) return false;
        dragon.Reset();
        return true;
    }

    private bool WasStruck(TargetableBehaviour? target)
    {
        for (var i = 0; i < struck.Count; i++)
            if (struck.Get(i) == target) return true;
        return false;
    }

    private TargetableBehaviour? Find(MovementSpaceType space)
    {
        aim.Search.movementTargetType = space;
        return aim.Find(range) ? aim.Target.GetTarget() : null;
    }

    private void CallFromGround()
    {
        var target = Find(MovementSpaceType.Ground);
        Vector2 place;
        if (target != null)
        {
            place = target.GetPosition();
            struck.Add(target);
        }
        else
        {
            place = Transform.Position.ToVector2() + new Vector2(range.Random(), 0).Rotate(Rng.Range(0, MathF.Tau));
            if (world == null || !world.IsValidPosition(place)) return;
        }

        dragonSound.Play(Transform);
        dragonOutSound.Play(Transform);
        var dragon = PoolManager.Spawn(areaTemplate);
        if (dragon == null) return;
        dragon.Transform.Place(place.ToVector3());
        dragon.GetInChildren<Sprite>()!.FlipX = Rng.Value < 0.5f;
        dragon.Get<HeroZudarudAreaSlowDelegate>()!.Configure(specialSlowEnabled, specialSlowFactor, specialSlowDuration);
        area.damageSource = Object;
        area.targetPlayers = targetable!.EnemyPlayers;
        dragon.Get<AreaEffectDamage>()!.Init(area);
    }

    private void CallFromSky()
    {
        var target = Find(MovementSpaceType.Air);
        var dragon = target == null ? null : PoolManager.Spawn(airAreaTemplate);
        if (dragon == null) return;
        dragon.Transform.Place(aim.Target.GetTargetPosition().ProjectFrom3d().ToVector3());
        dragon.GetInChildren<Sprite>()!.FlipX = Rng.Value < 0.5f;
        var slowDuration = Math.Max(specialSlowDuration, createAirDragonAreaCooldown.total); // until the next one comes
        dragon.Get<HeroZudarudAirDragonAreaScript>()!.Init(target!, aerialDamage, specialSlowEnabled, specialSlowFactor, slowDuration);
    }
}
