using Quellmarch.Engine;

namespace Quellmarch.Developer;

/// <summary>How the ground is coloured for developers.</summary>
public sealed class NavMesh2dDebugColorsAsset : DataAsset
{
    public Color tintColor = new(1, 1, 1, 0.5f);

    /// <summary>By the numbers of the kinds of ground.</summary>
    public Color[] colors = [];
}
