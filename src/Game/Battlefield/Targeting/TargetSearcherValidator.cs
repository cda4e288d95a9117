namespace Quellmarch.Battlefield;

/// <summary>An additional check by the searcher.</summary>
public interface TargetSearcherValidator
{
    bool IsValidTarget(TargetableBehaviour target);
}
