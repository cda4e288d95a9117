using Quellmarch.Presentation;

namespace Quellmarch.Toolbox;

/// <summary>Makes one figure copy the pose of a different one.</summary>
public sealed class ExoSkeletonFollower : Component
{
    public ExoSkeletonData data = null!;
    public ExoSkeletonData otherData = null!;

    protected override void OnLateFrame() => (data.renderOrder, data.matrices) = (otherData.renderOrder, otherData.matrices);
}
