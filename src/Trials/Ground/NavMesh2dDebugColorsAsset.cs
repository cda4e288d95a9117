namespace Quellmarch.Developer;

/// <summary>The colors of the ground for developers.</summary>
public sealed class NavMesh2dDebugColorsAsset : DataAsset
{
    public Color tintColor = new(1, 1, 1, 0.5f);

    /// <summary>Indexed by the kind of ground.</summary>
    public Color[] colors = [];
}
