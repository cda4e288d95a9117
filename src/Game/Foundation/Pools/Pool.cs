using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>Hands out copies of one template and takes them back.</summary>
public interface Pool
{
    /// <summary>A copy in use, or null when the pool gives none at present.</summary>
    SceneObject? Get();

    void Put(SceneObject? pooled);

    /// <summary>Forgets the idle copies, and destroys them if asked to.</summary>
    void Clear(bool destroy);
}
