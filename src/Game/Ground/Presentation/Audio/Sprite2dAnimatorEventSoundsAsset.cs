using Quellmarch.Engine.Content;

namespace Quellmarch.Presentation;

/// <summary>The sound for an event in a clip.</summary>
public sealed class Sprite2dAnimationEventSoundsAsset
{
    [NameOf("clip")] public string animationName = "";
    public string eventName = "";
    [NameOf("sound")] public string soundName = "";

    public bool IsFrame(string animationName, string eventName) =>
        this.animationName.Length > 0 && this.eventName.Length > 0 && this.animationName == animationName && this.eventName == eventName;
}

public sealed class Sprite2dAnimatorEventSoundsAsset : DataAsset
{
    public List<Sprite2dAnimationEventSoundsAsset> configuredSounds = [];
}
