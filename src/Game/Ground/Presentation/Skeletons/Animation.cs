namespace Quellmarch.Presentation;

/// <summary>A sequence of poses, without any transition between them.</summary>
public sealed class Animation
{
    public string name = "";
    public AnimationFrame[] frames = [];
    public bool loopsByDefault;

    /// <summary>The animation that a controller plays next. Empty keeps the last pose.</summary>
    public string next = "";

    /// <summary>In seconds.</summary>
    public float duration;

    public Animation Clone() => new()
    {
        name = name, loopsByDefault = loopsByDefault, next = next, duration = duration, frames = Array.ConvertAll(frames, f => f.Clone())
    };
}

/// <summary>One pose: the positions of the parts, drawn from back to front.</summary>
public sealed class AnimationFrame
{
    /// <summary>The duration of the frame in seconds.</summary>
    public float time;

    /// <summary>The part of each placement; -1 for a part that the figure doesn't have.</summary>
    public int[] renderOrder = [];

    public Matrix3x2[] matrices = [];

    /// <summary>Empty if every placement is opaque.</summary>
    public float[] alphas = [];

    public List<string> events = [];

    /// <summary>In ascending order of their index.</summary>
    public List<AttachPointDef> attachPoints = [];

    /// <summary>In a clone, all placements are opaque.</summary>
    public AnimationFrame Clone() => new()
    {
        time = time, renderOrder = [.. renderOrder], matrices = [.. matrices], events = [.. events],
        attachPoints = attachPoints.ConvertAll(p => p.Clone())
    };
}

/// <summary>A named point that follows the figure.</summary>
public sealed class AttachPointDef
{
    public string name = "";
    public Matrix3x2 matrix = Matrix3x2.Identity;
    public int index;

    public AttachPointDef Clone() => (AttachPointDef)MemberwiseClone();
}
