using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>
/// Uses its position in the world for the drawing order, whatever its parent is, and always has the same height as a different object.
/// </summary>
internal sealed class AbsolutePositionLayerBehaviourTest : LayerBehaviour
{
    public Transform setYTransform = null!;

    public override Vector3 GetPosition() => Transform.Position;

    public override void SetPosition(Vector3 position) => Transform.Position = position with { Y = setYTransform.Position.Y };
}
