using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Enemies;

/// <summary>Marks a harvester, who counts once for the house to which he brings his load.</summary>
public class GaarHarvesterScript : Component, Poolable
{
    private bool completed;

    public bool IsCompleted() => completed;

    public void MarkAsCompleted() => completed = true;

    /// <summary>He is home, and nobody sees him any more.</summary>
    public void EnterHouse() => PoolManager.ReturnToPoolOrDestroy(Object);

    public void OnSpawned() { }

    public void OnPooled() => completed = false;
}
