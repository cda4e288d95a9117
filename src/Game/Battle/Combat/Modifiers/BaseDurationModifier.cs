namespace Quellmarch.Combat;

/// <summary>A modifier that ends after some seconds. Applying it again restarts its time.</summary>
public class BaseDurationModifier : BaseModifier
{
    private readonly Accumulator duration = new();

    public Accumulator Duration => duration;

    public virtual void Configure(Template? effectControllerTemplate, float duration)
    {
        modifierEffectControllerTemplate = effectControllerTemplate;
        this.duration.total = duration;
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        duration.Reset();
    }

    public override void OnRefresh(ModifiersBehaviour modifiers)
    {
        base.OnRefresh(modifiers);
        duration.Reset();
    }

    public override void OnUpdated(ModifiersBehaviour modifiers)
    {
        base.OnUpdated(modifiers);
        if (duration.IsDue(Time.Delta)) RemoveFromModifiers(modifiers);
    }
}
