using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>The upgrades that repair him: slowly all the time, and a fixed amount with each power he uses.</summary>
public class HeroMechaStatSpecialsScript : Component, IConfigurationReceiver
{
    private readonly Action<SceneObject> healHero;
    private readonly Accumulator regenAccumulator = new() { total = 1 };
    private bool regenSpecialEnabled;
    private float healthRegen;
    private bool healingSpecialEnabled;
    private float healingAmmount;
    private HeroMechaPowerBlenderBehaviour? blender;
    private HeroMechaPowerStompBehaviour? stomp;
    private HealthBehaviour? health;

    public HeroMechaStatSpecialsScript() => healHero = _ => HealHero();

    public void OnConfiguration(Configuration configuration)
    {
        var regeneration = configuration.GetConfiguration("specialStats1Regen");
        regenSpecialEnabled = regeneration.GetBool("enabled", false);
        healthRegen = regeneration.GetFloat("hpPerSecond");
        var healing = configuration.GetConfiguration("specialStats2Healing");
        healingSpecialEnabled = healing.GetBool("enabled", false);
        healingAmmount = healing.GetFloat("health");
    }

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
        regenAccumulator.Increase(Time.Delta);
        if (!regenAccumulator.IsFull()) return;
        regenAccumulator.Reset();
        health.Heal(healthRegen);
    }
}
