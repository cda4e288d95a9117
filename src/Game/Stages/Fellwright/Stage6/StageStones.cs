using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>What falls from the sky at an event of a stage: one big rock, or several small ones.</summary>
public sealed class StageStones
{
    public enum Cause
    {
        Anybody,
        Her,
        Others,
    }

    /// <summary>The event, and who has to raise it.</summary>
    public TriggerEvent at = null!;
    public Cause cause;

    /// <summary>Where the big one falls, after so many seconds.</summary>
    public SceneObject? big;
    public float delay;

    public int small;

    /// <summary>The small ones fall on these, each after a pause of its own, in seconds.</summary>
    public List<SceneObject> places = [];
    public Interval pause = new(0, 3);
}
