using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>What a player can spend. The object of the main player offers it.</summary>
public interface PlayerResources : IEngineObject
{
    float CurrentEnergy { get; }
    float TotalEnergy { get; }

    /// <summary>The free ones.</summary>
    int CurrentCommandPoints { get; }
    int TotalCommandPoints { get; }

    /// <summary>Null in scenes without a player who could buy something.</summary>
    static PlayerResources? OfMainPlayer()
    {
        var player = UniqueGameObjects.GetMainPlayer();
        return player == null ? null : player.Get<PlayerResources>();
    }
}
