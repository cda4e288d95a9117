namespace Quellmarch.Controls;

// The view's position and how it shakes around it.
public sealed partial class CameraScrollBehaviour
{
    /// <summary>The limit for the sum of overlapping shakes.</summary>
    public float maxShakeMagnitud = 15;

    private SceneObject shakeOffsetObject = null!;
    private ShakeCameraParameters currentShakeParameters;
    private Vector2 shakenPlace;
    private bool shakingCamera;
    private Action<float>? shake; // both are set by the first shake
    private Action? endShake;

    /// <summary>The view's position without the shaking.</summary>
    public Vector2 LastCameraPosition => theCamera == null || shakingCamera ? shakenPlace : theCamera.Transform.Position.ToVector2();

    /// <summary>Shakes the view; a magnitude of 0 does nothing. If a shake is already running, it gets stronger and starts over.</summary>
    public void ShakeCamera(ShakeCameraParameters p, Vector3 shakePosition)
    {
        if (p.magnitude <= 0 || p.onlyInsideCamera && !IsInsideCamera(shakePosition)) return;
        if (shakingCamera) currentShakeParameters.magnitude = Math.Min(currentShakeParameters.magnitude + p.magnitude, maxShakeMagnitud);
        else (currentShakeParameters, shakenPlace) = (p, LastCameraPosition);
        shakingCamera = true;
        Work.Cancel(shakeOffsetObject);
        Tween.Value(shakeOffsetObject, 0, 1, currentShakeParameters.time, shake ??= Shake).OnComplete(endShake ??= () => shakingCamera = false);
    }

    /// <summary>Moves the view to a place, or as near to it as the bounds allow.</summary>
    private void MoveTo(Vector2 place) => Show(BindCameraPositionToBounds(place));

    private void Show(Vector2 place)
    {
        if (theCamera == null) return;
        if (shakingCamera)
        {
            shakenPlace = place;
            place = BindCameraPositionToBounds((place + shakeOffsetObject.Transform.LocalPosition.ToVector2()).RoundCoordinates());
        }
        theCamera.Transform.Position = new Vector3(place, 0);
    }

    private void Shake(float part)
    {
        var magnitude = (1 - part) * currentShakeParameters.magnitude;
        shakeOffsetObject.Transform.SetLocalPosition2(new Vector2(Rng.Range(-magnitude, magnitude), Rng.Range(-magnitude, magnitude)));
        Show(shakenPlace);
    }
}
