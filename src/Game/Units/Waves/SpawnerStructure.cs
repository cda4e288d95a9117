using Quellmarch.Engine;

namespace Quellmarch.Units;

/// <summary>The building of a spawner: it opens when somebody is to come, and closes behind the last one.</summary>
public abstract class SpawnerStructure : Component
{
    /// <summary>A unit comes out.</summary>
    public abstract void Spawn(SceneObject unit);

    public abstract void Open();
    public abstract void Close();
    public abstract bool IsOpening();
    public abstract bool IsClosing();
}
