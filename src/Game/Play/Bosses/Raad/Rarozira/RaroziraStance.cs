using Quellmarch.Combat;

namespace Quellmarch.Bosses;

/// <summary>Nothing pushes or pulls her: beside the mark of a rock, a single step that the player didn't ask for would kill her.</summary>
public sealed class RaroziraStance : Component, ModifierResistance
{
    public bool Resists(Modifier m) => m is RelocateModifier;
}
