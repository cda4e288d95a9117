using Quellmarch.Combat;

namespace Quellmarch.Army;

/// <summary>Attacks with its fists.</summary>
public sealed class MechaBrawlerRangeAttack : RangeAttackMeleeEventBehaviour;
