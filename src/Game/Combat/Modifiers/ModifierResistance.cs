using Quellmarch.Engine;

namespace Quellmarch.Combat.Modifiers;

/// <summary>Lets a unit refuse modifiers.</summary>
public interface ModifierResistance : IEngineObject
{
    bool Resists(Modifier m);
}
