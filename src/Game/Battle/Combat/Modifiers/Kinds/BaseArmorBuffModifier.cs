namespace Quellmarch.Combat;

public sealed class BaseArmorBuffModifier : StatModifier<ArmorStatMultiplier>
{
    public ArmorStatMultiplier GetArmorStat() => stat;

    public void Configure(Template? effectControllerTemplate, float duration, float armorIncrement)
    {
        Configure(effectControllerTemplate, duration);
        stat.Set(armorIncrement);
    }
}
