using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>The upgrades that repair him: slowly all the time, and a fixed amount with each power he uses.</summary>
public sealed partial class HeroMechaStatSpecialsScript : Component
{
    private readonly Action<SceneObject> healHero;
    private readonly Accumulator regenAccumulator = new() { total = 1 };
    [Setting("specialStats1Regen.enabled", false)] private bool regenSpecialEnabled;
    [Setting("specialStats1Regen.hpPerSecond")] private float healthRegen;
    [Setting("specialStats2Healing.enabled", false)] private bool healingSpecialEnabled;
    [Setting("specialStats2Healing.health")] private float healingAmmount;
    private HeroMechaPowerBlenderBehaviour? blender;
    private HeroMechaPowerStompBehaviour? stomp;
    private HealthBehaviour? health;

    public HeroMechaStatSpecialsScript() => healHero = _ => HealHero();

    public void HealHero()
    {
        if (healingSpecialEnabled && health != null && health.IsAlive()) health.Heal(healingAmmount);
    }

    protected override void OnCreate()
    {
        blender = Get<HeroMechaPowerBlenderBehaviour>();
        stomp = Get<HeroMechaPowerStompBehaviour>();
        health = Get<HealthBehaviour>();
    }

    protected override void OnEnable()
    {
        if (blender != null) blender.EventOnPowerUsed.Add(healHero);
        if (stomp != null) stomp.EventOnPowerUsed.Add(healHero);
    }

    protected override void OnDisable()
    {
        if (blender != null) blender.EventOnPowerUsed.Remove(healHero);
        if (stomp != null) stomp.EventOnPowerUsed.Remove(healHero);
    }

    protected override void OnPhysicsStep()
    {
        if (!regenSpecialEnabled || health == null || !health.IsAlive()) return;
        if (regenAccumulator.IsDue(Time.Delta)) health.Heal(healthRegen);
    }
}
