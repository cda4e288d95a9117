namespace Quellmarch.Menus;

/// <summary>Connects an upgrade with one that depends on it, and lights up when the first one is bought.</summary>
public interface DependencyLine : IEngineObject
{
    /// <param name="start">In world coordinates, like <paramref name="end"/>.</param>
    /// <param name="isStart">Whether this is the first segment of the line.</param>
    /// <param name="isEnd">Whether this is the last segment.</param>
    void Configure(Vector2 start, Vector2 end, bool isStart, bool isEnd);

    /// <summary>The parents of lit and of unlit segments.</summary>
    void ConfigureContainers(Transform onContainer, Transform offContainer);

    void Activate();
    void Deactivate();
    void Destroy();
}
