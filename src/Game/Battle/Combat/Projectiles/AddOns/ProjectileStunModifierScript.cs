using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Stuns the units that are hit.</summary>
public sealed class ProjectileStunModifierScript : ProjectileModifierBaseScript
{
    /// <summary>A stun with the same name refreshes an existing one instead of adding a second one.</summary>
    public string modifierIdentifier = "";

    private Action<BaseStunModifier> configure = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        configure = stun => stun.Configure(modifierEffectController, duration);
    }

    protected override void AddModifier(TargetableBehaviour target) => ModifierUtils.AddModifier(target.Object, modifierIdentifier, configure);
}
