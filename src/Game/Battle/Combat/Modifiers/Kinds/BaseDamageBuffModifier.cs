namespace Quellmarch.Combat;

public sealed class BaseDamageBuffModifier : StatModifier<DamageStatMultiplier>
{
    public void Configure(Template? effectControllerTemplate, float duration, float damageMultiplier)
    {
        Configure(effectControllerTemplate, duration);
        stat.Set(damageMultiplier);
    }
}
