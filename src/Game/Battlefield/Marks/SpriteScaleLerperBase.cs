using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Shows a share of something, from empty to full.</summary>
public abstract class SpriteScaleLerperBase : Component
{
    public abstract bool IsFull();
    public abstract bool IsEmpty();
    public abstract void MakeFull();

    /// <summary>For what must not be seen now, whatever its share.</summary>
    public abstract bool ForceInvisible { get; set; }
}
