namespace Quellmarch.Battlefield;

/// <summary>For big targets, where the mark only surrounds a part of them.</summary>
public interface PriorityTargetBoundsProvider : IEngineObject
{
    /// <summary>Raised when the mark has to be placed again.</summary>
    Event EventBoundsChanged { get; }

    Bounds GetBounds();
    Vector3 GetPosition();
}
