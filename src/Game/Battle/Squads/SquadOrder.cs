namespace Quellmarch.Squads;

/// <summary>What a squad goes on doing by itself after the player's order, for example following an enemy.</summary>
public interface SquadOrder : IEngineObject
{
    void Forget();
}
