using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>Holds the camera of a film for as long as its object is switched on.</summary>
public sealed class CinematicsCameraController : CameraFollower
{
    /// <summary>Null while it stands.</summary>
    public SceneObject? FollowingObject { get; private set; }

    /// <summary>From where the camera is now.</summary>
    public void StartFollowingObject(SceneObject? followed)
    {
        FollowingObject = followed;
        Object.SetActive(true);
        JumpToCamera();
    }

    public void StopFollowingObject() => FollowingObject = null;

    protected override void OnLateFrame() => Follow(FollowingObject == null ? null : FollowingObject.Transform);
}
