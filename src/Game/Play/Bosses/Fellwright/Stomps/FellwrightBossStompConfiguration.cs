namespace Quellmarch.Bosses;

/// <summary>Where the ground can burst around one of the boss's places.</summary>
public sealed class FellwrightBossStompConfiguration
{
    public readonly List<Vector2> stompAreas = [];
}
