using System.Numerics;

namespace Quellmarch.Presentation;

/// <summary>Poses shown one after the other; nothing is drawn between two of them.</summary>
public sealed class Animation
{
    public string name = "";
    public AnimationFrame[] frames = [];
    public bool loopsByDefault;

    /// <summary>What a controller plays after its end; nothing leaves the last pose.</summary>
    public string next = "";

    /// <summary>Seconds.</summary>
    public float duration;

    public Animation Clone() => new()
    {
        name = name, loopsByDefault = loopsByDefault, next = next, duration = duration, frames = Array.ConvertAll(frames, f => f.Clone())
    };
}

/// <summary>One pose: which parts are placed where, in painter's order.</summary>
public sealed class AnimationFrame
{
    /// <summary>Seconds for which it is shown.</summary>
    public float time;

    /// <summary>The part of each placement; -1 for one that the figure doesn't have.</summary>
    public int[] renderOrder = [];

    public Matrix3x2[] matrices = [];

    /// <summary>Empty when every placement is opaque.</summary>
    public float[] alphas = [];

    public List<string> events = [];

    /// <summary>By ascending index.</summary>
    public List<AttachPointDef> attachPoints = [];

    /// <summary>All placements of a clone are opaque.</summary>
    public AnimationFrame Clone() => new()
    {
        time = time, renderOrder = [.. renderOrder], matrices = [.. matrices], events = [.. events],
        attachPoints = attachPoints.ConvertAll(p => p.Clone())
    };
}

/// <summary>A named place that follows the figure.</summary>
public sealed class AttachPointDef
{
    public string name = "";
    public Matrix3x2 matrix = Matrix3x2.Identity;
    public int index;

    public AttachPointDef Clone() => (AttachPointDef)MemberwiseClone();
}
