using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Lets a unit refuse modifiers.</summary>
public interface ModifierResistance : IEngineObject
{
    bool Resists(Modifier m);
}

/// <summary>On the unit.</summary>
public class ModifierResistanceBehaviour : Component, ModifierResistance
{
    [Authored] private ModifierResistanceDelegate? modifierResistanceDelegate;

    public bool Resists(Modifier m) => modifierResistanceDelegate != null && modifierResistanceDelegate.Resists(m);
}

/// <summary>Shared by all units that name it.</summary>
public abstract class ModifierResistanceDelegate : DataAsset, ModifierResistance
{
    public bool Exists => true;

    public abstract bool Resists(Modifier m);
}

/// <summary>Refuses modifiers by name.</summary>
public class ModifierResistanceIdentifiers : ModifierResistanceDelegate
{
    public List<string> _modifiers = [];

    public override bool Resists(Modifier m) => _modifiers.Contains(m.Identifier!);
}
