using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Who sees what in a battle. A scene without one has no fog: everybody sees everything.</summary>
public class VisionSystemScript : Component
{
    public static VisionSystemScript? Instance { get; protected set; }

    public PlayerVision GetPlayerVision(int player) => throw new NotImplementedException();

    /// <summary>Gives a targetable eyes for its present owner.</summary>
    public UnitVisionScript CreateVision(TargetableBehaviour targetable) => throw new NotImplementedException();

    public bool InsideTeamVision(int player, Vector2 position, Bounds bounds) => throw new NotImplementedException();
}
