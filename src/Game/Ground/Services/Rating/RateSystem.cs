namespace Quellmarch.Services;

/// <summary>Asks players who have made enough progress to rate the game in their store.</summary>
public interface RateSystem : IEngineObject
{
    bool CheckShowConditions();

    void ShowRateWindow();
}
