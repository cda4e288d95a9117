namespace Quellmarch.Controls;

/// <summary>Describes a flash of the whole view. All times are in seconds.</summary>
public struct CameraFlashConfiguration
{
    /// <summary>Its alpha is that of the full flash.</summary>
    public Color color;

    /// <summary>0 skips the fade-in.</summary>
    public float fadeInTime;

    /// <summary>0 ends the flash at its peak.</summary>
    public float fadeOutTime;

    public Easing fadeInEase;
    public Easing fadeOutEase;
    public float startDelay;

    /// <summary>The time at full alpha.</summary>
    public float fadeOutDelay;

    /// <summary>How often the flash repeats.</summary>
    public int loopCount;

    /// <summary>Draws the flash among the layers of the world instead of above them all.</summary>
    public bool underFog;

    /// <summary>The object layer. Empty keeps the flash's own.</summary>
    public string? layerName;
}
