namespace Quellmarch.Battlefield;

/// <summary>A test of the searcher's own.</summary>
public interface TargetSearcherValidator
{
    bool IsValidTarget(TargetableBehaviour target);
}
