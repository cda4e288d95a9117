using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>The current task of a drone: healing, shooting, or blowing itself up. Some drones are prototypes, which are better at it.</summary>
public sealed partial class HeroDrDiradDroneBehaviour : Component, Poolable
{
    public RangeAttackBehaviourWithReloadAndProjectile droneAttack = null!;
    public HeroDrDiradDroneHealingBehaviour droneHealing = null!;
    public UnitTimeToLiveBehaviour timeToLive = null!;
    public HeroDrDiradDroneOverchargeSuicideBehaviour overchargeAttack = null!;
    public MovementSimpleAnimationDelegate movementAnimation = null!;
    public IdleBehaviour idle = null!;
    [NameOf("clip")] public string droneHappyIdleAnimationName = "hero_drdirad_drones_idle_green";
    [NameOf("clip")] public string droneSadIdleAnimationName = "hero_drdirad_drones_idle_red";
    [NameOf("clip")] public string droneOverchargedAnimationName = "hero_drdirad_drones_charge";
    [NameOf("clip")] private const string Overcharging = "hero_drdirad_drones_overcharge";

    // Layers that are only visible on prototypes.
    public SceneObject prototypeSadLayer = null!;
    public SceneObject prototypeHappyLayer = null!;

    [Setting("prototype")] private Configuration? prototypeConfiguration;
    private bool isHappy = true;
    private bool overcharged, isSpecialPrototype;

    public bool IsOvercharged() => overcharged;

    public void SetHappy() => SetMood(happy: true);

    public void SetSad() => SetMood(happy: false);

    public void SetPrototype()
    {
        isSpecialPrototype = true;
        ShowMarks();
        droneHealing.OnConfiguration(prototypeConfiguration!);
        droneAttack.OnConfiguration(prototypeConfiguration!);
    }

    /// <summary>The drone looks for an enemy to blow up with. If its time runs out first, it falls apart.</summary>
    public void Overcharge(bool hypercharged)
    {
        overcharged = timeToLive.Enabled = true;
        droneAttack.Enabled = droneHealing.Enabled = false;
        Show(droneOverchargedAnimationName);
        ShowMarks();
        if (UniqueGameObjects.GetWorld() is { } world && world.EffectsController is { } effects) effects.ShowClip(Overcharging, Transform.Position.ToVector2());
        overchargeAttack.Overcharge(hypercharged);
    }

    public void OnPooled()
    {
        isHappy = droneAttack.Enabled = droneHealing.Enabled = true;
        overcharged = isSpecialPrototype = timeToLive.Enabled = false;
        ShowMarks();
    }

    protected override void OnCreate() => ShowMarks();

    private void SetMood(bool happy)
    {
        if (overcharged) return;
        isHappy = droneHealing.Enabled = happy;
        droneAttack.Enabled = !happy;
        Show(happy ? droneHappyIdleAnimationName : droneSadIdleAnimationName);
        ShowMarks();
    }

    private void Show(string clipName)
    {
        movementAnimation.Configure(clipName, idle.animator!);
        idle.Configure(clipName, idle.animator!);
    }

    private void ShowMarks()
    {
        prototypeHappyLayer.SetActive(isSpecialPrototype && !overcharged && isHappy);
        prototypeSadLayer.SetActive(isSpecialPrototype && !overcharged && !isHappy);
    }
}
