namespace Quellmarch.Enemies;

/// <summary>Marks a harvester. Each one counts once for the house that it brings its load to.</summary>
public sealed class GaarHarvesterScript : Component, Poolable
{
    private bool completed;

    public bool IsCompleted() => completed;

    public void MarkAsCompleted() => completed = true;

    /// <summary>The harvester is home and disappears.</summary>
    public void EnterHouse() => PoolManager.ReturnToPoolOrDestroy(Object);

    public void OnPooled() => completed = false;
}
