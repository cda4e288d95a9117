using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Rocks that fall from the sky at an event of a stage: a big one, or several small ones.</summary>
public sealed class StageStones
{
    public enum Cause
    {
        Anybody,
        Her,
        Others,
    }

    /// <summary>The event, and who has to cause it.</summary>
    public TriggerEvent at = null!;
    public Cause cause;

    /// <summary>Where the big rock falls, and after how many seconds.</summary>
    public SceneObject? big;
    public float delay;

    public int small;

    /// <summary>Where the small rocks fall, each after its own delay in seconds.</summary>
    public List<SceneObject> places = [];
    public Interval pause = new(0, 3);
}
