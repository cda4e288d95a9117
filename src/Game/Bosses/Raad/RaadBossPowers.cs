using Quellmarch.Engine;

namespace Quellmarch.Bosses;

/// <summary>The charges that the boss of the Raad calls, as he sees them.</summary>
public interface RaadBossPowers : IEngineObject
{
    void OnBossStart();
    void OnBossDeath();

    /// <summary>He is back after a death.</summary>
    void Activate();

    void OnBossDestroyed();
}
