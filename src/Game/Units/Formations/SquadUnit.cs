using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Units;

/// <summary>A member of a <see cref="Squad"/>.</summary>
public interface SquadUnit : IEngineObject
{
    void Join(Squad squad);
    void LeaveSquad();

    /// <summary>Its place beside a leader who looks to the right.</summary>
    void SetFormation(Vector2 formation);
    Vector2 GetFormation();
    Vector2 GetPosition();

    /// <summary>In radians, of its last move.</summary>
    float GetDirectionAngle();
    float GetSpeed();
    Squad? GetSquad();
    SceneObject GetGameObject();
}
