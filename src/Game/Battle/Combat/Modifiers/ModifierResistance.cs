namespace Quellmarch.Combat;

/// <summary>Decides which modifiers a unit rejects.</summary>
public interface ModifierResistance : IEngineObject
{
    bool Resists(Modifier m);
}
