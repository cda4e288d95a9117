using Quellmarch.Engine;

namespace Quellmarch.Services;

/// <summary>
/// Asks players who have made enough progress to rate the game in their store. This edition isn't sold in a store, so only trials use
/// it.
/// </summary>
public interface RateSystem : IEngineObject
{
    bool CheckShowConditions();

    void ShowRateWindow();
}
