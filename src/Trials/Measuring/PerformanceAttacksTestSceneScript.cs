using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>The same buttons over a fight that the scene brings. Nobody is added to it.</summary>
internal sealed class PerformanceAttacksTestSceneScript : PerformanceEntitiesScript
{
    protected override void Clear()
    {
        testingObjects.ForEach(static o => PoolManager.ReturnToPoolOrDestroy(o));
        testingObjects.Clear();
    }

    protected override void Generate() { }
}
