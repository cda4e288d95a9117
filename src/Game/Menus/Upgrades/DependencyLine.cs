using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Menus;

/// <summary>Leads from an upgrade to one that needs it, and lights up when the first is bought.</summary>
public interface DependencyLine : IEngineObject
{
    /// <param name="start">In the world, as <paramref name="end"/>.</param>
    /// <param name="isStart">The first piece of its line.</param>
    /// <param name="isEnd">The last one.</param>
    void Configure(Vector2 start, Vector2 end, bool isStart, bool isEnd);

    /// <summary>Where pieces lie that are lit, and those that aren't.</summary>
    void ConfigureContainers(Transform onContainer, Transform offContainer);

    void Activate();
    void Deactivate();
    void Destroy();
}
