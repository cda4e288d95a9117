namespace Quellmarch.Controls;

/// <summary>Describes a shake of the game camera.</summary>
public struct ShakeCameraParameters
{
    /// <summary>The duration in seconds.</summary>
    public float time;

    public float magnitude;

    /// <summary>Shakes only if the source is on the screen.</summary>
    public bool onlyInsideCamera;

    public SceneObject? gameObject;
    public Vector3 basePosition;

    /// <summary>Shakes the battle's camera, if the scene has one. Nothing happens for a magnitude of 0.</summary>
    public readonly void Shake(Vector3 place) => UniqueGameObjects.GetScrollManager()?.ShakeCamera(this, place);

    public static ShakeCameraParameters GetStructureExplosionDefaultShakeParameters() => new() { time = 0.4f, magnitude = 1 };
}
