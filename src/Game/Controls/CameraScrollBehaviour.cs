using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Presentation.Cameras;

namespace Quellmarch.Controls;

/// <summary>The player's camera over the battlefield, on the object "ScrollManager".</summary>
public class CameraScrollBehaviour : Component
{
    /// <summary>Nothing for a magnitude of 0.</summary>
    public void ShakeCamera(ShakeCameraParameters p, Vector3 position) => throw new NotImplementedException();
}
