namespace Quellmarch.Combat;

public interface RangeProvider : IEngineObject
{
    /// <summary>The range including all bonuses.</summary>
    float GetEffectiveRange();
}
