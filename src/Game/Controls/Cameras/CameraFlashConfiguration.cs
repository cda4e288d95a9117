using Quellmarch.Engine;

namespace Quellmarch.Controls;

/// <summary>How the view flashes. Times are seconds.</summary>
public struct CameraFlashConfiguration
{
    /// <summary>Its alpha is that of the full flash.</summary>
    public Color color;

    /// <summary>0 leaves it out.</summary>
    public float fadeInTime;

    /// <summary>0 ends the flash at its height.</summary>
    public float fadeOutTime;

    public Easing fadeInEase;
    public Easing fadeOutEase;
    public float startDelay;

    /// <summary>At full alpha.</summary>
    public float fadeOutDelay;

    /// <summary>How often it comes again.</summary>
    public int loopCount;

    /// <summary>Lies among the layers of the world instead of over all of them.</summary>
    public bool underFog;

    /// <summary>An object layer; empty keeps the flash's own.</summary>
    public string? layerName;
}
