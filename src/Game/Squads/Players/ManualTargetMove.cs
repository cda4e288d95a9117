using Quellmarch.Battlefield;

namespace Quellmarch.Squads;

/// <summary>An order to move while attacking a target of the player's choice.</summary>
public readonly record struct ManualTargetMove(TargetableBehaviour target, TargetableBehaviour source);
