using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>Makes one figure show the pose of another.</summary>
public sealed class ExoSkeletonFollower : Component
{
    public ExoSkeletonData data = null!;
    public ExoSkeletonData otherData = null!;

    protected override void OnLateFrame() => (data.renderOrder, data.matrices) = (otherData.renderOrder, otherData.matrices);
}
