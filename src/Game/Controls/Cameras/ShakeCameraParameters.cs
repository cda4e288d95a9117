using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Controls;

/// <summary>Asks the game's camera to shake.</summary>
public struct ShakeCameraParameters
{
    /// <summary>Seconds.</summary>
    public float time;

    public float magnitude;

    /// <summary>Only when the source is on the screen.</summary>
    public bool onlyInsideCamera;

    public SceneObject? gameObject;
    public Vector3 basePosition;

    /// <summary>Shakes the battle's camera, if the scene has one. Nothing happens for a magnitude of 0.</summary>
    public readonly void Shake(Vector3 place) => UniqueGameObjects.GetScrollManager()?.ShakeCamera(this, place);

    public static ShakeCameraParameters GetStructureExplosionDefaultShakeParameters() => new() { time = 0.4f, magnitude = 1 };
}
