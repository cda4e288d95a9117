namespace Quellmarch.Squads;

/// <summary>The number of command points that a squad uses while it is on the battlefield.</summary>
public sealed class CommandPointsScript : Component
{
    public int commandPoints;
}
