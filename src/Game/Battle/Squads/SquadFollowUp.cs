namespace Quellmarch.Squads;

/// <summary>What a squad goes on doing by itself after it was sent somewhere, for example following an enemy.</summary>
public interface SquadFollowUp : IEngineObject
{
    /// <summary>Called when the squad gets a new order.</summary>
    void Forget();
}
