using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>
/// The ship's robot. The states of its animator call the methods here: it comes out, repairs the ship, can strengthen the hull, and goes
/// back inside.
/// </summary>
public sealed class HeroSpaceshipDroneController : Component, HeroEvents
{
    private const string NormalAnimationName = "HeroSpaceshipDroneAnimation", UpgradedAnimationName = "HeroSpaceshipDroneWithRayAnimation";

    public StateAnimator animator = null!;
    public SpriteAnimator robotAnimator = null!;
    [NameOf("clip")] public string droneSpawnAnimation = "";
    [NameOf("clip")] public string droneIdleAnimation = "";
    [NameOf("clip")] public string droneRepairingAnimation = "";
    [NameOf("clip")] public string droneElectricAnimation = "";
    [NameOf("clip")] public string droneHideAnimation = "";
    public ParticleConfigurationAsset poofParticleConfiguration = null!;
    public ParticleConfigurationAsset explodeDroneParticleConfiguration = null!;
    public SceneObject poofParticlePositionObject = null!;

    /// <summary>Sparks where it welds.</summary>
    public SceneObject? sparksEffect;

    /// <summary>How long the first half of the repair takes.</summary>
    public float repairDuration = 0.666f;

    /// <summary>From the robot to the ship.</summary>
    public RayTrackerBehaviour ray = null!;
    public SceneObject rayPosition = null!;
    public SceneObject rayCenterObject = null!;

    public TargetableBehaviour shipTargetable = null!;
    public Template? modifierFxTemplate;
    [NameOf("sound")] public string startFixingSoundName = "";
    [NameOf("sound")] public string endFixingSoundName = "";
    [NameOf("sound")] public string startFixingLaserSoundName = "";
    [NameOf("sound")] public string endFixingLaserSoundName = "";

    private readonly Action<BaseArmorBuffModifier> addArmorModifierConfigurator;
    private readonly Action<HealthBehaviour> onShipDeath;
    private IAudiable startFixingSound = null!, endFixingSound = null!, startFixingLaserSound = null!, endFixingLaserSound = null!;
    private HealthBehaviour? health; // only set while it is outside
    private float healthToHeal, armorDuration, armorAmmount;
    private bool repairing;

    public HeroSpaceshipDroneController()
    {
        addArmorModifierConfigurator = modifier => modifier.Configure(modifierFxTemplate, armorDuration, armorAmmount);
        onShipDeath = HandleShipDeath;
    }

    public void SpawnDron(HealthBehaviour health, float healthIncrement, float armorDuration, float armorAmmount, bool upgradeBought)
    {
        PutAway();
        Object.SetActive(true);
        (this.health, healthToHeal) = (health, healthIncrement * 0.5f);
        (this.armorDuration, this.armorAmmount) = (armorDuration, armorAmmount);
        health.EventDeath.Add(onShipDeath);
        animator.Play(upgradeBought ? UpgradedAnimationName : NormalAnimationName, 0);
    }

    public void PlayStartSound() => startFixingSound.Play(Transform);

    public void PlayEndFixingSound() => endFixingSound.Play(Transform);

    public void PlayRayStartSound() => startFixingLaserSound.Play(Transform);

    public void PlayRayEndFixingSound() => endFixingLaserSound.Play(Transform);

    public void SpawnPoofParticle() => Spawn(poofParticleConfiguration, poofParticlePositionObject);

    public void PlayRobotSpawn() => Play(droneSpawnAnimation);

    public void PlayRobotIdle()
    {
        SetRepairing(false);
        Play(droneIdleAnimation);
    }

    public void StartHealing()
    {
        SetRepairing(true);
        Play(droneRepairingAnimation);
    }

    public void PlayRobotHide() => Play(droneHideAnimation);

    public void StartRay()
    {
        Play(droneElectricAnimation);
        ray.Object.SetActive(true);
        UpdateRay();
    }

    public void StopRay()
    {
        ray.Object.SetActive(false);
        Play(droneIdleAnimation);
    }

    public void AddArmorModifier() =>
        ModifierUtils.AddModifier(shipTargetable.modifiers, ModifierIdentifiers.HeroSpaceshipArmorModifier, addArmorModifierConfigurator);

    public void RepairCompleted() => PutAway();

    public void HandleShipDeath(HealthBehaviour health)
    {
        ExplodeDrone();
        PutAway();
    }

    public void ExplodeDrone() => Spawn(explodeDroneParticleConfiguration, robotAnimator.Object);

    public void OnHeroDeploy() { }

    public void OnHeroDeployCompleted() { }

    public void OnHeroRecall() => PutAway();

    protected override void OnCreate()
    {
        startFixingSound = new AudioHandlerSoundGroup(startFixingSoundName);
        endFixingSound = new AudioHandlerSoundGroup(endFixingSoundName);
        startFixingLaserSound = new AudioHandlerSoundGroup(startFixingLaserSoundName);
        endFixingLaserSound = new AudioHandlerSoundGroup(endFixingLaserSoundName);
    }

    protected override void OnFrame()
    {
        if (ray.Object.ActiveSelf) UpdateRay();
        if (repairing && health != null) health.Heal(healthToHeal * Time.Delta / repairDuration);
    }

    /// <summary>Puts the robot away, whatever it was doing.</summary>
    private void PutAway()
    {
        if (health == null) return;
        health.EventDeath.Remove(onShipDeath);
        health = null;
        SetRepairing(false);
        animator.Stop();
        ray.Object.SetActive(false);
        startFixingLaserSound.Stop();
        startFixingSound.Stop();
        Object.SetActive(false);
    }

    private void SetRepairing(bool repairing)
    {
        this.repairing = repairing;
        if (sparksEffect != null) sparksEffect.SetActive(repairing);
    }

    private void UpdateRay()
    {
        ray.Transform.Position = rayPosition.Transform.Position;
        ray.target = rayCenterObject.Transform.Position.ToVector2().ToVector3();
    }

    private void Spawn(ParticleConfigurationAsset particle, SceneObject at) =>
        ParticleSystem.Instance.Spawn(Object, at.Transform.Position.ToVector2().ToVector3(), Vector3.UnitY, particle);

    private void Play(string clip) => robotAnimator.PlayFromFrame(SpriteCache.Instance.GetAnimation(clip), 0);
}
