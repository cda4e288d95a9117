namespace Quellmarch.Battlefield;

/// <summary>
/// Ranks targets: below 0 puts the first one first. The answers need not agree with each other, so sort with
/// <see cref="TargetSorting"/> only.
/// </summary>
public interface TargetSearcherComparer : IComparer<TargetableBehaviour>;
