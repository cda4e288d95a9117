namespace Quellmarch.Bosses;

/// <summary>
/// The positions of an object's children. If heights are used, each child is placed where it is visible, and its local z is the height
/// above the ground.
/// </summary>
public sealed class PositionsReferenceGameObjectImpl(SceneObject reference, bool considerHeight) : PositionsReference
{
    public override int GetCount() => reference.Transform.ChildCount;

    public override Vector3 GetPosition(int i)
    {
        var child = reference.Transform.Child(i);
        if (!considerHeight) return child.Position;
        var (place, height) = (child.Position, child.LocalPosition.Z);
        return new Vector3(place.X, place.Y - height, height);
    }

    public override Vector3 GetRandomPosition() => GetPosition(Rng.Range(0, GetCount()));
}
