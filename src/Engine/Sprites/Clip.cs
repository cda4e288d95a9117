namespace Quellmarch.Engine.Sprites;

/// <summary>What a clip does at its end.</summary>
public enum WrapMode
{
    Loop,

    /// <summary>From the start once, then again and again from the loop's start.</summary>
    LoopSection,

    /// <summary>Keeps its last frame. The only mode that completes.</summary>
    Once,

    /// <summary>There and back for ever.</summary>
    PingPong,

    /// <summary>Shows one frame, drawn by chance.</summary>
    RandomFrame,

    /// <summary>Loops from a frame drawn by chance.</summary>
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

/// <summary>A sprite, and what the animator announces when it reaches it.</summary>
public sealed class ClipFrame(SpriteHandle sprite)
{
    public SpriteHandle Sprite { get; set; } = sprite;
    public bool TriggersEvent { get; set; }
    public string EventInfo { get; set; } = "";
    public int EventInt { get; set; }
    public float EventFloat { get; set; }

    internal ClipFrame Copy() => (ClipFrame)MemberwiseClone();
}
