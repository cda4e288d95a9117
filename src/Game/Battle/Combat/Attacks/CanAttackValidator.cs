using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

public interface CanAttackValidator : SpaceReacher
{
    /// <summary>Whether it is for units, for buildings, or for both.</summary>
    TargetType TargetKind => TargetType.All;

    bool CanAttackTarget(TargetableBehaviour? target);

    /// <summary>Whether it could hit this enemy from somewhere else, or at another time.</summary>
    bool IsFor(TargetableBehaviour enemy) => (TargetKind & enemy.targetType) != 0 && (TargetSpace & enemy.movementSpaceType) != 0;
}

/// <summary>Any weapon, including those that a unit only uses from time to time.</summary>
public interface SpaceReacher : IEngineObject
{
    /// <summary>Whether it hits units on the ground, in the air, or both.</summary>
    MovementSpaceType TargetSpace { get; }
}
