namespace Quellmarch.Combat;

/// <summary>The visible effects of a modifier on its unit. Each modifier takes one from the pool.</summary>
public class ModifierEffectsControllerBaseScript : Component
{
    protected Transform? target;

    public virtual void CreateEffects(Transform target) => this.target = target;

    /// <summary>Called when the modifier doesn't need it anymore.</summary>
    public virtual void Remove() { }

    /// <summary>Called when the modifier has absorbed a hit for its unit.</summary>
    public virtual void OnDamageReceived() { }
}
