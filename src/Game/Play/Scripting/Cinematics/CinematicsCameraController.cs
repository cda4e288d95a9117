namespace Quellmarch.Scripting;

/// <summary>Controls the camera during a film, as long as its object is switched on.</summary>
public sealed class CinematicsCameraController : CameraFollower
{
    /// <summary>Null while the camera stays in place.</summary>
    public SceneObject? FollowingObject { get; private set; }

    /// <summary>The camera starts from where it is now.</summary>
    public void StartFollowingObject(SceneObject? followed)
    {
        FollowingObject = followed;
        Object.SetActive(true);
        JumpToCamera();
    }

    public void StopFollowingObject() => FollowingObject = null;

    protected override void OnLateFrame() => Follow(FollowingObject == null ? null : FollowingObject.Transform);
}
