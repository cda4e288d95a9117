using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>Some hits don't hurt the unit. Components that react to hits still receive them.</summary>
public sealed class IgnoreDamageChanceScript : Component, IConfigurationReceiver
{
    private const float Percent = 100;

    private HealthBehaviour? healthBehaviour;
    private float probability; // from 0 to 1

    public void OnConfiguration(Configuration configuration) => probability = configuration.GetFloat("ignoreDamageChance", 0) / Percent;

    protected override void OnCreate()
    {
        healthBehaviour = Get<HealthBehaviour>();
        if (healthBehaviour != null) healthBehaviour.EventPreProcessDamage.Add(Ignore);
    }

    protected override void OnDestroy()
    {
        if (healthBehaviour != null) healthBehaviour.EventPreProcessDamage.Remove(Ignore);
    }

    private void Ignore(HealthBehaviour.HealthEvent hit)
    {
        if (probability > 0 && Rng.Value <= probability) hit.damageData.damage = 0;
    }
}
