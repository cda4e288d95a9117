using Quellmarch.Combat;
using Quellmarch.Engine;

namespace Quellmarch.Heroes;

/// <summary>Reaches farther, with shorter pauses.</summary>
public class HeroPowerGirlPowerMegaRangeModifier : RangeModifierBehaviour
{
    private float reloadBouns = 1;
    private float appliedBonus = 1;
    private ReloadAttackBehaviour? reload;

    /// <summary>The bonus is a factor on the time from one volley to the next.</summary>
    public void Configure(Template? effectControllerTemplate, float rangeMultiplier, float duration, float reloadBonus)
    {
        Configure(effectControllerTemplate, rangeMultiplier, duration);
        reloadBouns = reloadBonus > 0 ? reloadBonus : 1; // nothing would undo a 0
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
