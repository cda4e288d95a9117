namespace Quellmarch.Battlefield;

/// <summary>An order to move while attacking a target selected by the player.</summary>
public readonly record struct ManualTargetMove(TargetableBehaviour target, TargetableBehaviour source);
