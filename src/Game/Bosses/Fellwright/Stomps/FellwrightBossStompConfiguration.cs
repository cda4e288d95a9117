using System.Numerics;

namespace Quellmarch.Bosses;

/// <summary>Where the ground may burst around one place of the boss.</summary>
public class FellwrightBossStompConfiguration
{
    public readonly List<Vector2> stompAreas = [];
}
