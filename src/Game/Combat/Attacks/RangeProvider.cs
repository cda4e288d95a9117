using Quellmarch.Engine;

namespace Quellmarch.Combat;

public interface RangeProvider : IEngineObject
{
    /// <summary>How far it reaches with everything that adds to it.</summary>
    float GetEffectiveRange();
}
