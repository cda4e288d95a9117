using Quellmarch.Engine.Content;

namespace Quellmarch.Units;

/// <summary>A circle on the battlefield that a player's units guard.</summary>
public class PatrolZoneBehaviourBase : Component
{
    [NameOf("player")] public string playerName = "";
    public float range;
    public Vector2 centerOffset;
    [Authored] private Transform? patrolZoneTransform;

    /// <summary>The center of the zone. The default is its own position.</summary>
    public Transform PatrolZoneTransform
    {
        get => patrolZoneTransform != null ? patrolZoneTransform : Transform;
        set => patrolZoneTransform = value;
    }

    public Vector3 GetCenter() => PatrolZoneTransform.Position + new Vector3(centerOffset, 0);
}
