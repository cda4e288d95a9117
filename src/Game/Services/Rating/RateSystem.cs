using Quellmarch.Engine;

namespace Quellmarch.Services;

/// <summary>Asks players who have come far to rate the game where they have bought it. On the desktop no scene has one.</summary>
public interface RateSystem : IEngineObject
{
    bool CheckShowConditions();

    void ShowRateWindow();
}
