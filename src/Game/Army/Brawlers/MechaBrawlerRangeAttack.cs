using Quellmarch.Combat;

namespace Quellmarch.Army;

/// <summary>Strikes with its fists.</summary>
public class MechaBrawlerRangeAttack : RangeAttackMeleeEventBehaviour;
