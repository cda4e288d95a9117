namespace Quellmarch.Combat;

/// <summary>Changes the range of the unit's attacks. A new factor takes effect the next time it is applied.</summary>
public class RangeModifierBehaviour : BaseModifier
{
    private readonly Accumulator duration = new();
    private float rangeMultiplier;
    private RangeMultiplier? rangeMultiplierScript;

    public void Configure(Template? effectControllerTemplate, float rangeMultiplier, float duration)
    {
        modifierEffectControllerTemplate = effectControllerTemplate;
        this.rangeMultiplier = rangeMultiplier;
        this.duration.total = duration;
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        duration.Reset();
        rangeMultiplierScript = modifiers.Get<RangeMultiplier>();
        if (rangeMultiplierScript != null) rangeMultiplierScript.rangeFactors.Set(ref rangeMultiplierScript.rangeMultiplier, this, rangeMultiplier);
    }

    public override void OnRefresh(ModifiersBehaviour modifiers)
    {
        base.OnRefresh(modifiers);
        duration.Reset();
    }

    public override void OnUpdated(ModifiersBehaviour modifiers)
    {
        base.OnUpdated(modifiers);
        duration.Increase(Time.Delta);
        if (duration.IsFull()) RemoveFromModifiers(modifiers);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        if (rangeMultiplierScript != null) rangeMultiplierScript.rangeFactors.Remove(ref rangeMultiplierScript.rangeMultiplier, this);
        rangeMultiplierScript = null;
        base.OnRemoved(modifiers);
    }
}
