namespace Quellmarch.Toolbox;

/// <summary>Takes a copy from the pool when it starts, and places it next to itself.</summary>
public sealed class GameObjectSpawnerNewScript : Component
{
    public Template gameObjectTemplate = null!;
    public Vector2 offset;

    protected override void OnStart()
    {
        var copy = PoolManager.Spawn(gameObjectTemplate);
        if (copy != null) copy.Transform.Place(Transform.Position + new Vector3(offset, 0));
    }
}
