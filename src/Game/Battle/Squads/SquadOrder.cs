namespace Quellmarch.Squads;

/// <summary>What a squad goes on doing by itself after the player's order, for example following an enemy.</summary>
public interface SquadOrder : IEngineObject
{
    void Forget();

    /// <summary>The squad had to wait for a way, and has just been sent on to its place.</summary>
    void GoOn();
}
