using Quellmarch.Engine;

namespace Quellmarch.Squads;

/// <summary>How many command points a squad takes for as long as it is on the field.</summary>
public class CommandPointsScript : Component
{
    public int commandPoints;
}
