using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Beside a <see cref="BezierPath"/>: what sets its lanes apart from those of the stage's other paths.</summary>
public class PathBezierProcessorMetadata : Component
{
    public float offsetBetweenSubpaths = 15;

    /// <summary>Lanes on each side of the center line.</summary>
    public int subpathsLevels = 1;

    /// <summary>Off, spacing and lanes are those of the stage, and only the loop counts.</summary>
    public bool overridesDefault = true;

    public bool loop;
}
