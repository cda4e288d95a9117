namespace Quellmarch.Battlefield;

/// <summary>Added to a <see cref="BezierPath"/> whose lanes are different from those of the stage's other paths.</summary>
public sealed class PathBezierProcessorMetadata : Component
{
    public float offsetBetweenSubpaths = 15;

    /// <summary>The number of lanes on each side of the center line.</summary>
    public int subpathsLevels = 1;

    /// <summary>If false, spacing and lanes are those of the stage, and only the loop setting is used.</summary>
    public bool overridesDefault = true;

    public bool loop;
}
