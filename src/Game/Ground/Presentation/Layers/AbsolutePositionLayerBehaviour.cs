namespace Quellmarch.Presentation;

/// <summary>For objects whose parent has its own depth: this one uses its depth in the world.</summary>
public sealed class AbsolutePositionLayerBehaviour : LayerBehaviour
{
    public override Vector3 GetPosition() => Transform.Position;

    public override void SetPosition(Vector3 position) => Transform.Position = position;
}
