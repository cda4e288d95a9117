namespace Quellmarch.Bosses;

/// <summary>Positions in a scene, by index.</summary>
public abstract class PositionsReference
{
    public abstract int GetCount();
    public abstract Vector3 GetPosition(int i);
    public abstract Vector3 GetRandomPosition();
}
