using Quellmarch.Engine;
using Quellmarch.Units;

namespace Quellmarch.Battlefield;

/// <summary>What can be selected and stands for several units.</summary>
public interface UnitsSelection : IEngineObject
{
    /// <summary>Appends those that can be selected and tells how many they are.</summary>
    int CollectUnits(List<UnitScript> units);
}
