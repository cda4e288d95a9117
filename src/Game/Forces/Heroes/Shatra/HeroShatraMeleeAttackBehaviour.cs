using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>Hits with the glaive in her hands.</summary>
public sealed class HeroShatraMeleeAttackBehaviour : RangeAttackMeleeEventBehaviour;
