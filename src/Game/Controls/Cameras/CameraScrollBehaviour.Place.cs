using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Controls;

// Where the view is, and how it shakes about that place.
public sealed partial class CameraScrollBehaviour
{
    /// <summary>Shakes that meet add up to this at most.</summary>
    public float maxShakeMagnitud = 15;

    private SceneObject shakeOffsetObject = null!;
    private ShakeCameraParameters currentShakeParameters;
    private Vector2 shakenPlace;
    private bool shakingCamera;
    private Action<float>? shake; // these two from the first shake on
    private Action? endShake;

    /// <summary>Where the view is, without its shaking.</summary>
    public Vector2 LastCameraPosition => theCamera == null || shakingCamera ? shakenPlace : theCamera.Transform.Position.ToVector2();

    /// <summary>Nothing for a magnitude of 0. A shake that comes while another runs makes that one stronger and starts it anew.</summary>
    public void ShakeCamera(ShakeCameraParameters p, Vector3 shakePosition)
    {
        if (p.magnitude <= 0 || p.onlyInsideCamera && !IsInsideCamera(shakePosition)) return;
        if (shakingCamera) currentShakeParameters.magnitude = Math.Min(currentShakeParameters.magnitude + p.magnitude, maxShakeMagnitud);
        else (currentShakeParameters, shakenPlace) = (p, LastCameraPosition);
        shakingCamera = true;
        Work.Cancel(shakeOffsetObject);
        Tween.Value(shakeOffsetObject, 0, 1, currentShakeParameters.time, shake ??= Shake).OnComplete(endShake ??= () => shakingCamera = false);
    }

    /// <summary>Moves the view there, or as near as the bounds let it.</summary>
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
