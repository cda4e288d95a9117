using Quellmarch.Battlefield;
using Quellmarch.Combat.Modifiers;
using Quellmarch.Combat.Modifiers.Kinds;

namespace Quellmarch.Combat.Projectiles;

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
