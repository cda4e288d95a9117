namespace Quellmarch.Battlefield;

/// <summary>Displays a fraction, from empty to full.</summary>
public abstract class SpriteScaleLerperBase : Component
{
    /// <summary>If false, bars that hide while nothing is missing can do so.</summary>
    [NotAuthored] public bool isShownWhenFull;

    public abstract bool IsFull();
    public abstract bool IsEmpty();
    public abstract void MakeFull();

    /// <summary>Hides it, whatever the fraction is.</summary>
    public abstract bool ForceInvisible { get; set; }
}
