using Quellmarch.Engine;

namespace Quellmarch.Services;

/// <summary>Asks players who have come far to rate the game where they have bought it. This edition is in no store, so only trials have one.</summary>
public interface RateSystem : IEngineObject
{
    bool CheckShowConditions();

    void ShowRateWindow();
}
