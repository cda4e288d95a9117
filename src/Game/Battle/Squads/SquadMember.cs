namespace Quellmarch.Squads;

/// <summary>The information that a unit's actions need about its squad.</summary>
public interface SquadMember : IEngineObject
{
    SquadBehaviour? Squad { get; }

    /// <summary>True without a squad.</summary>
    bool IsInFormation();

    /// <summary>(0, 0) without a squad.</summary>
    Vector2 GetFormationPosition();
}
