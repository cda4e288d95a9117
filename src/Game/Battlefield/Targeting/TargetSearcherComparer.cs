namespace Quellmarch.Battlefield;

/// <summary>
/// Ranks targets; a negative result puts the first one first. The results can contradict each other, so only use
/// <see cref="TargetSorting"/> for sorting.
/// </summary>
public interface TargetSearcherComparer : IComparer<TargetableBehaviour>;
