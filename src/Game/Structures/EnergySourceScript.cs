using Quellmarch.Engine;

namespace Quellmarch.Structures;

/// <summary>The energy that a control point gives to its owner.</summary>
public class EnergySourceScript : Component
{
    public float energyExtractionMultiplier = 1;
}
