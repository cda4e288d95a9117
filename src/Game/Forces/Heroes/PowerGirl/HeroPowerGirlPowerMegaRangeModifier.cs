using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>More range and shorter pauses.</summary>
public sealed class HeroPowerGirlPowerMegaRangeModifier : RangeModifierBehaviour
{
    private float reloadBouns = 1;
    private float appliedBonus = 1;
    private ReloadAttackBehaviour? reload;

    /// <summary>The bonus is a factor for the time from one volley to the next.</summary>
    public void Configure(Template? effectControllerTemplate, float rangeMultiplier, float duration, float reloadBonus)
    {
        Configure(effectControllerTemplate, rangeMultiplier, duration);
        reloadBouns = reloadBonus > 0 ? reloadBonus : 1; // a factor of 0 could never be undone
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        reload = modifiers.Get<ReloadAttackBehaviour>();
        appliedBonus = reloadBouns;
        if (reload != null) reload.RateOfFireMultiplier *= appliedBonus;
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        if (reload != null) reload.RateOfFireMultiplier /= appliedBonus;
        reload = null;
        base.OnRemoved(modifiers);
    }
}
