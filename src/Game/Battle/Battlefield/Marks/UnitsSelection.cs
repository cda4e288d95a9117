using Quellmarch.Units;

namespace Quellmarch.Battlefield;

/// <summary>Something selectable that represents several units.</summary>
public interface UnitsSelection : IEngineObject
{
    /// <summary>Adds the selectable units and returns their number.</summary>
    int CollectUnits(List<UnitScript> units);
}
