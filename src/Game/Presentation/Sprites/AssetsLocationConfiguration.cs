namespace Quellmarch.Presentation;

/// <summary>One of the two sets of sprite sheets: its location and its requirements.</summary>
public struct AssetsLocationConfiguration
{
    /// <summary>The minimum screen density, in dots per inch, for which the set is useful.</summary>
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
