using Quellmarch.Scripting;

namespace Quellmarch.Toolbox;

/// <summary>Makes the camera follow an object until the object is gone.</summary>
public sealed class TransformCameraFollower : CameraFollower
{
    [Authored] private Transform? target;

    private PoolableGameObjectStructReference followed;

    public void StartFollowingObject(Transform target)
    {
        this.target = target;
        followed.Reference = target.Object;
        JumpToCamera();
    }

    public void StopFollowingObject()
    {
        target = null;
        followed.Reference = null;
    }

    protected override void OnStart()
    {
        if (target != null) StartFollowingObject(target);
    }

    protected override void OnLateFrame()
    {
        if (followed.Reference is { } life) Follow(life.Transform);
    }
}
