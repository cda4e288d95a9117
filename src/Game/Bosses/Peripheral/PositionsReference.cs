using System.Numerics;

namespace Quellmarch.Bosses;

/// <summary>Places of a scene, by number.</summary>
public abstract class PositionsReference
{
    public abstract int GetCount();
    public abstract Vector3 GetPosition(int i);
    public abstract Vector3 GetRandomPosition();
}
