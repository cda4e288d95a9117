using Quellmarch.Squads;

namespace Quellmarch.Structures;

/// <summary>A place for one tower.</summary>
public class TowerHolderScript : BuildingSite
{
    public override bool CanFortify => throw new NotImplementedException();
}
