namespace Quellmarch.Presentation;

/// <summary>Events that an animation gets beside those of its document.</summary>
public sealed class ExoSkeletonDataAssetAnimationEventOverride
{
    public string animationId = "";
    public List<ExoSkeletonDataAssetAnimationEventOverrideFrame> frames = [];
}

public sealed class ExoSkeletonDataAssetAnimationEventOverrideFrame
{
    public int frame;
    public List<string> eventIds = [];
}

/// <summary>An animation cut out of another one.</summary>
public sealed class ExoSkeletonDataAssetSubAnimationOverride
{
    public string animationId = "";
    public string sourceAnimationId = "";
    public int startFrame;

    /// <summary>A negative one counts from the end; -1 is the last frame.</summary>
    public int endFrame = -1;

    public bool loopsByDefault;
}
