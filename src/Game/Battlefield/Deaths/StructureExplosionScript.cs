using Quellmarch.Engine;

namespace Quellmarch.Battlefield.Deaths;

/// <summary>An explosion as large as what blows up.</summary>
public class StructureExplosionScript : Component
{
    public void Explode(UnitSize unitSize) => throw new NotImplementedException();
}
