using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>What a power of the player puts on the battlefield for a while.</summary>
public interface PowerInstance : IEngineObject
{
    /// <summary>It is in its place.</summary>
    void Init();

    /// <summary>Its time is over.</summary>
    void RemoveFromBattle();
}
