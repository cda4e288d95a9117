namespace Quellmarch.Presentation;

/// <summary>One of the two sets of sprite sheets: where it lies, and what a device needs for it.</summary>
public struct AssetsLocationConfiguration
{
    /// <summary>Dots an inch from which the set is worth its size.</summary>
    public float dpi;

    /// <summary>In megabytes.</summary>
    public int minSystemMemory;

    public string rootFolder;
    public string scalingVariantSuffix;
    public float pixelsPerMeter;
    public float maxTextureSize;
    public float minZoomFactor;
    public float maxZoomFactor;
    public string[] assetsBundleVariants;
}
