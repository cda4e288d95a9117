namespace Quellmarch.Developer;

/// <summary>The same buttons for a fight that is already in the scene. Nothing is added to it.</summary>
internal sealed class PerformanceAttacksTestSceneScript : PerformanceEntitiesScript
{
    protected override void Clear()
    {
        testingObjects.ForEach(static o => PoolManager.ReturnToPoolOrDestroy(o));
        testingObjects.Clear();
    }

    protected override void Generate() { }
}
