using Quellmarch.Engine;

namespace Quellmarch.Structures;

/// <summary>A place for one tower.</summary>
public class TowerHolderScript : Component
{
    /// <summary>Empty, allowed and ready.</summary>
    public virtual bool CanFortify => throw new NotImplementedException();
}
