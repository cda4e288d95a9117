using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>What a modifier shows on its unit while it lasts. Each modifier takes one from the pool.</summary>
public class ModifierEffectsControllerBaseScript : Component
{
    protected Transform? target;

    public virtual void CreateEffects(Transform target) => this.target = target;

    /// <summary>Whoever took it doesn't use it any more.</summary>
    public virtual void Remove() { }

    /// <summary>The modifier took a blow for its unit.</summary>
    public virtual void OnDamageReceived() { }
}
