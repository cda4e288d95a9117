using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Stuns them.</summary>
public class ProjectileStunModifierScript : ProjectileModifierBaseScript
{
    /// <summary>A stun of the same name is renewed, not doubled.</summary>
    public string modifierIdentifier = "";

    private Action<BaseStunModifier> configure = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        configure = stun => stun.Configure(modifierEffectController, duration);
    }

    protected override void AddModifier(TargetableBehaviour target) => ModifierUtils.AddModifier(target.Object, modifierIdentifier, configure);
}
