namespace Quellmarch.Engine.Interface;

/// <summary>One short timeline of a <see cref="StateAnimator"/>: what it moves, and what it calls and when.</summary>
public sealed class AnimatorState
{
    public string Name = "";

    /// <summary>States in different layers play at the same time.</summary>
    public int Layer;

    /// <summary>Seconds.</summary>
    public float Length = 0.3f;

    public bool Loops;

    /// <summary>The state that follows automatically. If empty, the last pose stays.</summary>
    public string Next = "";

    /// <summary>A ready-made movement of the animator's own object, in addition to the tracks.</summary>
    public Motion Motion;

    /// <summary>How far a motion slides or swaps, in units.</summary>
    public float Distance = 60;

    public List<AnimatorTrack> Tracks = [];
    public List<AnimatorCall> Calls = [];
}

/// <summary>How one property of one object changes over a state.</summary>
public sealed class AnimatorTrack
{
    /// <summary>If null, the animator's own object is used.</summary>
    public SceneObject? Target;

    public AnimatedProperty Property;

    /// <summary>Sorted by time.</summary>
    public List<AnimatorKey> Keys = [];
}

/// <summary>A value at a time, and how the track gets there from the previous key.</summary>
public sealed class AnimatorKey
{
    /// <summary>Seconds from the start of the state.</summary>
    public float Time;

    public float Value;
    public Easing Easing = Easing.QuadOut;

    public AnimatorKey()
    {
    }

    public AnimatorKey(float time, float value, Easing easing = Easing.QuadOut) => (Time, Value, Easing) = (time, value, easing);
}

/// <summary>Places, angles and scales are relative to the object's rest pose: 0, 0 and 1 are that pose. The others are absolute values.</summary>
public enum AnimatedProperty
{
    X,
    Y,
    Z,
    Angle,
    Scale,
    ScaleX,
    ScaleY,
    Alpha,
    Red,
    Green,
    Blue,
    Fill,

    /// <summary>On from 0.5.</summary>
    Active,
}
