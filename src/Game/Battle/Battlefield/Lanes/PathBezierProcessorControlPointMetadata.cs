namespace Quellmarch.Battlefield;

/// <summary>The distance between the lanes of a path at one of its points.</summary>
public sealed class PathBezierProcessorControlPointMetadata
{
    public float offsetBetweenSubpaths = 15;

    /// <summary>If false, the spacing of the whole path is used.</summary>
    public bool overridesDefault;
}
