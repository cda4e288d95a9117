using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>Is sorted by its place in the world, whatever it hangs on, and always as high as somebody else.</summary>
internal sealed class AbsolutePositionLayerBehaviourTest : LayerBehaviour
{
    public Transform setYTransform = null!;

    public override Vector3 GetPosition() => Transform.Position;

    public override void SetPosition(Vector3 position) => Transform.Position = position with { Y = setYTransform.Position.Y };
}
