namespace Quellmarch.Foundation;

/// <summary>Hands out copies of one template and takes them back.</summary>
public interface Pool
{
    /// <summary>A copy for use, or null if the pool can't provide one right now.</summary>
    SceneObject? Get();

    void Put(SceneObject? pooled);

    /// <summary>Forgets the idle copies, and destroys them on request.</summary>
    void Clear(bool destroy);
}
