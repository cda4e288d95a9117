using System.Numerics;
using Quellmarch.Engine;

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

    public static ShakeCameraParameters GetStructureExplosionDefaultShakeParameters() => new() { time = 0.4f, magnitude = 1 };
}
