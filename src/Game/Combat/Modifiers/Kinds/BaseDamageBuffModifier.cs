using Quellmarch.Engine;

namespace Quellmarch.Combat;

public class BaseDamageBuffModifier : BaseDurationModifier
{
    private readonly DamageStatMultiplier damageStatMultiplier = new();

    public void Configure(Template? effectControllerTemplate, float duration, float damageMultiplier)
    {
        Configure(effectControllerTemplate, duration);
        damageStatMultiplier.Set(damageMultiplier);
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        damageStatMultiplier.Add(modifiers.Object);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        damageStatMultiplier.Remove(target);
        base.OnRemoved(modifiers);
    }
}
