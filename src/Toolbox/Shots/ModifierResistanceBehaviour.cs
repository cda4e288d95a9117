using Quellmarch.Combat;

namespace Quellmarch.Toolbox;

/// <summary>A component on the unit.</summary>
public sealed class ModifierResistanceBehaviour : Component, ModifierResistance
{
    [Authored] private ModifierResistanceDelegate? modifierResistanceDelegate;

    public bool Resists(Modifier m) => modifierResistanceDelegate != null && modifierResistanceDelegate.Resists(m);
}

/// <summary>A data asset that several units can share.</summary>
public abstract class ModifierResistanceDelegate : DataAsset, ModifierResistance
{
    public bool Exists => true;

    public abstract bool Resists(Modifier m);
}

/// <summary>Rejects modifiers by name.</summary>
public sealed class ModifierResistanceIdentifiers : ModifierResistanceDelegate
{
    public List<string> _modifiers = [];

    public override bool Resists(Modifier m) => _modifiers.Contains(m.Identifier!);
}
