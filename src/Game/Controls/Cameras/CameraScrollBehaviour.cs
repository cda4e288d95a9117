using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;

namespace Quellmarch.Controls;

/// <summary>The player's camera over the battlefield, on the object "ScrollManager".</summary>
public class CameraScrollBehaviour : Component
{
    /// <summary>Shakes that meet add up to this at most.</summary>
    public float maxShakeMagnitud = 15;

    private Camera? theCamera;
    private SceneObject shakeOffsetObject = null!; // from its creation on
    private ShakeCameraParameters currentShakeParameters;
    private bool shakingCamera;

    /// <summary>
    /// Nothing for a magnitude of 0. A shake that comes while another runs makes that one stronger and starts it anew.
    /// </summary>
    public void ShakeCamera(ShakeCameraParameters p, Vector3 position)
    {
        if (p.magnitude <= 0 || (p.onlyInsideCamera && !IsInsideCamera(position))) return;
        if (shakingCamera) currentShakeParameters.magnitude = Math.Min(currentShakeParameters.magnitude + p.magnitude, maxShakeMagnitud);
        else currentShakeParameters = p;
        Work.Cancel(shakeOffsetObject);
        shakingCamera = true;
        Tween.Value(shakeOffsetObject, 0, 1, currentShakeParameters.time, Shake).OnComplete(() => shakingCamera = false);
    }

    public bool IsInsideCamera(Vector3 worldPosition) => theCamera != null && theCamera.View.Contains(worldPosition.ToVector2());

    protected override void OnCreate()
    {
        theCamera = UniqueGameObjects.GetWorldCamera();
        shakeOffsetObject = new SceneObject("CameraShakeOffset");
    }

    // The camera may be moved meanwhile: only the difference to the last offset is added.
    private void Shake(float part)
    {
        var magnitude = (1 - part) * currentShakeParameters.magnitude;
        var offset = new Vector2(Rng.Range(-magnitude, magnitude), Rng.Range(-magnitude, magnitude)).RoundCoordinates();
        var before = shakeOffsetObject.Transform.LocalPosition;
        shakeOffsetObject.Transform.SetLocalPosition2(offset);
        if (theCamera != null) theCamera.Transform.Position += shakeOffsetObject.Transform.LocalPosition - before;
    }
}
