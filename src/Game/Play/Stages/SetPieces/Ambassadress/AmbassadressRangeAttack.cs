using Quellmarch.Combat;

namespace Quellmarch.Stages;

/// <summary>How the Ambassadress puts an end to a discussion.</summary>
public sealed class AmbassadressRangeAttack : RangeAttackMeleeEventBehaviour;
