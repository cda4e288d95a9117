namespace Quellmarch.Units;

/// <summary>The area that one unit guards.</summary>
public class PatrolZone
{
    [NotAuthored] public float range;
    [NotAuthored] public SceneObject? reference;
    [NotAuthored] public Vector2 offset;

    public virtual Vector3 GetCenter() => reference!.Transform.Position + new Vector3(offset, 0);
}
