namespace Quellmarch.Units;

/// <summary>A member of a <see cref="Squad"/>.</summary>
public interface SquadUnit : IEngineObject
{
    void Join(Squad squad);
    void LeaveSquad();

    /// <summary>Its place relative to a leader who faces right.</summary>
    void SetFormation(Vector2 formation);
    Vector2 GetFormation();
    Vector2 GetPosition();

    /// <summary>The direction of its last movement, in radians.</summary>
    float GetDirectionAngle();
    float GetSpeed();
    Squad? GetSquad();
    SceneObject GetGameObject();
}
