namespace Quellmarch.Presentation;

/// <summary>Events added to those in an animation's document.</summary>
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

/// <summary>A new animation made of a section of an existing one.</summary>
public sealed class ExoSkeletonDataAssetSubAnimationOverride
{
    public string animationId = "";
    public string sourceAnimationId = "";
    public int startFrame;

    /// <summary>A negative number counts from the end; -1 is the last frame.</summary>
    public int endFrame = -1;

    public bool loopsByDefault;
}
