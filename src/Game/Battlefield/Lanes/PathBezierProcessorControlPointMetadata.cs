namespace Quellmarch.Battlefield;

/// <summary>How far apart the lanes of a path are at one of its points.</summary>
public class PathBezierProcessorControlPointMetadata
{
    public float offsetBetweenSubpaths = 15;

    /// <summary>Off, the spacing of the whole path holds.</summary>
    public bool overridesDefault;
}
