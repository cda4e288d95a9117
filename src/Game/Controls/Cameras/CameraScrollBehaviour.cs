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

    private int blocks;
    private Camera? theCamera;
    private SceneObject shakeOffsetObject = null!; // from its creation on
    private ShakeCameraParameters currentShakeParameters;
    private bool shakingCamera;

    /// <summary>Whether the player may not move it. Blocks are counted: each has to end.</summary>
    public bool IsBlocked => blocks > 0;

    public void BlockCamera() => blocks++;

    public void UnblockCamera() => blocks--;

    /// <summary>Glides to a place in so many seconds of real time. With block, the player can't move it meanwhile.</summary>
    public void CenterOn(Vector2 position, float duration, bool block)
    {
        if (theCamera == null) return;
        if (block)
        {
            BlockCamera();
            Work.Call(this, duration, UnblockCamera, unscaled: true);
        }
        Tween.Value(Object, theCamera.Transform.Position.ToVector2(), position, duration, MoveTo).Ease(Easing.QuadOut).Unscaled();
    }

    public void TweenCameraPositionAndZoom(Vector2 position, float zoomFactor, float duration)
    {
        CenterOn(position, duration, block: false);
        if (theCamera != null) Tween.Value(Object, theCamera.Zoom, zoomFactor, duration, zoom => theCamera.Zoom = zoom).Ease(Easing.QuadOut).Unscaled();
    }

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

    private void MoveTo(Vector2 place)
    {
        if (theCamera != null) theCamera.Transform.Position = new Vector3(place, theCamera.Transform.Position.Z);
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
