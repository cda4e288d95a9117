namespace Quellmarch.Units;

/// <summary>The building of a spawner. It opens before the first unit comes out and closes after the last one.</summary>
public abstract class SpawnerStructure : Component
{
    /// <summary>Called when a unit comes out.</summary>
    public abstract void Spawn(SceneObject unit);

    public abstract void Open();
    public abstract void Close();
    public abstract bool IsOpening();
    public abstract bool IsClosing();
}
