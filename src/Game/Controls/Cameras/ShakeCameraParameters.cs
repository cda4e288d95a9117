using System.Numerics;
using Quellmarch.Engine;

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

    public static ShakeCameraParameters GetStructureExplosionDefaultShakeParameters() => new() { time = 0.4f, magnitude = 1 };
}
