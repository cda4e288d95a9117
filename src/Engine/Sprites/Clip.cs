namespace Quellmarch.Engine.Sprites;

/// <summary>How a clip behaves at its end.</summary>
public enum WrapMode
{
    Loop,

    /// <summary>Plays once from the start, then repeats from the start of the loop.</summary>
    LoopSection,

    /// <summary>Stays on its last frame. The only mode that completes.</summary>
    Once,

    /// <summary>Forward and backward forever.</summary>
    PingPong,

    /// <summary>Shows one random frame.</summary>
    RandomFrame,

    /// <summary>Loops, starting at a random frame.</summary>
    RandomLoop,

    /// <summary>Shows the first frame.</summary>
    Single
}

/// <summary>A frame animation.</summary>
public class Clip : IAsset
{
    public string Name { get; set; } = "";
    public ClipFrame[] Frames { get; set; } = [];
    public float FramesPerSecond { get; set; } = 30;
    public int LoopStart { get; set; }
    public WrapMode WrapMode { get; set; }

    /// <summary>Seconds.</summary>
    public float Duration => Frames.Length / FramesPerSecond;

    public virtual void CopyFrom(Clip other)
    {
        (Name, FramesPerSecond, LoopStart, WrapMode) = (other.Name, other.FramesPerSecond, other.LoopStart, other.WrapMode);
        Frames = Array.ConvertAll(other.Frames, f => f.Copy());
    }

    public override string ToString() => Name;
}

/// <summary>A sprite, and what the animator announces when it reaches this frame.</summary>
public sealed class ClipFrame(SpriteHandle sprite)
{
    public SpriteHandle Sprite { get; set; } = sprite;
    public bool TriggersEvent { get; set; }
    public string EventInfo { get; set; } = "";
    public int EventInt { get; set; }
    public float EventFloat { get; set; }

    internal ClipFrame Copy() => (ClipFrame)MemberwiseClone();
}
