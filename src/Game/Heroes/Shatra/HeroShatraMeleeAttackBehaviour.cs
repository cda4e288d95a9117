using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>Strikes with the glaive in her hands.</summary>
public class HeroShatraMeleeAttackBehaviour : RangeAttackMeleeEventBehaviour;
