using Quellmarch.Settings;

namespace Quellmarch.Battlefield;

/// <summary>For code that only needs to count a player's units.</summary>
public interface PlayerController : IEngineObject, FactionMember
{
    int GetUnitsCount();
    float GetPlayerPerformanceCost();
    float DifficultyDamageReduction { get; set; }
}
