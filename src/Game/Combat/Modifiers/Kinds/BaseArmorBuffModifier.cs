using Quellmarch.Engine;

namespace Quellmarch.Combat;

public class BaseArmorBuffModifier : BaseDurationModifier
{
    private readonly ArmorStatMultiplier armorStatMultiplier = new();

    public ArmorStatMultiplier GetArmorStat() => armorStatMultiplier;

    public void Configure(Template? effectControllerTemplate, float duration, float armorIncrement)
    {
        Configure(effectControllerTemplate, duration);
        armorStatMultiplier.Set(armorIncrement);
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        armorStatMultiplier.Add(modifiers.Object);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        armorStatMultiplier.Remove(target);
        base.OnRemoved(modifiers);
    }
}
